/*
 * Carries the whole catalogue to and from its shipped form. Single parts are filled in place, so a
 * missing one keeps its defaults; lists take one field per element under a shared number.
 */
namespace Cellora.Data;

partial class Root : IMessage
{
    public void Read(WireReader reader)
    {
        while (reader.Next(out var field))
            switch (field)
            {
                case 1: reader.Message(options); break;
                case 2: reader.Message(tutorialdata); break;
                case 3: reader.Message(userdata); break;
                // Takes the whole run of packages at once and appends it to those already read.
                case 10: packages = reader.Messages(packages); break;
                case 20: quests = reader.Messages(quests); break;
                case 30: multipackages = reader.Messages(multipackages); break;
                default: reader.Skip(); break;
            }
    }

    public void Write(WireWriter writer)
    {
        writer.Message(1, options);
        writer.Message(2, tutorialdata);
        writer.Message(3, userdata);
        // An empty list writes nothing and reads back as empty.
        writer.Messages(10, packages);
        writer.Messages(20, quests);
        writer.Messages(30, multipackages);
    }
}
