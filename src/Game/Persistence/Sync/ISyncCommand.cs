namespace Zuvivi.Persistence;

/// <summary>An order to a store.</summary>
public interface ISyncCommand
{
    SyncCommandType ActionID { get; }
}
