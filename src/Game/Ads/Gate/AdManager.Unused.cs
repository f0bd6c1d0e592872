namespace Zuvivi.Ads;

// Members of the agreed interface that the game itself doesn't use.
public static partial class AdManager
{
    public static bool HasRewardedInterstitial() => !AdIsPlaying && NorvikSdk.HasRewardedInterstitial();

    public static DateTime LastDateTimeEnterHomeShowGiftPack
    {
        get => My.LastGiftPack ??= ReadTime(GiftPackKey) ?? DateTime.MinValue;
        set
        {
            My.LastGiftPack = value;
            WriteTime(GiftPackKey, value);
        }
    }
}
