namespace Zuvivi.Ads;

// The game itself doesn't call these.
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
