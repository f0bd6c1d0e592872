namespace Zuvivi.BattlePass;

// What the cloud copy needs.
public sealed partial class BattlePassActivity
{
    [Pending] public SaveData_BattlePassActivity GetSaveDataObject() => new();
}
