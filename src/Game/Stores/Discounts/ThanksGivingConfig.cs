namespace Zuvivi.Stores;

/// <summary>The dates of the harvest festival, and its packs by level.</summary>
[RemoteValue(RemoteConfig.ThanksGivingPackConfig)]
public sealed class ThanksGivingConfig : OfferPeriod
{
    public Dictionary<int, ThanksGivingPack>? content;

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Expect(
            content is { Count: ThanksGivingManager.Levels } && content.ContainsKey(0) && content.ContainsKey(1),
            "content holds the levels 0 and 1"
        );
        foreach (var (level, pack) in content ?? [])
            check.Member(pack, $"level {level}");
    }
}
