namespace Zuvivi.Ads;

/// <summary>The save record of the ad shop.</summary>
[Pending]
public sealed partial class SaveData_ADShop : PendingRecord;
