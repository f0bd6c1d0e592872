namespace Zuvivi.Ads;

/// <summary>How many full-screen ads a day may come at one moment, once the player has won a level.</summary>
public sealed record FullADConfig_Garden(bool show, int level, int times)
{
    public int TimesPerDay() => show && GameUtil.IsLevelEverCompleted(level) ? times : 0;
}
