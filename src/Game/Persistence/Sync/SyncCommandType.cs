namespace Zuvivi.Persistence;

/// <summary>What is done to files.</summary>
public enum SyncCommandType
{
    Undefined,
    save,
    patch,
    unsafe_patch,
    clear_file,
    sequence,
}
