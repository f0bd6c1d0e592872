namespace Zuvivi.Hud;

/// <summary>A window over the HUD with the game's rarest items.</summary>
public sealed class LegendaryItemsShowcase : Component
{
    [Authored]
    public void Hide() => Object.SetActive(false);
}
