using System.Globalization;
using System.Runtime.CompilerServices;
using System.Xml;

namespace Zuvivi.DevTools;

/// <summary>A developer's note on a scene object, with an XML form.</summary>
public sealed class Note : Component
{
    [Authored]
    public string text { get; set; } = "";

    [Authored]
    public string[] tags { get; set; } = [];

    [Authored]
    public string iconPath { get; set; } = "";

    [Authored]
    public bool expanded { get; set; } = true;

    [Authored]
    public float height { get; set; } = 45;

    [Authored]
    public bool lockHeight { get; set; }

    [Authored]
    public float managerHeight { get; set; } = 45;

    [Authored]
    public Vector2 managerScrollPos { get; set; }

    [Authored]
    public Vector2 scrollPos { get; set; }

    [Authored]
    public float maxHeight { get; set; } = 800;

    [Authored]
    public bool wordWrap { get; set; }

    [Authored]
    public bool isTemplate { get; set; }

    public string tagsStr => string.Join("; ", tags);

    public string title => (isTemplate ? "Template: " : "") + Object.Name;

    public int instanceID => RuntimeHelpers.GetHashCode(Object);

    public XmlElement GetNode(XmlDocument document)
    {
        var element = document.CreateElement("Note");
        (string Name, object Value)[] attributes =
        [
            ("id", instanceID),
            ("expanded", expanded),
            ("height", height),
            ("icon", iconPath),
            ("lockHeight", lockHeight),
            ("managerHeight", managerHeight),
            ("managerScrollPosX", managerScrollPos.X),
            ("managerScrollPosY", managerScrollPos.Y),
            ("scrollPosX", scrollPos.X),
            ("scrollPosY", scrollPos.Y),
            ("wordWrap", wordWrap),
            ("tags", string.Join(';', tags)),
        ];
        foreach (var (name, value) in attributes)
            element.SetAttribute(name, Convert.ToString(value, CultureInfo.InvariantCulture));
        element.AppendChild(document.CreateCDataSection(text));
        return element;
    }

    public void SetNode(XmlElement element)
    {
        (text, iconPath) = (element.InnerText, element.GetAttribute("icon"));
        (expanded, lockHeight, wordWrap) = (Flag("expanded"), Flag("lockHeight"), Flag("wordWrap"));
        (height, managerHeight) = (Number("height"), Number("managerHeight"));
        managerScrollPos = new Vector2(Number("managerScrollPosX"), Number("managerScrollPosY"));
        scrollPos = new Vector2(Number("scrollPosX"), Number("scrollPosY"));
        tags = element.GetAttribute("tags").Split(';', StringSplitOptions.RemoveEmptyEntries);

        bool Flag(string name) => bool.TryParse(element.GetAttribute(name), out bool flag) && flag;

        float Number(string name) =>
            float.TryParse(element.GetAttribute(name), CultureInfo.InvariantCulture, out float number) ? number : 0;
    }
}
