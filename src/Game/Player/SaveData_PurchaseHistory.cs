namespace Zuvivi.Player;

/// <summary>The save record of how often each pack was bought.</summary>
[Pending]
public sealed partial class SaveData_PurchaseHistory : PendingRecord
{
    public static SaveData_PurchaseHistory GetSaveDataObject() => new();
}
