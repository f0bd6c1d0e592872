namespace Zuvivi.BattlePass;

/// <summary>The kinds of task that have a picture on the pass button.</summary>
public enum BattlePassIconType
{
    None = 0,
    HarvestAny = 1,
    CreateStar = 2,
    MergeAny = 3,
    MergeEggOrElf = 4,
    HarvestFromFlower = 5,
    HealDeadland = 6,
    MergeFlower = 7,
}
