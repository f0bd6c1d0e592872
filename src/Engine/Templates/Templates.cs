using System.Xml;

namespace Zuvivi.Engine;

/// <summary>
/// Makes templates from their texts and from patterns. Elements are objects and components, attributes their authored
/// members:
/// <code>
/// &lt;Template name="UIPanel_Mail" from="Kit_Popup" layer="CommonUI"&gt;
///   &lt;UIPanel_Mail title="#Window/Title"/&gt;
///   &lt;Object name="Window" at="0,20"&gt;
///     &lt;Label name="Title" style="Heading"/&gt;
///     &lt;Button name="Close" click="#UIPanel_Mail.Hide"/&gt;
///   &lt;/Object&gt;
/// &lt;/Template&gt;
/// </code>
/// A component with a name stands on an object of its own. "#path" links to an object, or to its component of the fitting
/// type; "#Object.Component.Operation" to an operation. With "from", what has the same name is changed, all else added.
/// An object inside can be made from another template too: &lt;Object name="Ok" from="Kit_Button"/&gt;.
/// A label's "style" names a label of the template "LabelStyles", whose font size, colour and outline it takes.
/// </summary>
public static class Templates
{
    private const string RootEnding = "_Root";

    private sealed class State
    {
        public readonly HashSet<string> BeingMade = [];
        public readonly Dictionary<string, string> FirstUsers = [];
        public readonly HashSet<SceneObject> SharedPatterns = [];
        public List<ContentFault>? Faults;
    }

    private static State My => Session.Of<State>();

    /// <summary>
    /// Makes a template from the pattern of its kind and a picture of its own. The outer object is called by the name;
    /// inner ones that the pattern calls "*" by the name without "_Root". The picture goes to the first sprite renderer
    /// that has none. The same name gives the same template each time.
    /// </summary>
    /// <param name="fill">Further set-up of the new template; runs once.</param>
    /// <returns>Null when there is no such pattern.</returns>
    public static SceneObject? FromPattern(string pattern, string name, string? sprite = null, Action<SceneObject>? fill = null)
    {
        if (Resources.Has<SceneObject>(name))
            return Resources.Load<SceneObject>(name);
        if (Resources.Load<SceneObject>(pattern) is not { } found)
            return null;
        var made = Derive(found, name);
        if (sprite is not null)
        {
            var picture = Resources.Load<Sprite>(sprite);
            if (picture is null)
                Session.Log.Warning($"There is no picture \"{sprite}\" for {name}.");
            if (made.GetAllBelow<SpriteRenderer>(includeInactive: true).Find(renderer => renderer.Sprite is null) is { } bare)
                bare.Sprite = picture;
        }
        fill?.Invoke(made);
        Resources.Put(name, made);
        return made;
    }

    /// <summary>Builds every template that content brings and lists all that is wrong with them.</summary>
    public static IReadOnlyList<ContentFault> CheckAll()
    {
        var faults = My.Faults = [];
        foreach (var library in Resources.Libraries)
        foreach (var name in library.NamesOf(typeof(SceneObject)))
            Resources.Load<SceneObject>(library, name);
        My.Faults = null;
        return faults;
    }

    /// <summary>
    /// Keeps a pattern as soon as a second template builds on it, such as the kit's buttons. A garbage collection would free it after
    /// each panel, and the next panel would need it again.
    /// </summary>
    internal static void NoteUse(SceneObject pattern, string user)
    {
        var my = My;
        if (!my.FirstUsers.TryAdd(pattern.Name, user) && my.FirstUsers[pattern.Name] != user)
            my.SharedPatterns.Add(pattern);
    }

    internal static bool IsBeingMade(string name) => My.BeingMade.Contains(name);

    /// <param name="isPattern">Its inner objects stay without a name.</param>
    internal static SceneObject Derive(SceneObject pattern, string name, bool isPattern = false)
    {
        var made = pattern.CopyAsTemplate();
        if (!isPattern)
            NameInner(made, name.EndsWith(RootEnding, StringComparison.Ordinal) ? name[..^RootEnding.Length] : name);
        made.Name = name;
        return made;

        static void NameInner(SceneObject at, string name)
        {
            if (at.Name == "*")
                at.Name = name;
            foreach (var child in at.Children)
                NameInner(child, name);
        }
    }

    internal static SceneObject Make(ContentLibrary library, string name)
    {
        var my = My;
        var faults = new List<ContentFault>();
        var made = SceneObject.NewTemplate(name);
        my.BeingMade.Add(name);
        try
        {
            new TemplateBuilder(library.PlaceOfTemplate(name), faults).Build(library.Template(name)!, name, top =>
            {
                // A recursive reference to this template gets the instance under construction.
                made = top;
                Resources.Put(name, top);
            });
        }
        catch (XmlException e)
        {
            faults.Add(new ContentFault(library.PlaceOfTemplate(name), e.LineNumber, e.LinePosition, e.Message));
        }
        finally
        {
            my.BeingMade.Remove(name);
        }
        if (my.Faults is { } collected)
            collected.AddRange(faults);
        else
            foreach (var fault in faults)
                Session.Log.Error(fault.ToString());
        return made;
    }
}
