namespace Zuvivi.Tools.Contents;

/// <summary>The form of what the kite brings.</summary>
[RemoteValue(RemoteConfig.FlyAD_InGarden), RemoteValue(RemoteConfig.FlyAD_InNormalLevel), RemoteValue(RemoteConfig.FlyAD_InEvent)]
internal sealed record KiteForm(int time, int limit, List<Dictionary<string, string>>? items) : IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Require(limit > 0 && items is { Count: > 0 }, "without a limit and items no kite comes");
        foreach (string reward in (items ?? []).SelectMany(gift => gift.Values))
            check.Rewards(reward);
    }
}
