namespace Zuvivi.Goals;

// What the cloud copy needs.
public sealed partial class SaveData_LoginReward
{
    [Pending] public DateTime lastResetDateTime { get; set; }
    [Pending] public bool[] isCollectedInDayArray { get; set; } = [];
    [Pending] public bool[] isCollectedDoubleInDayArray { get; set; } = [];
    [Pending] public void Backup(QVBinaryWriter writer) { }
    [Pending] public void Restore(QVBinaryReader reader) { }
}
