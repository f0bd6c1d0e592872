namespace Zuvivi.BattlePass;

/// <summary>A step of the quest ship's tracks.</summary>
/// <param name="curLevel">From 1.</param>
/// <param name="isVip">The VIP track is bought.</param>
/// <param name="isGet">The step is reached.</param>
public readonly record struct BattlePass_Weekly_RewardData(GiftReward free, GiftReward vip, int curLevel, bool isVip, bool isGet);
