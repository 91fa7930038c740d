/*
 * Carries a quest to and from the Protocol Buffers form of the catalogue. Read takes the fields in
 * whatever order they come and leaves a missing one at its default, so Write has to use the same
 * number and kind for each.
 */
namespace Cellora.Data;

partial class Quest
{
    public override void Read(WireReader reader)
    {
        while (reader.Next(out var field))
            switch (field)
            {
                case 1: num = reader.Number(); break;
                case 2: title = reader.Text(); break;
                case 3: desc = reader.Text(); break;
                case 4: completemessage = reader.Text(); break;
                case 5: successmethod = reader.Text(); break;
                case 6: cleartarget = reader.Text(); break;
                case 7: reward = reader.Text(); break;
                case 8: rewardCount = reader.Number(); break;
                case 9: action = reader.Text(); break;
                case 10: updateNumber = reader.Number(); break;
                // Taken here and not by base.Read, whose own loop would run to the end and skip
                // the quest's other fields.
                case 100: key = reader.Text(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Number(1, num);
        writer.Text(2, title);
        writer.Text(3, desc);
        writer.Text(4, completemessage);
        writer.Text(5, successmethod);
        writer.Text(6, cleartarget);
        writer.Text(7, reward);
        writer.Number(8, rewardCount);
        writer.Text(9, action);
        writer.Number(10, updateNumber);
        // Adds the key as field 100.
        base.Write(writer);
    }
}
