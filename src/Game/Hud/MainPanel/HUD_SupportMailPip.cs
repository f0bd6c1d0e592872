namespace Zuvivi.Hud;

/// <summary>The red dot for unread support messages. It removes itself once there are none.</summary>
public sealed partial class HUD_SupportMailPip : Component
{
    [Authored]
    private SpriteWidget[] renderers { get; set; } = [];
}
