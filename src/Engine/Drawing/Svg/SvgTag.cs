using System.Xml;

namespace Cellora.Engine;

/// <summary>A tag of a drawing with those inside it. The entries of its "style" count as attributes.</summary>
sealed class SvgTag
{
    /// <summary>They change what is seen and are not obeyed here, so they must not pass in silence.</summary>
    static readonly HashSet<string> unknown =
    [
        "class", "filter", "mask", "marker", "marker-start", "marker-mid", "marker-end", "mix-blend-mode", "paint-order",
        "stroke-dashoffset", "vector-effect", "transform-origin", "preserveAspectRatio", "clipPathUnits", "spreadMethod",
        "fx", "fy",
    ];

    readonly Dictionary<string, string> attributes = [];

    SvgTag(XmlReader xml)
    {
        Name = xml.LocalName;
        while (xml.MoveToNextAttribute())
            attributes[xml.LocalName] = xml.Value;
        xml.MoveToElement();
        foreach (var entry in this["style"]?.Split(';') ?? [])
            if (entry.Split(':', 2, StringSplitOptions.TrimEntries) is [var key, var value])
                attributes[key] = value;
        foreach (var key in attributes.Keys)
            if (unknown.Contains(key))
                throw new FormatException($"<{Name}> has '{key}', which isn't read here; draw it with plain shapes");
    }

    public string Name { get; }

    public List<SvgTag> Children { get; } = [];

    /// <summary>It says something about the drawing, or is switched off.</summary>
    public bool IsSilent => Name is "title" or "desc" or "metadata" || this["display"] == "none";

    public string? this[string attribute] => attributes.GetValueOrDefault(attribute);

    /// <summary>Reads the tag that the reader stands on, and notes all that have an id.</summary>
    public static SvgTag Read(XmlReader xml, Dictionary<string, SvgTag> byId)
    {
        var tag = new SvgTag(xml);
        if (tag.Name == "style")
            throw new FormatException("<style> isn't read here; give the shapes their attributes");
        if (tag["id"] is { } id)
            byId[id] = tag;
        if (!xml.IsEmptyElement)
            while (xml.Read() && xml.NodeType != XmlNodeType.EndElement)
                if (xml.NodeType == XmlNodeType.Element)
                    tag.Children.Add(Read(xml, byId));
        return tag;
    }

    /// <param name="attribute">Its name.</param>
    /// <param name="whole">What 100 % are.</param>
    /// <param name="otherwise">Stands for it when it is missing.</param>
    public float Length(string attribute, float whole, string otherwise = "0")
    {
        var text = this[attribute] ?? otherwise;
        return SvgValues.Number(text) * (text.EndsWith('%') ? whole : 1);
    }

    /// <summary>Takes what it lacks from the tag that it refers to.</summary>
    public void Inherit(SvgTag model)
    {
        foreach (var (key, value) in model.attributes)
            attributes.TryAdd(key, value);
        if (Children.Count == 0)
            Children.AddRange(model.Children);
    }
}
