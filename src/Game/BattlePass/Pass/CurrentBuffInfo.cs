namespace Zuvivi.BattlePass;

/// <summary>The three percentages that the pass panel shows for the gold pass.</summary>
public readonly record struct CurrentBuffInfo(int speedBuff, int energyBuff, int capacityBuff);
