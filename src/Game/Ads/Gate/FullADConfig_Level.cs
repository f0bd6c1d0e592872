namespace Zuvivi.Ads;

/// <summary>How many full-screen ads a day may follow the level map, by ranges of levels.</summary>
public sealed class FullADConfig_Level
{
    public bool show { get; init; }

    public List<ADData?>? level { get; init; }

    public int TimesPerDay(int levelIndex) =>
        show ? level?.Find(range => range?.start_level <= levelIndex && levelIndex <= range.end_level)?.times ?? 0 : 0;

    public sealed record ADData(int start_level, int end_level, int times);
}
