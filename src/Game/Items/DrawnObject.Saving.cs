/*
 * Declares the exchange between items and their SaveData_DrawnObject records, for one item or for
 * the whole board.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public SaveData_DrawnObject GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(SaveData_DrawnObject record) { }
    /// <summary>
    /// This list and that of GetSaveList are new on each call, so changing one leaves the
    /// registries alone.
    /// </summary>
    [Pending] public static List<SaveData_DrawnObject> GetSaveDataForAllDrawnObjects() => [];
    [Pending] public static List<DrawnObject> GetSaveList() => [];
    [Pending] public bool ShouldSaveToLevelFile() => false;
    [Pending] public bool HasSavablePosition() => false;
    /// <summary>
    /// The result may be null, so callers must check it before placing the item.
    /// </summary>
    [Pending] public static DrawnObject? LoadFromSave_Entity(SaveData_DrawnObject record, bool droppedFromInstanceLoot) => null;
    [Pending] public void SaveDataConvertOriginalDefinition_Universal() { }
    [Pending] public static SaveData_DrawnObject? Create_SaveData(MatchObjectDefinition definition) => null;
    [Pending] public void LeafBuildChangeStateToNeedActivate() { }
    [Pending] public void LeafBuildChangeStateToBuildCompleted() { }
}
