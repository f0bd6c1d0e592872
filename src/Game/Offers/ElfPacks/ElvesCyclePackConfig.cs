namespace Zuvivi.Offers;

/// <summary>A period cut into cycles, and the ladder of packs that each cycle sells.</summary>
[RemoteValue(RemoteConfig.ElvesCyclePackConfig)]
public sealed class ElvesCyclePackConfig : OfferPeriod
{
    /// <summary>Seconds.</summary>
    public int cycleTime;
    public string? panelName;
    public string? iconName;

    /// <summary>The ladders by pack index, from 0.</summary>
    public Dictionary<int, List<ElvesCyclePackContentConfing>?>? contentDict;

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Require(cycleTime >= 0, "cycleTime is negative");
        check.Expect(
            cycleTime > 0 && panelName is { Length: > 0 } && iconName is { Length: > 0 },
            "cycleTime, panelName or iconName is missing"
        );
        if (panelName is { Length: > 0 })
            check.Template(panelName);
        if (iconName is { Length: > 0 })
            check.Template(iconName);
        check.Expect(
            contentDict is { Count: > 0 } && Enumerable.Range(0, contentDict.Count).All(contentDict.ContainsKey),
            "the keys of contentDict count from 0 without gaps"
        );
        foreach (var level in (contentDict ?? []).Values.SelectMany(levels => levels ?? []))
            check.Member(level, "a level");
    }
}
