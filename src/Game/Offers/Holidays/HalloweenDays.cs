namespace Zuvivi.Offers;

/// <summary>The days of the Halloween packs by their names, in the order of the JSON.</summary>
[RemoteValue(RemoteConfig.HalloweenExtraConfigData)]
public sealed class HalloweenDays : OrderedDictionary<string, HalloweenExtraConfigData>, IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Expect(Count > 0, "there is no day");
        foreach (var (name, day) in this)
            check.Member(day, name);
    }
}
