namespace Zuvivi.Offers;

/// <summary>The save record of packs that choose themselves.</summary>
[Pending]
public sealed partial class SaveData_AutoChooseShop : PendingRecord;
