using System.Globalization;

namespace Zuvivi.Content;

/// <summary>One element of an XML text, with its attributes and the elements in it.</summary>
public sealed partial class XmlDataItem
{
    private UberDictionary<string, List<XmlDataItem>>? items;
    private UberDictionary<string, string>? attributes;

    /// <summary>The element around this one; null for the document itself.</summary>
    public XmlDataItem? Parent { get; init; }

    public string Name { get; init; } = "";

    public string Text { get; set; } = "";

    /// <summary>The elements in this one by their names, each list in the order of the text.</summary>
    public UberDictionary<string, List<XmlDataItem>> DataItems => items ??= new("DataItems", "XmlDataItem");

    public UberDictionary<string, string> Attributes => attributes ??= new("Attributes", "XmlDataItem");

    public bool HasItems => items is { Count: > 0 };

    public XmlDataItem? GetFirstElementWithName(string name) => items?[name] is [var first, ..] ? first : null;

    /// <summary>All elements of that name directly in this one.</summary>
    public IReadOnlyList<XmlDataItem> GetElementsWithName(string name) => items?[name] ?? [];

    public string GetTextFromFirstElementWithName(string name) => GetFirstElementWithName(name)?.Text ?? "";

    public string? Attribute(string name) => attributes?[name];

    /// <summary>The attribute as an integer; 0 when it is missing.</summary>
    public int AttributeInt32(string name) => ToInt(Attribute(name));

    /// <summary>Adds an element behind those of its name.</summary>
    public XmlDataItem AddElement(string name)
    {
        var item = new XmlDataItem { Parent = this, Name = name };
        if (DataItems[name] is { } list)
            list.Add(item);
        else
            DataItems[name] = [item];
        return item;
    }

    internal static int ToInt(string? text) =>
        string.IsNullOrEmpty(text) ? 0 : int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
