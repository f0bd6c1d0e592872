namespace Zuvivi.Hud;

/// <summary>One offer of the take-home menu.</summary>
/// <param name="Item">The live item, when the offer stands on the board.</param>
/// <param name="IsCollected">A victory chest that has found a place in the chest room.</param>
public sealed record BringHomeEntry(
    MatchObjectDefinition Definition,
    bool IsFree,
    int Count = 1,
    DrawnObject? Item = null,
    bool IsCollected = false
)
{
    public bool IsVictoryChest => Definition.TimedUnlockSeconds >= 0;

    /// <summary>The gems that it is worth, also when this one is free.</summary>
    public int Price => Math.Max(IsVictoryChest && Definition.OnTapGemCost != 0 ? Definition.OnTapGemCost : Definition.TakeHomeCost, 0);

    /// <summary>The gems that it costs.</summary>
    public int Cost => IsFree ? 0 : Price;

    /// <summary>The items as they are saved for the way home.</summary>
    public IEnumerable<SaveData_DrawnObject> MakeRecords()
    {
        if (Item.OrNone() is { } item)
        {
            SaveLoad.ProcessRewardObjectForSave(item);
            yield return item.GetSaveDataObject()!;
            yield break;
        }
        for (int i = 0; i < Count; i++)
        {
            var record = DrawnObject.Create_SaveData(Definition)!;
            record.m_onTapCostPaid = true;
            yield return record;
        }
    }
}
