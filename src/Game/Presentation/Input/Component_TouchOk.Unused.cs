namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class Component_TouchOk
{
    public void SetButtonText(string text)
    {
        if (buttonText.OrNone() is { } label)
            label.Text = text;
    }
}
