namespace Zuvivi.Worlds;

// Creates a floating text from a template.
public sealed partial class FloatingText
{
    private const float LeftColumn = 0.14f;
    private const float RightColumn = 0.07f;

    /// <summary>Creates a short text beside an item.</summary>
    public static FloatingText? CreateInfoText(
        string text,
        InfoTextColorID color,
        DrawnObject? item,
        TextAppearLocationID appearLocation = TextAppearLocationID.Above
    ) => CreateInfoText(text, color, item, parentToItem: false, moveSideways: false, moveUp: true, turn: false, appearLocation);

    public static FloatingText? CreateInfoText(
        string text,
        InfoTextColorID color,
        DrawnObject? item,
        bool parentToItem,
        bool moveSideways,
        bool moveUp,
        bool turn,
        TextAppearLocationID appearLocation
    )
    {
        if (!item.Exists() || CreateTextObject(color) is not { } made || InitTextToggler(made, text) is not { } toggler)
            return null;
        var position = GetPositionForText(toggler, item, appearLocation);
        if (parentToItem)
            made.SetParent(item.m_localPositionAnimTarget, keepWorldPlace: true);
        return FinishCreation(
            made,
            text,
            TextTypeID.Text,
            position,
            moveUp ? Globals.Random(0.5f, 1) : 0.2f,
            moveSideways ? 0.5f : 0,
            turn ? 6 : 0,
            1,
            isBottomAtPoint: false
        );
    }

    public static SceneObject? CreateTextObject(InfoTextColorID color)
    {
        var made = Globals.CreateFromTemplate("FloatingTextPro_InfoNormal_" + color);
        if (made is null)
            GuiManager.ErrorMessage("Could not instantiate EasyText from FloatingText::CreateInfoText(): " + color);
        return made;
    }

    public static Localization_TextObjectToggler? InitTextToggler(SceneObject made, string text)
    {
        if (made.GetBelow<Localization_TextObjectToggler>(includeInactive: true) is { } toggler)
        {
            toggler.SetText(text);
            return toggler;
        }
        GuiManager.ErrorMessage($"Could not get a Localization_TextObjectToggler in FloatingText::CreateInfoText(): {text}. It needs one.");
        made.Destroy();
        return null;
    }

    /// <param name="isBottomAtPoint">Its lower edge lies at the point, and not its middle.</param>
    public static FloatingText? FinishCreation(
        SceneObject? made,
        string textOrTerm,
        TextTypeID type,
        Vector3 position,
        float climb,
        float drift,
        float tilt,
        float finalSize,
        bool isBottomAtPoint
    )
    {
        if (!made.Exists())
        {
            GuiManager.ErrorMessage("Could not instantiate Text from FloatingText::Create(): " + textOrTerm);
            return null;
        }
        if (!TrySetText(made, textOrTerm, type))
        {
            GuiManager.ErrorMessage(
                $"Could not get a Localization_TextObjectToggler component in FloatingText::Create(): {textOrTerm}. It needs one."
            );
            made.Destroy();
            return null;
        }
        var half = (made.Get<Renderer>() ?? made.GetBelow<WorldText>())?.Bounds.Extents ?? default;
        if (isBottomAtPoint)
            position.Y += half.Y;
        var size = new Vector2(half.X, half.Y + half.X * MathF.Sin(float.DegreesToRadians(tilt / 2))) * finalSize * ReadableText.Factor;
        made.Position = position with { Y = position.Y + Stack.ShiftToFreePlace(new Vector2(position.X, position.Y + climb), size) };
        var text = made.Add<FloatingText>();
        text.Init(climb, drift, tilt, finalSize);
        return text;
    }

    private static bool TrySetText(SceneObject made, string textOrTerm, TextTypeID type)
    {
        if (type == TextTypeID.Text && made.Get<WorldText>() is { } plain)
        {
            plain.Text = textOrTerm;
            return true;
        }
        if (made.GetBelow<Localization_TextObjectToggler>(includeInactive: true) is not { } toggler)
            return false;
        if (type == TextTypeID.LocKey)
            toggler.SetText_ByLocKey(textOrTerm);
        else
            toggler.SetText(textOrTerm);
        return true;
    }

    private static Vector3 GetPositionForText(Localization_TextObjectToggler toggler, DrawnObject item, TextAppearLocationID appearLocation)
    {
        if (toggler.GetActiveTextSceneObject() is not { } shown)
        {
            GuiManager.ErrorMessage("Found null text mesh object in TextObjectToggler in FloatingText::GetPositionForText()");
            return Vector3.One;
        }
        var (around, text) = (Globals.GetTotalBounds(item.Root), Globals.GetTotalBounds(shown).Extents);
        var place = appearLocation switch
        {
            TextAppearLocationID.Left => item.Position3D with { X = around.Min.X - text.X },
            TextAppearLocationID.Right => item.Position3D with { X = around.Max.X + text.X },
            TextAppearLocationID.Above => item.Position3D with { Y = around.Max.Y + text.Y },
            TextAppearLocationID.Below => item.Position3D with { Y = around.Min.Y - text.Y },
            _ => item.Position3D,
        };
        return Camera.Main is { View: var view } && view.Contains(item.Position2D)
            ? place with
            {
                X = KeepInSight(view, place.X, text.X * ReadableText.Factor),
            }
            : place;
    }

    // A sentence beside an item at the edge would lie half outside the view, or under the HUD's columns.
    private static float KeepInSight(Rect view, float middle, float half)
    {
        float left = view.X + view.Width * LeftColumn + half;
        float right = view.Right - view.Width * RightColumn - half;
        return left < right ? Math.Clamp(middle, left, right) : (left + right) / 2;
    }

    // Several things come in at once or in a chain reaction: their texts stand one above the other, or none could be read.
    private sealed class Stack
    {
        private const int MostLines = 8;
        private const float VisibleHeight = 0.8f;
        private const float LongestClimb = 2;

        // A text spends most of its life near the end of its climb, so the places there count.
        private readonly List<(Vector2 Middle, Vector2 Half, double End)> shown = [];

        /// <summary>How far a text must be moved to be readable: up, or down where the screen ends.</summary>
        public static float ShiftToFreePlace(Vector2 middle, Vector2 half)
        {
            var shown = Session.Of<Stack>().shown;
            double now = Session.Clock.GameTime;
            shown.RemoveAll(text => now >= text.End);
            // The HUD's top row would hide it. What rises above the view stays there.
            float highest =
                Camera.Main is { View: var view } camera && view.Contains(middle with { Y = middle.Y - LongestClimb })
                    ? camera.Position.Y + VisibleHeight * camera.Size - half.Y
                    : float.MaxValue;
            float start = Math.Min(middle.Y, highest);
            float place = FindPlace(1);
            if (place > highest)
                place = FindPlace(-1);
            shown.Add((middle with { Y = place }, half, now + k_secondsToLive));
            return place - middle.Y;

            float FindPlace(int direction)
            {
                float y = start;
                for (int lines = 0; lines < MostLines && shown.FindIndex(text => IsInTheWay(text, y)) is >= 0 and var other; lines++)
                    y = shown[other].Middle.Y + direction * (shown[other].Half.Y + half.Y);
                return y;
            }

            bool IsInTheWay((Vector2 Middle, Vector2 Half, double End) text, float y) =>
                MathF.Abs(middle.X - text.Middle.X) < half.X + text.Half.X && MathF.Abs(y - text.Middle.Y) < 0.95f * (half.Y + text.Half.Y);
        }
    }
}
