namespace Zuvivi.Hud;

/// <summary>The rows of feature icons on the HUD at home.</summary>
public enum HudRow
{
    /// <summary>Upper right.</summary>
    Offers,

    /// <summary>Lower left.</summary>
    Events,

    /// <summary>Square buttons beside the level button.</summary>
    BesideLevels,

    /// <summary>Below the button of the season's pass.</summary>
    BelowPass,
}
