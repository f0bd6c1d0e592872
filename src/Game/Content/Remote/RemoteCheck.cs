using System.Globalization;

namespace Zuvivi.Content;

/// <summary>Collects the faults of one remote value, for the running game or for the stricter content check.</summary>
public abstract class RemoteCheck
{
    /// <summary>Errors that switch the value's feature off.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Problems that the game tolerates, but the content check refuses.</summary>
    public List<string> Flaws { get; } = [];

    public void Require(bool holds, string fault)
    {
        if (!holds)
            Faults.Add(fault);
    }

    public void Expect(bool holds, string flaw)
    {
        if (!holds)
            Flaws.Add(flaw);
    }

    /// <summary>A member that must be there and has a form of its own.</summary>
    public void Member(IRemoteValue? member, string name)
    {
        Require(member is not null, $"{name} is missing");
        member?.Check(this);
    }

    public void Item(string? name) => Require(name is not null && IsReward(name), $"no item is called \"{name}\"");

    /// <summary>Pairs of name and count.</summary>
    public void Rewards(string? text, int fewest = 1, int most = int.MaxValue)
    {
        var rewards = GameUtil.GetGiftRewards(text);
        foreach (var reward in rewards)
            Item(reward.name);
        Expect(
            rewards.Count * 2 == (text ?? "").Split([',', ';', '|'], StringSplitOptions.RemoveEmptyEntries).Length
                && rewards.TrueForAll(reward => reward.num > 0),
            $"write the rewards \"{text}\" as \"Item,3;Item,1\""
        );
        Expect(rewards.Count >= fewest && rewards.Count <= most, $"the panel can't show the {rewards.Count} rewards of \"{text}\"");
    }

    public void Price(int billingId) => Price(billingId.ToString(CultureInfo.InvariantCulture));

    public void Price(string? billingId) =>
        Expect(billingId is not null && HasPrice(billingId), $"the store has no price for the billing id \"{billingId}\"");

    public void Term(string? term) => Expect(term is not null && IsTerm(term), $"no text is called \"{term}\"");

    public void Template(string? name) =>
        Require(name is { Length: > 0 } && !name.AsSpan().ContainsAny(@"/\.") && IsTemplate(name), $"no template is called \"{name}\"");

    protected abstract bool IsReward(string name);

    protected abstract bool IsTemplate(string name);

    protected virtual bool HasPrice(string billingId) => true;

    protected virtual bool IsTerm(string term) => true;
}
