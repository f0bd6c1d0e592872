namespace Zuvivi.Tutorial;

/// <summary>A picture of a control on the tutorial layer. It has none of the control's behaviour, and follows its place and size.</summary>
public sealed class ControlCopy
{
    private readonly SceneObject? sourceButton;
    private readonly SceneObject? button;

    public ControlCopy(SceneObject source, SceneObject parent)
    {
        Source = source;
        Holder = new SceneObject("Highlight", parent);
        Follow();
        sourceButton = ButtonOf(source);
        SceneObject? found = null;
        Copy = source.Copy(Holder, copy =>
        {
            found = ButtonOf(copy);
            Strip(copy, found);
        });
        button = found;
        Copy.SetActive(true);
        Holder.SetLayerOfTree(parent.Layer);
    }

    public SceneObject Source { get; }
    public SceneObject Holder { get; }
    public SceneObject Copy { get; }

    /// <summary>Where a hand should point.</summary>
    public Vector3 Center => (sourceButton.OrNone() ?? Source.OrNone())?.Get<Widget>()?.WorldCenter ?? Holder.Position;

    /// <summary>The object on or below a control that takes its clicks.</summary>
    public static SceneObject? ButtonOf(SceneObject control) =>
        control.GetAllBelow<HitArea>(includeInactive: true).Find(area => IsShownWithin(area.Object, control))?.Object;

    public void Follow()
    {
        if (Source.Exists())
            (Holder.Position, Holder.WorldScale) = (Source.Position, Source.WorldScale);
    }

    /// <param name="anywhere">A click anywhere on the screen counts.</param>
    public void SetClick(Action clicked, bool anywhere)
    {
        var area = button!.Get<HitArea>()!;
        area.Enabled = true;
        if (anywhere)
            (area.Radius, area.Size) = (0, new Vector2(8000, 4000));
        button.OnClick(clicked);
    }

    /// <summary>Does what a click on the real control does.</summary>
    public void ClickSource(bool withListeners) => Click(sourceButton, withListeners);

    public static void Click(SceneObject? button, bool withListeners)
    {
        foreach (var handler in button.OrNone()?.GetAll<IUiHandler>().ToList() ?? [])
            if (withListeners || handler is not UiEvents)
                handler.OnUiClick();
    }

    private static bool IsShownWithin(SceneObject part, SceneObject control) =>
        part == control || part.Active && IsShownWithin(part.Parent!, control);

    // Runs before the copy wakes, so that no copied item, bar or creature registers itself with the game.
    private static void Strip(SceneObject copy, SceneObject? button)
    {
        (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);
        copy.Get<Widget>()?.Anchors.Clear();
        foreach (var component in copy.GetAllBelow<Component>(includeInactive: true))
        {
            if (component is Renderer renderer)
                renderer.SortingLayer = LessonStage.RaisedLayer;
            else if (component is SortGroup group)
                group.SortingLayer = LessonStage.RaisedLayer;
            else if (component is HitArea && component.Object == button)
                component.Enabled = false;
            else if (component is not (Widget or ClipPanel or PressScale))
                component.DestroyNow();
        }
        // A panel's background mask stays clickable, but must not darken the screen twice.
        if (copy.Name == "BgMask")
            copy.Get<Widget>()?.Alpha = 1 / 255f;
    }
}
