namespace Zuvivi.Hud;

/// <summary>Shortens the countdown that its label is given to the first unit, "62d": an icon has no room for more.</summary>
public sealed class FirstUnitOnly : Component
{
    private string shown = "";

    protected override void OnLateFrame()
    {
        var label = Get<Label>()!;
        if (ReferenceEquals(label.Text, shown))
            return;
        string text = label.Text.TrimStart();
        if (text.Length > 0 && char.IsAsciiDigit(text[0]) && text.IndexOf(' ') is > 0 and var end)
            text = text[..end];
        label.Text = shown = text;
    }
}
