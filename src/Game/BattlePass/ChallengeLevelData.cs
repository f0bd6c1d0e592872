namespace Zuvivi.BattlePass;

/// <summary>One attempt of a challenge level: its time and its reward.</summary>
[Pending]
public partial class ChallengeLevelData;
