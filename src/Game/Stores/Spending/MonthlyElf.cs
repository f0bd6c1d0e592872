namespace Zuvivi.Stores;

/// <summary>The item ids of the breed that a month's spending activities give.</summary>
public sealed record MonthlyElf(string Egg, string Nest, string Third, string Fourth, string Fifth)
{
    /// <summary>The placeholder prefix: with a number after it, it stands for one of the ids in a remote value.</summary>
    public const string Placeholder = "__Custom__";

    /// <summary>In the order of their placeholders in reward lists.</summary>
    public string[] Items => [Egg, Nest, Third, Fourth, Fifth];

    /// <summary>Checks a reward that may be a placeholder.</summary>
    internal static void CheckReward(RemoteCheck check, string? name, int num)
    {
        if (name?.StartsWith(Placeholder, StringComparison.Ordinal) != true)
            check.Item(name);
        check.Expect(num > 0, $"the reward \"{name}\" has no count");
    }

    internal static void CheckRewards(RemoteCheck check, List<GiftReward>? rewards)
    {
        check.Require(rewards is not null, "a list of rewards is missing");
        foreach (var reward in rewards ?? [])
            CheckReward(check, reward.name, reward.num);
    }
}
