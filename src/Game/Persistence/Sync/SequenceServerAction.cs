namespace Zuvivi.Persistence;

/// <summary>Commands to be run in the order of their keys, "0", "1" and so on.</summary>
public sealed record SequenceServerAction(Dictionary<string, ISyncCommand> Items) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.sequence;
}
