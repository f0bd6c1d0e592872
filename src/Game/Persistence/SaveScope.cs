namespace Zuvivi.Persistence;

/// <summary>Ends the transaction that <see cref="QVSaveLoad.Together"/> began.</summary>
public readonly ref struct SaveScope
{
    public void Dispose() => QVSaveLoad.EndBatch();
}
