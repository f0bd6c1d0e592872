namespace Zuvivi.Presentation;

// Creates a floating text from a template.
public sealed partial class FloatingText
{
    /// <summary>Creates a short text beside an item.</summary>
    public static FloatingText? CreateInfoText(string text, InfoTextColorID color, DrawnObject? item, TextAppearLocationID appearLocation = TextAppearLocationID.Above) =>
        CreateInfoText(text, color, item, parentToItem: false, moveSideways: false, moveUp: true, turn: false, appearLocation);

    public static FloatingText? CreateInfoText(string text, InfoTextColorID color, DrawnObject? item,
        bool parentToItem, bool moveSideways, bool moveUp, bool turn, TextAppearLocationID appearLocation)
    {
        if (!item.Exists() || CreateTextObject(color) is not { } made || InitTextToggler(made, text) is not { } toggler)
            return null;
        var position = GetPositionForText(toggler, item, appearLocation);
        if (parentToItem)
            made.SetParent(item.m_localPositionAnimTarget, keepWorldPlace: true);
        return FinishCreation(made, text, TextTypeID.Text, position,
            moveUp ? Globals.Random(0.5f, 1) : 0.2f, moveSideways ? 0.5f : 0, turn ? 6 : 0, 1, isBottomAtPoint: false);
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
    public static FloatingText? FinishCreation(SceneObject? made, string textOrTerm, TextTypeID type, Vector3 position,
        float climb, float drift, float tilt, float finalSize, bool isBottomAtPoint)
    {
        if (!made.Exists())
        {
            GuiManager.ErrorMessage("Could not instantiate Text from FloatingText::Create(): " + textOrTerm);
            return null;
        }
        if (!TrySetText(made, textOrTerm, type))
        {
            GuiManager.ErrorMessage($"Could not get a Localization_TextObjectToggler component in FloatingText::Create(): {textOrTerm}. It needs one.");
            made.Destroy();
            return null;
        }
        position.Y += Stack.RoomAbove(position);
        made.Position = isBottomAtPoint && made.Get<Renderer>() is { } shown ? position with { Y = position.Y + shown.Bounds.Extents.Y } : position;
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
        return appearLocation switch
        {
            TextAppearLocationID.Left => item.Position3D with { X = around.Min.X - text.X },
            TextAppearLocationID.Right => item.Position3D with { X = around.Max.X + text.X },
            TextAppearLocationID.Above => item.Position3D with { Y = around.Max.Y + text.Y },
            TextAppearLocationID.Below => item.Position3D with { Y = around.Min.Y - text.Y },
            _ => item.Position3D,
        };
    }

    // Several things come in at once or in a chain reaction: their texts stand one above the other, or none could be read.
    private sealed class Stack
    {
        private const float LineHeight = 0.38f;
        private const float Near = 0.9f;
        private const double Together = 0.7;
        private const int MostLines = 8;

        // A chain reaction writes at several places by turns, so all recent texts count.
        private readonly List<(Vector3 Place, double Time)> recent = [];

        public static float RoomAbove(Vector3 position)
        {
            var recent = Session.Of<Stack>().recent;
            double now = Session.Clock.GameTime;
            recent.RemoveAll(text => now - text.Time >= Together);
            float line = LineHeight * ReadableText.Factor, width = Near * ReadableText.Factor;
            int lines = 0;
            while (lines < MostLines && recent.Exists(IsInTheWay))
                lines++;
            recent.Add((position with { Y = position.Y + lines * line }, now));
            return lines * line;

            bool IsInTheWay((Vector3 Place, double Time) text) =>
                MathF.Abs(position.X - text.Place.X) < width && MathF.Abs(position.Y + lines * line - text.Place.Y) < line * 0.9f;
        }
    }
}
