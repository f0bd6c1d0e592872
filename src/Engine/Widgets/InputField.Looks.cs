namespace Zuvivi.Engine;

// What the field shows.
public sealed partial class InputField
{
    private const float CaretWidth = 3;

    private Label? Shown => Label.OrNone() ?? (Label = Object?.GetBelow<Label>(includeInactive: true));

    private Color? textColor;

    private void Show()
    {
        if (Shown is not { } label)
            return;
        textColor ??= label.Color;
        bool isEmpty = value.Length == 0 && composition.Length == 0 && !isFocused;
        label.Markup = false;
        label.Color = isEmpty ? PlaceholderColor : textColor.Value;
        label.Text = isEmpty ? Placeholder : composition.Length > 0 ? value.Insert(Caret, composition) : value;
        ShowSelection(label);
        if (isFocused)
            ShowCaret();
        else
            cursor.OrNone()?.Clear();
    }

    private void ShowSelection(Label label)
    {
        if (!isFocused && selection is null)
            return;
        selection = selection.OrNone() ?? Behind(label);
        selection.Clear();
        if (!isFocused)
            return;
        if (Caret != Anchor)
            selection.Add(Between(label, Math.Min(Caret, Anchor), Math.Max(Caret, Anchor), 1), SelectionColor);
        if (composition.Length > 0)
            selection.Add(Between(label, Caret, Caret + composition.Length, 0.07f), label.Color);
    }

    private void ShowCaret()
    {
        if (Shown is not { } label)
            return;
        cursor = cursor.OrNone() ?? Mark("Caret", label, label.Depth + 1);
        var at = label.PlaceOf(Caret + composition.Length);
        var corner = new Vector2(at.X, at.Y);
        Input.BeginText(OnScreen(label, corner, at.Z));
        bool isOn = (Session.Clock.UnscaledTime - blinkStart) % 1.06 < 0.53;
        if (isOn == cursorIsOn && corner == cursorAt)
            return;
        (cursorIsOn, cursorAt) = (isOn, corner);
        cursor.Clear();
        if (isOn)
            cursor.Add(new Rect(corner.X - CaretWidth / 2, corner.Y, CaretWidth, at.Z), label.Color);
    }

    private bool cursorIsOn;
    private Vector2 cursorAt;

    // Beside the label and before it, so that the text lies over it.
    private static TextCursor Behind(Label label)
    {
        var made = Mark("Selection", label, label.Depth);
        if (label.Object.Parent is { } parent)
        {
            int place = label.Object.PlaceInParent;
            made.Object.SetParent(parent, keepWorldPlace: true);
            made.Object.PlaceInParent = place;
        }
        return made;
    }

    private static TextCursor Mark(string name, Label label, int depth)
    {
        var made = new SceneObject(name, label.Object) { Layer = label.Object.Layer }.Add<TextCursor>();
        made.Depth = depth;
        return made;
    }

    // Height is a part of the line's, from its foot.
    private static Rect Between(Label label, int from, int to, float height)
    {
        var (left, right) = (label.PlaceOf(from), label.PlaceOf(to));
        return new Rect(left.X, left.Y, right.X - left.X, left.Z * height);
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
        var world = camera.ScreenToWorld(Input.Pointer);
        return Math.Clamp(label.LetterAt(Corner.PointToLocal(label.Object, new Vector2(world.X, world.Y))), 0, value.Length);
    }
}
