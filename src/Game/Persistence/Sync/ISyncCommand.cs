namespace Zuvivi.Persistence;

/// <summary>A command to a store.</summary>
public interface ISyncCommand
{
    SyncCommandType ActionID { get; }
}
