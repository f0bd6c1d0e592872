using System.Xml;

namespace Zuvivi.Content;

/// <summary>An XML text of the content as a tree: level maps, tilesets and their like.</summary>
public sealed class LoadedXmlData
{
    // Maps can come from outside, so DTDs and external entities are prohibited.
    private static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public LoadedXmlData() { }

    /// <exception cref="XmlException">The text isn't well-formed.</exception>
    public LoadedXmlData(string path, bool isEncry)
    {
        if (ContentFiles.Find(path) is not { } file)
        {
            MyDebug.LogErrorSp("Could not find resource with name: " + path);
            HadLoadError = true;
            return;
        }
        using var reader = XmlReader.Create(new StringReader(isEncry ? UEncryptionUtil.Decrypt(file.Text) : file.Text), settings);
        BuildLoadedXmlData(reader);
    }

    /// <summary>The document itself; it holds the outermost element.</summary>
    public XmlDataItem Data { get; } = new();

    /// <summary>There was no such text, and the tree is empty.</summary>
    public bool HadLoadError { get; }

    private void BuildLoadedXmlData(XmlReader reader)
    {
        var at = Data;
        while (reader.Read())
        {
            switch (reader.NodeType)
            {
                case XmlNodeType.Element:
                    var item = at.AddElement(reader.Name);
                    if (!reader.IsEmptyElement)
                        at = item;
                    while (reader.MoveToNextAttribute())
                        item.Attributes.Add(reader.Name, reader.Value);
                    break;
                case XmlNodeType.Text:
                    at.Text = reader.Value;
                    break;
                case XmlNodeType.EndElement:
                    at = at.Parent ?? Data;
                    break;
            }
        }
    }
}
