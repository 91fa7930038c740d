using System.Text.Json;

namespace Cellora;

/// <summary>What the level tools do with the catalogue: it is written as JSON texts and ships as one binary file.</summary>
partial class DataContainer
{
    public static void SetStaticInstance(Data.Root data) => instance = data;

    /// <summary>The catalogue from its source texts; empty when there are none, absent when one is broken.</summary>
    public static Data.Root? Load()
    {
        try
        {
            var start = Clock.RealTime;
            var root = RecordJsonReader.Read<Data.Root>(JsonFileSystem.Read(TableName));
            Log.Info($"{TableName} Loading done - {Clock.RealTime - start}");
            return root;
        }
        catch (IOException missing)
        {
            Log.Warning($"{missing.Message} {TableName}.Load() Fail, Making empty one");
            return new();
        }
        catch (JsonException broken)
        {
            Log.Error($"JsonDeserializationException : {broken.Message}  on {TableName}.txt "
                + $"Line:{broken.LineNumber}  Col:{broken.BytePositionInLine}");
            return null;
        }
    }

    /// <summary>
    /// Writes the source texts. Like <see cref="SaveBinary"/> it fails aloud: an old catalogue must not ship unnoticed.
    /// </summary>
    [NonTryCatchable]
    public static void Save(Data.Root target)
    {
        Log.Info($"{TableName} Saving");
        target.SetKeys();
        JsonFileSystem.Write(TableName, RecordJsonWriter.Write(target, pretty: true));
    }

    /// <summary>Writes the file that ships, for the variant chosen by the postfix.</summary>
    [NonTryCatchable]
    public static void SaveBinary(Data.Root target)
    {
        Log.Info($"{TableName}.{postfix} Saving");
        target.SetKeys();
        var name = ResourceName(postfix) + ".bytes";
        WholeFile.Write(Path.Combine(Resources.Folder, name), DataBuilder.Serialize(target));
        Log.Info($"{name} Saving Done");
    }

    public static void LoadBinaryFromFile(string fn)
    {
        Log.Info($"start loading down loaded file : {fn}");
        Log.Info(File.Exists(fn) ? $"File Exist : {fn}" : $"File not Exist : {fn}");
        instance = Decode(File.ReadAllBytes(fn), "Download") ?? instance;
    }
}
