namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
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
