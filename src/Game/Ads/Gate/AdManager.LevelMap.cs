namespace Zuvivi.Ads;

public static partial class AdManager
{
    [Pending] public static void TryShowFullAD(ADTag tag, int levelIndex) { }
}
