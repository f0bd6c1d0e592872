namespace Zuvivi.BattlePass;

/// <summary>The ladders on offer; their keys are arbitrary.</summary>
[RemoteValue("configs/" + ChallengeActiveManager.configName)]
public sealed class ChallengeActiveConfig : Dictionary<string, ActiveInfo?>, IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        foreach (var entry in Values)
        {
            // Levels are chosen by a part of their id: without the underscore "Active_1" would also take "Active_10".
            check.Expect(
                entry?.activeName is { } name && ChallengeActiveManager.IsActiveLevel(name) && name.EndsWith('_'),
                "activeName is the beginning of ladder level ids, up to an underscore"
            );
            check.Expect(entry?.times is { Count: > 0 }, "a ladder needs times");
        }
    }
}
