/*
 * Turns an object into JSON text by reflection. The static Write makes a writer for one text, and
 * WriteValue chooses the form by the value's runtime type, coming back through WriteArray and
 * WriteObject for nested values. Lists for which LinkOf gives a name go to files of their own, so
 * writing a catalogue also writes files, while a player's record yields only the returned text.
 */
using System.Buffers;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Cellora;

/// <summary>Writes records and catalogue entries as JSON text: every public field, in the order of declaration.</summary>
sealed class RecordJsonWriter
{
    readonly ArrayBufferWriter<byte> text = new();
    readonly Utf8JsonWriter json;
    readonly bool pretty;

    RecordJsonWriter(bool pretty)
    {
        this.pretty = pretty;
        json = new(text, new() { Indented = pretty, IndentCharacter = '\t', IndentSize = 1 });
    }

    public static string Write(object? value, bool pretty)
    {
        var writer = new RecordJsonWriter(pretty);
        writer.WriteValue(value);
        // The JSON writer holds back what it wrote until it is flushed; without this the end of
        // the text would be missing.
        writer.json.Flush();
        return Encoding.UTF8.GetString(writer.text.WrittenSpan);
    }

    void WriteValue(object? value)
    {
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case bool flag: json.WriteBooleanValue(flag); break;
            case byte number: json.WriteNumberValue(number); break;
            case int number: json.WriteNumberValue(number); break;
            case float number when float.IsFinite(number): json.WriteNumberValue(number); break;
            // JSON has no NaN or infinity, and WriteNumberValue would throw. As a member, the null
            // lets the field keep its default when read.
            case float: json.WriteNullValue(); break;
            // Quote has already escaped the text and set the quotation marks, so it must go out
            // raw, or it would be escaped twice.
            case string words: json.WriteRawValue(Quote(words), skipInputValidation: true); break;
            case Array list: WriteArray(list); break;
            default: WriteObject(value); break;
        }
    }

    void WriteArray(Array list)
    {
        json.WriteStartArray();
        foreach (var element in list)
            WriteValue(element);
        json.WriteEndArray();
    }

    void WriteObject(object value)
    {
        json.WriteStartObject();
        // The key is declared in the base class, which DeclaredOnly leaves out below, so it is
        // written by hand.
        if (value is ContextHolder entry)
            WriteMember(nameof(entry.key), entry.key);
        foreach (var field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            var member = field.GetValue(value);
            // A linked list is replaced by its path: the levels of a package "Basic" become the
            // string "Basic_package". The reader takes a string in place of an array as such a
            // path.
            WriteMember(field.Name, LinkOf(value, field.Name) is { } link ? WriteFile(link, member) : member);
        }
        json.WriteEndObject();
    }

    void WriteMember(string name, object? value)
    {
        json.WritePropertyName(name);
        WriteValue(value);
    }

    string WriteFile(string link, object? value)
    {
        // Uses a new writer, as the outer one is still in the middle of its object. Lists within
        // this one can be linked in turn.
        JsonFileSystem.Write(link, Write(value, pretty));
        return link;
    }

    /// <summary>The catalogue's long lists stand in files of their own.</summary>
    static string? LinkOf(object owner, string field) => (owner, field) switch
    {
        (Data.Root, "packages" or "quests" or "multipackages") => field,
        (Data.Package package, "levels") => package.name + "_package",
        _ => null,
    };

    /// <summary>Stored texts are plain ASCII, and the same text always gives the same bytes.</summary>
    static string Quote(string words)
    {
        var quoted = new StringBuilder("\"");
        foreach (var letter in words)
            quoted.Append(letter switch
            {
                '"' => "\\\"",
                '\\' => "\\\\",
                '\b' => "\\b",
                '\f' => "\\f",
                '\n' => "\\n",
                '\r' => "\\r",
                '\t' => "\\t",
                < ' ' or '<' or >= '\x7F' => string.Create(CultureInfo.InvariantCulture, $"\\u{(int)letter:X4}"),
                _ => letter.ToString(),
            });
        return quoted.Append('"').ToString();
    }
}
