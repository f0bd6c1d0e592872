namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class XmlDataItem
{
    public int GetTextAsIntFromFirstElementWithName(string name) => ToInt(GetTextFromFirstElementWithName(name));

    public bool HasAttribute(string name) => attributes is not null && attributes.ContainsKey(name);
}
