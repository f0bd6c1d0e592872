namespace Zuvivi.Hud;

/// <summary>One offer of the take-home menu.</summary>
/// <param name="Item">The live item, when the offer stands on the board.</param>
public sealed record BringHomeEntry(MatchObjectDefinition Definition, bool IsFree, int Count = 1, DrawnObject? Item = null)
{
    public bool IsVictoryChest => Definition.TimedUnlockSeconds >= 0;

    /// <summary>The gems that it is worth, also when this one is free.</summary>
    public int Price => Math.Max(IsVictoryChest && Definition.OnTapGemCost != 0 ? Definition.OnTapGemCost : Definition.TakeHomeCost, 0);

    /// <summary>The gems that it costs.</summary>
    public int Cost => IsFree ? 0 : Price;
}
