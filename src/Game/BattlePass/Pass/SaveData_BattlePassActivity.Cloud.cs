/*
 * Extends the battle pass save record with the values its cloud copy holds: progress, received
 * flags, gold pass state and times. The arrays, the list and the time stamps start as empty
 * objects, so code can read them before anything is restored.
 */
namespace Zuvivi.BattlePass;

// What the cloud copy needs.
public sealed partial class SaveData_BattlePassActivity
{
    [Pending] public int curentLevel { get; set; }
    [Pending] public bool[] receiveNormal { get; set; } = [];
    [Pending] public bool[] receivePay { get; set; } = [];
    [Pending] public int monthly { get; set; }
    [Pending] public bool isPayGoldPass { get; set; }
    [Pending] public SaveData_TimeStamp payGoldTime { get; set; } = new();
    [Pending] public SaveData_TimeStamp clearPayTime { get; set; } = new();
    [Pending] public int nextLevelTimesDoneSoFar { get; set; }
    [Pending] public List<string> togiveCards { get; set; } = [];
    [Pending] public void Backup(QVBinaryWriter writer) { }
    [Pending] public void Restore(QVBinaryReader reader) { }
}
