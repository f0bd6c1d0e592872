namespace Zuvivi.Cloud;

/// <summary>A cloud document that is one map. An empty one isn't written.</summary>
public abstract class MapDocument : ServerMessage
{
    public Dictionary<string, object?> Data { get; protected set; } = [];

    public override string? ToJson() => Data.Count == 0 ? null : Json.Write(Data);

    public override void Parse(string jsonStr)
    {
        Data = ReadMap(jsonStr);
        is_SyncData = true;
    }

    /// <summary>The camp that is being played; none anywhere else.</summary>
    protected static Level? RunningHome =>
        Game.GameState == GameStateID.InLevel && Game.CurrentLevel is { ID: Level.LevelHomeID, LoadComplete: true } camp ? camp : null;

    /// <summary>The camp's elves as they are now, as a compact stream.</summary>
    protected static string? HomeMonstersStream()
    {
        OwnedMonsterManager.UpdateAllOwnedMonsterDataFromCurrentLevel();
        var monsters = new SaveData_OwnedMonsters(Level.LevelHomeID);
        monsters.GetOwnedMonsterLevelList();
        return QVSaveLoad.GetSaveStream(monsters);
    }

    protected string Text(string key) => ServerUtils.GetString(Data, key);
}
