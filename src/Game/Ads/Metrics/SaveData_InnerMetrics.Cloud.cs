namespace Zuvivi.Ads;

// What the cloud copy needs.
public sealed partial class SaveData_InnerMetrics
{
    [Pending] public int NumPurchasesMade { get; set; }
    [Pending] public float TotalPurchasePrice { get; set; }
    [Pending] public SaveData_TimeStamp TimeStamp_FirstSession { get; set; } = new();
    [Pending] public SaveData_TimeStamp TimeStamp_BoatExpireEnd { get; set; } = new();
    [Pending] public SaveData_TimeStamp TimeStamp_BottleExpireEnd { get; set; } = new();
    [Pending] public void Backup(QVBinaryWriter writer) { }
    [Pending] public void Restore(QVBinaryReader reader) { }
}
