/*
 * Stores a level as numbered fields and restores it. Read assigns only the fields it meets, so an
 * absent one keeps the value the object already had. A number that Write uses but the switch lacks
 * would fall to Skip and be lost. The player's record is not written.
 */
namespace Cellora.Data;

partial class Level
{
    public override void Read(WireReader reader)
    {
        while (reader.Next(out var field))
            switch (field)
            {
                case 1: num = reader.Number(); break;
                case 2: level = reader.Lists(level); break;
                case 3: width = reader.Number(); break;
                case 4: height = reader.Number(); break;
                case 5: blockcount = reader.Number(); break;
                case 6: index = reader.Bytes(index); break;
                case 7: hinder = reader.Bytes(hinder); break;
                case 8: isRotate = reader.Flag(); break;
                case 9: isDouble = reader.Flag(); break;
                case 10: isFake = reader.Flag(); break;
                case 11: rotateIndex = reader.Bytes(rotateIndex); break;
                case 12: author = reader.Text(); break;
                // The base's Read would run through all the fields itself, so the key is taken
                // here.
                case 100: key = reader.Text(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Number(1, num);
        // Order matters: blockcount and the bytes of index refer to pieces by their position.
        foreach (var piece in level)
            writer.Bytes(2, piece);
        writer.Number(3, width);
        writer.Number(4, height);
        writer.Number(5, blockcount);
        writer.Bytes(6, index);
        writer.Bytes(7, hinder);
        writer.Flag(8, isRotate);
        writer.Flag(9, isDouble);
        writer.Flag(10, isFake);
        writer.Bytes(11, rotateIndex);
        writer.Text(12, author);
        base.Write(writer);
    }
}
