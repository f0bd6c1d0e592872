namespace Zuvivi.Offers;

/// <summary>The packs of the gift center.</summary>
[Pending]
public static partial class PackManager
{
    public static bool GetGiftCenterState => false;

    public static bool GetGiftCenterPipState => false;
}
