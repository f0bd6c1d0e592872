namespace Zuvivi.BattlePass;

/// <summary>Buffs of the pass. So far it only keeps what was saved.</summary>
[Pending]
public sealed partial class BuffImproveManager : SingletonClass<BuffImproveManager>
{
    public const string BUFF_SOURCE_BATTLEPASS = "battlePass";

    private SaveData_BuffImproveManager saved = new();

    /// <summary>What all buffs of a kind add up to, 0.05 for 5 %.</summary>
    public float GetBuffValue(BuffImproveID kind) => 0;

    [Pending] public void AddTimedBuff(BuffImproveID kind, int value, int secondsFromNow, bool increase, string source) { }

    public SaveData_BuffImproveManager GetSaveDataObject() => saved;

    public void InitFromSaveData(SaveData_BuffImproveManager record) => saved = record;

    public void UpdateSceneBuffTimeOut()
    {
    }
}
