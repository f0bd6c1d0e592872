namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class HUD_SupportMailPip
{
    public void Event_HasNumberOfMessagesChanged(int numMessages) => Event_HasMessagesPollCompleted(numMessages > 0);

    public void Event_HasMessagesPollCompleted(bool hasMessages)
    {
        ToggleSprites(hasMessages);
        if (!hasMessages)
            Destroy();
    }

    public void ShowSprites() => ToggleSprites(true);

    public void HideSprites() => ToggleSprites(false);

    private void ToggleSprites(bool on)
    {
        foreach (var sprite in renderers)
            sprite.Enabled = on;
        if (renderers.Length == 0)
            Destroy();
    }
}
