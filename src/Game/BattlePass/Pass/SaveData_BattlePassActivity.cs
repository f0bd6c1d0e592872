namespace Zuvivi.BattlePass;

/// <summary>The save record of the battle pass.</summary>
[Pending]
public sealed partial class SaveData_BattlePassActivity : PendingRecord;
