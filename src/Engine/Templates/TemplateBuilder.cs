using System.Xml;
using System.Xml.Linq;

namespace Zuvivi.Engine;

/// <summary>Builds a template from its XML. All objects and components are created before their values are set, since a link may point forward.</summary>
internal sealed class TemplateBuilder(string file, List<ContentFault> faults)
{
    private const string LabelStyles = "LabelStyles";

    private readonly List<(XElement Element, SceneObject Object, Component? Component)> toSet = [];
    private SceneObject top = null!;

    /// <param name="begin">Receives the root object before anything is read that may refer back to this template.</param>
    public void Build(XElement root, string name, Action<SceneObject> begin)
    {
        if (root.Name.LocalName != "Template")
            Report(root, "a template begins with <Template>");
        if (root.Attribute("name") is { } given && given.Value != name)
            Report(given, $"the template is called \"{given.Value}\", but its file \"{name}\"");

        top = Start(root, name);
        begin(top);
        Inherit(top);
        toSet.Add((root, top, null));
        ReadBelow(root, top);
        foreach (var (element, thing, component) in toSet)
            Set(element, thing, component);
    }

    // The template itself, or an object in it, as a copy of another template to be changed.
    private SceneObject Start(XElement element, string name)
    {
        if (element.Attribute("from") is not { } from)
            return SceneObject.NewTemplate(name);
        if (!Templates.IsBeingMade(from.Value) && Resources.Load<SceneObject>(from.Value) is { } pattern)
        {
            Templates.NoteUse(pattern, file);
            return Templates.Derive(pattern, name, isPattern: element.Descendants().Any(inner => inner.Attribute("name")?.Value == "*"));
        }
        Report(
            from,
            Templates.IsBeingMade(from.Value)
                ? $"\"{from.Value}\" builds on this template itself"
                : $"there is no template \"{from.Value}\""
        );
        return SceneObject.NewTemplate(name);
    }

    private static void Inherit(SceneObject at)
    {
        foreach (var component in at.Components)
            component.IsInherited = true;
        foreach (var child in at.Children)
        {
            child.IsInherited = true;
            Inherit(child);
        }
    }

    private void ReadBelow(XElement parent, SceneObject at)
    {
        foreach (var element in parent.Elements())
        {
            var tag = element.Name.LocalName;
            var name = element.Attribute("name")?.Value;
            var type = tag == "Object" ? null : ComponentTypes.Find(tag);
            if (tag == "Object" ? name is null : type is null)
            {
                Report(
                    element,
                    tag == "Object" ? "an object needs a name" : $"there is no component {tag}{Nearest(tag, ComponentTypes.Names)}"
                );
                continue;
            }
            // A component with a name of its own stands on an object of its own.
            var thing = name is null ? at : ObjectFor(element, name, at);
            if (thing is null)
                continue;
            toSet.Add((element, thing, type is null ? null : ComponentFor(type, thing)));
            if (name is not null)
                ReadBelow(element, thing);
            else if (element.HasElements)
                Report(element, "only what has a name can hold other things");
        }
    }

    // An element that matches an inherited one modifies it, once; any other is added.
    private SceneObject? ObjectFor(XElement element, string name, SceneObject at)
    {
        if (name.Contains('/'))
        {
            if (at.Find(name) is { IsInherited: true } deep)
                return deep;
            Report(element, $"the pattern has no object \"{name}\"");
            return null;
        }
        foreach (var child in at.Children)
            if (child.IsInherited && child.Name == name)
            {
                child.IsInherited = false;
                return child;
            }
        if (element.Name.LocalName != "Object")
            return SceneObject.NewTemplate(name, at);
        var made = Start(element, name);
        made.SetParent(at, keepWorldPlace: false);
        Inherit(made);
        return made;
    }

    private Component ComponentFor(Type type, SceneObject thing)
    {
        foreach (var component in thing.Components)
            if (component.IsInherited && component.GetType() == type)
            {
                component.IsInherited = false;
                return component;
            }
        return thing.Add(AuthoredShape.Of(type).Make());
    }

    private void Set(XElement element, SceneObject thing, Component? component)
    {
        // The style comes first, so that the label's own attributes override it in any order.
        var style = component is Label ? element.Attribute("style") : null;
        if (style is not null)
            ApplyStyle((Label)component!, style);
        foreach (var attribute in element.Attributes().Where(attribute => attribute != style))
        {
            var name = attribute.Name.LocalName;
            if (name == "name" || (name == "from" && (element.Parent is null || element.Name.LocalName == "Object")))
                continue;
            try
            {
                if (component is not null && AuthoredShape.Of(component.GetType()).Find(name) is { } member)
                {
                    if (member.Names is { } kind && attribute.Value.Length > 0 && !Resources.Has(kind, attribute.Value))
                        throw new FormatException($"there is no {kind.Name} \"{attribute.Value}\"");
                    member.Set(component, ValueReader.Read(member.Type, attribute.Value, top));
                }
                else if (component is not null && element.Attribute("name") is null || !SetOnObject(thing, name, attribute.Value))
                    Report(attribute, $"{element.Name.LocalName} has no field \"{name}\"{Nearest(name, FieldsOf(component))}");
            }
            catch (FormatException e)
            {
                Report(attribute, $"{name}: {e.Message}");
            }
        }
    }

    private void ApplyStyle(Label label, XAttribute name)
    {
        var styles = Resources.Load<SceneObject>(LabelStyles);
        if (styles?.FindChild(name.Value)?.Get<Label>() is { } style)
            (label.FontSize, label.Color, label.Effect, label.EffectColor) = (style.FontSize, style.Color, style.Effect, style.EffectColor);
        else if (styles?.FindChild("Sizes")?.FindChild(name.Value)?.Get<Label>() is { } size)
            label.FontSize = size.FontSize;
        else
            Report(name, $"there is no label style \"{name.Value}\" in the template {LabelStyles}");
    }

    private bool SetOnObject(SceneObject thing, string name, string text)
    {
        switch (name.ToLowerInvariant())
        {
            case "at":
                thing.LocalPosition = Read<Vector3>(text);
                return true;
            case "turn":
                thing.LocalAngles = thing.LocalAngles with { Z = Read<float>(text) };
                return true;
            case "angles":
                thing.LocalAngles = Read<Vector3>(text);
                return true;
            case "scale":
                thing.LocalScale =
                    !text.Contains(',') ? new Vector3(Read<float>(text))
                    : text.Count(c => c == ',') == 1 ? new Vector3(Read<Vector2>(text), 1)
                    : Read<Vector3>(text);
                return true;
            case "active":
                thing.Active = Read<bool>(text);
                return true;
            case "layer":
                thing.SetLayerOfTree(
                    Layers.Index(text) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer \"{text}\"")
                );
                return true;
            default:
                return false;
        }
    }

    private T Read<T>(string text) => (T)ValueReader.Read(typeof(T), text, top)!;

    private static IEnumerable<string> FieldsOf(Component? component) =>
        ((string[])["at", "turn", "angles", "scale", "active", "layer"]).Concat(
            component is null ? [] : AuthoredShape.Of(component.GetType()).Members.Select(member => member.Name)
        );

    // The closest name by edit distance, as a suggestion.
    private static string Nearest(string name, IEnumerable<string> candidates)
    {
        var (best, distance) = candidates.Select(candidate => (candidate, Distance(name, candidate))).MinBy(pair => pair.Item2);
        return best is not null && distance <= (name.Length <= 3 ? 1 : Math.Max(2, name.Length / 3)) ? $"; is it {best}?" : "";
    }

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0]++;
            for (int j = 1; j <= b.Length; j++)
            {
                int same = char.ToUpperInvariant(a[i - 1]) == char.ToUpperInvariant(b[j - 1]) ? 0 : 1;
                (diagonal, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + same));
            }
        }
        return row[^1];
    }

    private void Report(IXmlLineInfo at, string text) => faults.Add(new ContentFault(file, at.LineNumber, at.LinePosition, text));
}
