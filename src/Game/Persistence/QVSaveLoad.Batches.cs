using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

// Several saves as one transaction.
public static partial class QVSaveLoad
{
    private static BatchState Batch => Session.Of<BatchState>();

    // A level that is over has been cleared away, and must not be written again.
    private static Level? LevelInPlay =>
        Game.GameState == GameStateID.InLevel
        && !Game.DeleteCurrentLevel
        && Game.CurrentLevel is { LoadComplete: true, m_state: not LevelStateID.Complete } level
            ? level
            : null;

    /// <summary>
    /// Holds every save back until the outermost scope is disposed, then writes them in one transaction with the player
    /// and the current level. Loads see what is held back. Put it around a price, its mark and its goods:
    /// <c>using var save = QVSaveLoad.Together();</c>. It must end in the frame in which it began.
    /// </summary>
    public static SaveScope Together()
    {
        Batch.Depth++;
        return default;
    }

    /// <summary>
    /// Saves a record together with the level in play, within some seconds: what was counted on the board is saved with the board. Without
    /// such a level, or in a transaction, it is saved by itself.
    /// </summary>
    public static void SaveWithLevel(string fileId, Func<IBinarySerialization> make, float seconds = 0)
    {
        if (Batch.Depth > 0 || Game.IsChangingScenes || LevelInPlay is not { Data.Saves: true } level)
        {
            Save(make(), fileId);
            return;
        }
        Batch.AwaitingLevel[fileId] = make;
        level.SaveWithin(seconds);
    }

    /// <summary>
    /// The items of a file lie in the current level now. The file reads as empty at once, but is cleared only by the save
    /// that holds the level: a crash before that neither loses nor doubles them.
    /// </summary>
    public static void ClearWithLevel(string fileId)
    {
        var batch = Batch;
        if (batch.Level != Game.CurrentLevel)
            batch.ClearedWithLevel.Clear();
        batch.Level = Game.CurrentLevel;
        batch.ClearedWithLevel.Add(fileId);
    }

    internal static void EndBatch()
    {
        var batch = Batch;
        if (batch.Depth > 1)
        {
            batch.Depth--;
            return;
        }
        try
        {
            if (LevelInPlay is not null)
                Game.AutoSaveIfInLevel();
            else if (Game.CurrentLevel is not { LoadComplete: false })
                SaveEssentials();
        }
        finally
        {
            var held = batch.Held;
            (batch.Depth, batch.Held) = (0, []);
            if (held.Count > 0)
                Save(held);
        }
    }

    private static bool TryHoldBack(Records records)
    {
        var batch = Batch;
        batch.ClearedWithLevel.ExceptWith(records.Keys);
        if (batch.Depth == 0)
            return false;
        foreach (var (fileId, record) in records)
            batch.Held[fileId] = record;
        return true;
    }

    /// <summary>A file's content that isn't on the disk yet; a <see cref="ClearedFile"/> when it was emptied.</summary>
    private static IBinarySerialization? Unwritten(string fileId)
    {
        var batch = Batch;
        return batch.Level == Game.CurrentLevel && !IsOutdated && batch.ClearedWithLevel.Contains(fileId)
            ? new ClearedFile()
            : batch.Held.GetValueOrDefault(fileId);
    }

    private static void AddClearedWithLevel(Records records, Level level)
    {
        if (Batch.Level != level)
            return;
        foreach (string fileId in Batch.ClearedWithLevel)
            records[fileId] = new ClearedFile();
    }

    private sealed class BatchState
    {
        public readonly Dictionary<string, Func<IBinarySerialization>> AwaitingLevel = [];
        public readonly HashSet<string> ClearedWithLevel = [];
        public Level? Level;
        public Records Held = [];
        public int Depth;
    }
}
