namespace Zuvivi.Engine;

// Key handling.
public sealed partial class InputField
{
    private void ReadKeys()
    {
        // It ends the editing, and doesn't close the field's panel.
        if (Input.WasKeyPressed(Key.Escape))
            Input.TakeKey(Key.Escape);
        // The input method has the keys while it composes.
        if (Input.Composition.Length > 0 || composition.Length > 0)
            return;
        bool command = Input.IsKeyHeld(Key.Control) || Input.IsKeyHeld(Key.Command);
        bool selects = Input.IsKeyHeld(Key.Shift);
        // Clipboard tools, and any hand in a slow frame, press the letter and let go of Control in one frame. Without Control, it types text.
        bool wasCommand = Input.WasKeyReleased(Key.Control) || Input.WasKeyReleased(Key.Command);
        if (command || wasCommand && Input.TypedText.Length == 0)
            ReadCommands();
        if (Input.WasKeyTyped(Key.Left))
            GoTo(
                !selects && Caret != Anchor ? Math.Min(Caret, Anchor)
                    : command ? TextSteps.WordBefore(value, Caret)
                    : TextSteps.Before(value, Caret),
                selects
            );
        if (Input.WasKeyTyped(Key.Right))
            GoTo(
                !selects && Caret != Anchor ? Math.Max(Caret, Anchor)
                    : command ? TextSteps.WordAfter(value, Caret)
                    : TextSteps.After(value, Caret),
                selects
            );
        if (Input.WasKeyPressed(Key.Home))
            GoTo(0, selects);
        if (Input.WasKeyPressed(Key.End))
            GoTo(value.Length, selects);
        if (Input.WasKeyTyped(Key.Backspace))
            Delete(command ? TextSteps.WordBefore(value, Caret) : TextSteps.Before(value, Caret));
        if (Input.WasKeyTyped(Key.Delete))
            Delete(command ? TextSteps.WordAfter(value, Caret) : TextSteps.After(value, Caret));
        if (Input.WasKeyPressed(Key.Enter) || Input.WasKeyPressed(Key.Escape))
            Touches.Focused = null;
        else if (Input.WasKeyPressed(Key.Tab))
            GoToNextField(selects);
    }

    private void ReadCommands()
    {
        if (Input.WasKeyPressed(Key.A))
            Select(0, value.Length);
        if ((Input.WasKeyPressed(Key.C) || Input.WasKeyPressed(Key.X)) && Caret != Anchor)
            Application.Clipboard = SelectedText;
        if (Input.WasKeyPressed(Key.X))
            Replace(Math.Min(Caret, Anchor), Math.Max(Caret, Anchor), "");
        if (Input.WasKeyPressed(Key.V))
            Write(Application.Clipboard);
    }

    private void GoTo(int letter, bool selects)
    {
        Caret = letter;
        if (!selects)
            Anchor = letter;
        blinkStart = Session.Clock.UnscaledTime;
        Show();
    }

    // Deletes the selection, or what lies between the caret and another letter.
    private void Delete(int other)
    {
        if (Caret != Anchor)
            other = Anchor;
        Replace(Math.Min(Caret, other), Math.Max(Caret, other), "");
    }

    private void GoToNextField(bool backwards)
    {
        var fields = Object.Root.GetAllBelow<InputField>();
        fields.RemoveAll(field => !field.IsEnabled);
        int at = fields.IndexOf(this);
        if (fields.Count > 1 && at >= 0)
            fields[(at + (backwards ? fields.Count - 1 : 1)) % fields.Count].TakeFocus();
    }
}
