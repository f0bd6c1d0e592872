namespace Zuvivi.Player;

/// <summary>The keys of a goal.</summary>
public sealed class SyncData_Goal : QVSyncObject
{
    public enum Keys
    {
        LocalID,
        TimesDoneSoFar,
        IsCompleted,
        EverViewed,
        IsFull,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
