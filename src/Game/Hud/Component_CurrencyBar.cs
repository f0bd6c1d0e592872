namespace Zuvivi.Hud;

/// <summary>Shows how much the player has of one currency.</summary>
[Pending]
public sealed partial class Component_CurrencyBar : Component
{
    public SpriteWidget? m_iconSprite { get; set; }
}
