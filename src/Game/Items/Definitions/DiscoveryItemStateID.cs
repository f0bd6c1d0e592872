namespace Zuvivi.Items;

/// <summary>How far the player knows a kind of item.</summary>
public enum DiscoveryItemStateID
{
    NONE = 0,
    Undiscovered = 1,
    JustDiscoveredAndUnlockable = 2,
    Discovered = 3,
}
