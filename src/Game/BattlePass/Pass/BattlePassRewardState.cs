namespace Zuvivi.BattlePass;

/// <summary>Whether a reward of the pass can be claimed or bought.</summary>
public enum BattlePassRewardState
{
    None = 0,
    InsufficientLevel = 1,
    Lock = 2,
    Ready = 3,
    AlreadyOpened = 4,
}
