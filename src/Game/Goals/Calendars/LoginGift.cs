namespace Zuvivi.Goals;

internal static class LoginGift
{
    /// <summary>Pays the gift of a day. A show pays it once more, or twice when it wasn't collected yet.</summary>
    public static void Give(this LoginRewardItemData gift, int day, bool isForShow, bool wasCollected)
    {
        bool isBoth = isForShow && !wasCollected;
        QVAnalyticsHelper.TrackSimpleEvent(
            "signin_reward",
            (
                isBoth ? "NormalAndAD_"
                : isForShow ? "AD_"
                : "Normal_"
            ) + day
        );
        GameRewardHelper.GrantAtHome(
            [new GiftReward(gift.templateName, isBoth ? gift.count * 2 : gift.count)],
            GameRewardHelper.Tip_Common,
            "login"
        );
    }
}
