namespace Zuvivi.Hud;

/// <summary>The red dot for unread support messages. It removes itself once there are none.</summary>
public sealed class HUD_SupportMailPip : Component
{
    [Authored] private SpriteWidget[] renderers { get; set; } = [];

    public void Event_HasNumberOfMessagesChanged(int numMessages) => Event_HasMessagesPollCompleted(numMessages > 0);

    public void Event_HasMessagesPollCompleted(bool hasMessages)
    {
        foreach (var sprite in renderers)
            sprite.Enabled = hasMessages;
        if (!hasMessages || renderers.Length == 0)
            Destroy();
    }
}
