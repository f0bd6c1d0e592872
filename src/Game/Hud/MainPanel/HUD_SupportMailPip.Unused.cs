namespace Zuvivi.Hud;

/// <summary>The red dot for unread support messages. It removes itself once there are none.</summary>
public sealed class HUD_SupportMailPip : Component
{
    [Authored]
    private SpriteWidget[] renderers { get; set; } = [];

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
