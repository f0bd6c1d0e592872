namespace Zuvivi.Events;

/// <summary>The rank charts. Names travel to the rank service, numbers are part of the save keys.</summary>
public enum RankType
{
    None = 0,
    ElfPower = 1,
    Merge = 2,
    MergeChallenge = 101,
}
