namespace Zuvivi.Scenes;

/// <summary>Puts pieces of a user interface together by hand.</summary>
internal static class DemoUi
{
    public static readonly Color Bark = Color.FromBytes(0x74, 0x38, 0x1f);
    public static readonly Color Berry = Color.FromBytes(0xc9, 0x2f, 0x5e);
    public static readonly Color Ink = Color.FromBytes(0x3b, 0x2f, 0x4f);

    public static SpriteWidget Picture(
        SceneObject parent,
        string sprite,
        float x,
        float y,
        float width,
        float height,
        SpriteKind kind = SpriteKind.Sliced
    )
    {
        var widget = Place<SpriteWidget>(parent, sprite, x, y);
        widget.SpriteName = sprite;
        widget.Kind = kind;
        widget.Size = new Vector2(width, height);
        widget.BorderScale = sprite == "ui_panel" ? 1.3f : 1;
        return widget;
    }

    public static SpriteWidget Icon(SceneObject parent, string sprite, float x, float y, float size)
    {
        var widget = Picture(parent, sprite, x, y, size, size, SpriteKind.Simple);
        widget.KeepsShape = true;
        return widget;
    }

    public static Label Text(
        SceneObject parent,
        string text,
        float x,
        float y,
        float width,
        float size,
        Color? color = null,
        TextAlign align = TextAlign.Center
    )
    {
        var label = Place<Label>(parent, "Label", x, y);
        (label.Text, label.FontSize, label.Color, label.Align) = (text, size, color ?? Bark, align);
        label.Size = new Vector2(width, size * 1.4f);
        return label;
    }

    public static Label Edged(
        SceneObject parent,
        string text,
        float x,
        float y,
        float width,
        float size,
        Color edge,
        TextAlign align = TextAlign.Center
    )
    {
        var label = Text(parent, text, x, y, width, size, Color.White, align);
        (label.Effect, label.EffectColor) = (TextEffect.Outline, edge);
        return label;
    }

    /// <summary>A copy of one of the controls that content brings.</summary>
    public static SceneObject Control(SceneObject parent, string name, float x, float y) => Place("Control_" + name, parent, x, y);

    public static SceneObject Place(string template, SceneObject parent, float x, float y) =>
        Resources
            .Load<SceneObject>(template)!
            .Copy(parent, copy =>
            {
                copy.SetLayerOfTree(parent.Layer);
                copy.LocalPosition = new Vector3(x, y, 0);
            });

    public static Button Button(SceneObject parent, string control, string text, float x, float y, float width, string? icon = null)
    {
        var made = Control(parent, control, x, y);
        made.Get<Widget>()!.Width = width;
        var label = made.Find("Text")!.Get<Label>()!;
        label.Text = text;
        if (icon is not null)
        {
            Icon(made, icon, -width / 2 + 56, 2, 72);
            label.AnchoredEdges = AnchorEdges.Read("0+94 1-18 . .");
        }
        return made.Get<Button>()!;
    }

    public static void Bar(SceneObject parent, float x, float y, float width, float value)
    {
        var bar = Control(parent, "Bar", x, y);
        bar.Get<Widget>()!.Width = width;
        bar.Get<ProgressBar>()!.Value = value;
    }

    public static T Place<T>(SceneObject parent, string name, float x, float y)
        where T : Component, new()
    {
        var thing = new SceneObject(name, parent) { Layer = parent.Layer, LocalPosition = new Vector3(x, y, 0) };
        return thing.Add<T>();
    }

    /// <summary>Ties a widget to a corner or edge of the screen, keeping its place against it.</summary>
    public static void Pin(Widget widget, float partX, float partY)
    {
        var (at, size) = (widget.LocalPosition, widget.Size);
        var root = widget.Object.GetAbove<UiRoot>()!;
        float left = at.X - size.X * widget.Pivot.X;
        float bottom = at.Y - size.Y * widget.Pivot.Y;
        widget.AnchoredEdges = new AnchorEdges(
            new(partX, left + root.Height * 16 / 9 * (0.5f - partX)),
            null,
            new(partY, bottom + root.Height * (0.5f - partY)),
            null
        );
    }
}
