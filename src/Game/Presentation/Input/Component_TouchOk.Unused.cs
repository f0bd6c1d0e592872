namespace Zuvivi.Presentation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_TouchOk
{
    public void SetButtonText(string text)
    {
        if (buttonText.OrNone() is { } label)
            label.Text = text;
    }
}
