namespace Zuvivi.Ui;

/// <summary>What a reward's name stands for.</summary>
public enum RewardNameType
{
    /// <summary>An item.</summary>
    Template = 0,
    Gems = 1,
    Coin = 2,
    Stone = 3,
    Energy = 4,
    ElfInfinityEnergy = 5,
    Icon_GoldPass = 6,
    Icon_WeekGoldPass = 7,
    Icon_EventGoldPass = 8,
    HalloweenHammer = 9,
}
