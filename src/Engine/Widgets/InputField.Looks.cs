namespace Zuvivi.Engine;

// Rendering of text, placeholder and caret.
public sealed partial class InputField
{
    private Label? Shown => Label.OrNone() ?? (Label = Object?.GetBelow<Label>(includeInactive: true));

    // Copied with the field, or a copy of an empty field would use the placeholder's colour for its text.
    [Authored]
    private Color? textColor;

    private void Show()
    {
        if (!IsCreated || Shown is not { } label)
            return;
        textColor ??= label.Color;
        bool isEmpty = value.Length == 0 && composition.Length == 0 && !isFocused;
        label.Markup = false;
        label.Color = isEmpty ? PlaceholderColor : textColor.Value;
        label.Text =
            isEmpty ? Placeholder
            : composition.Length > 0 ? value.Insert(Caret, composition)
            : value;
        ShowMarks();
    }

    private void ShowMarks()
    {
        if (Shown is not { } label)
            return;
        if (!isFocused)
        {
            label.Marks = TextMarks.None;
            return;
        }
        int end = Caret + composition.Length;
        bool isOn = (Session.Clock.UnscaledTime - blinkStart) % 1.06 < 0.53;
        label.Marks = new TextMarks(Math.Min(Caret, Anchor), Math.Max(Caret, Anchor), SelectionColor, Caret, end, isOn ? end : -1);
        var at = label.PlaceOf(end);
        Input.BeginText(OnScreen(label, new Vector2(at.X, at.Y), at.Z));
    }

    private static Rect OnScreen(Label label, Vector2 corner, float height)
    {
        if ((label.Object.GetAbove<UiRoot>()?.Camera ?? Camera.Main) is not { } camera)
            return default;
        var low = camera.WorldToScreen(label.Object.PointToWorld(new Vector3(corner, 0)));
        var high = camera.WorldToScreen(label.Object.PointToWorld(new Vector3(corner.X, corner.Y + height, 0)));
        return new Rect(MathF.Round(low.X), MathF.Round(low.Y), 2, MathF.Round(high.Y - low.Y));
    }

    private int LetterUnderPointer()
    {
        if (Shown is not { } label || (label.Object.GetAbove<UiRoot>()?.Camera ?? Camera.Main) is not { } camera)
            return 0;
        var world = camera.ScreenToWorld(Touches.Point);
        return Math.Clamp(label.LetterAt(Corner.PointToLocal(label.Object, new Vector2(world.X, world.Y))), 0, value.Length);
    }
}
