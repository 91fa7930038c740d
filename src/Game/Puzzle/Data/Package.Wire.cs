/*
 * Turns a package, with its levels nested in field 50, into numbered fields and back. Read picks
 * the member by number, so each number and its kind must match in both methods. Numbers without a
 * case, such as 11 and 12, are skipped. The player's record stays out.
 */
namespace Cellora.Data;

partial class Package
{
    public override void Read(WireReader reader)
    {
        while (reader.Next(out var field))
            switch (field)
            {
                case 1: name = reader.Text(); break;
                case 2: display = reader.Text(); break;
                case 3: desc = reader.Text(); break;
                case 4: unLockCondition = reader.Text(); break;
                case 5: unLockTarget = reader.Text(); break;
                case 6: iap = reader.Text(); break;
                case 7: achieveKey = reader.Text(); break;
                case 8: isRotateMode = reader.Flag(); break;
                // Without this field a new package keeps -1, which lists it always.
                case 9: updateNumber = reader.Number(); break;
                case 10: isDaily = reader.Flag(); break;
                case 13: author = reader.Text(); break;
                case 50: levels = reader.Messages(levels); break;
                case 100: key = reader.Text(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Text(1, name);
        writer.Text(2, display);
        writer.Text(3, desc);
        writer.Text(4, unLockCondition);
        writer.Text(5, unLockTarget);
        writer.Text(6, iap);
        writer.Text(7, achieveKey);
        writer.Flag(8, isRotateMode);
        writer.Number(9, updateNumber);
        writer.Flag(10, isDaily);
        writer.Text(13, author);
        writer.Messages(50, levels);
        // Adds the key as field 100, which Read handles in its own switch.
        base.Write(writer);
    }
}
