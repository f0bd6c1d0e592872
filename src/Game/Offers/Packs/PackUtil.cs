namespace Zuvivi.Offers;

/// <summary>Helpers that all packs share.</summary>
[Pending]
public static partial class PackUtil
{
    /// <summary>Shows what the player got.</summary>
    public static void ShowRewards(List<GiftReward> rewards, int gems, string tip, Action? closeAction, bool forceHide)
    {
    }
}
