using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

/// <summary>One change to saved files.</summary>
public abstract class SyncAction(string fileId, QVSyncObject content)
{
    /// <summary>What each file gets.</summary>
    public Files? Patch { get; set; } = new() { [fileId] = content };

    public abstract string Name { get; }

    public virtual SyncCommandType ServerActionType => SyncCommandType.patch;
}
