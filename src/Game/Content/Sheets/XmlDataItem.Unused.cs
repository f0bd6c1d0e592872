namespace Zuvivi.Content;

// The game itself doesn't call these.
public sealed partial class XmlDataItem
{
    public int GetTextAsIntFromFirstElementWithName(string name) => ToInt(GetTextFromFirstElementWithName(name));

    public bool HasAttribute(string name) => attributes is not null && attributes.ContainsKey(name);
}
