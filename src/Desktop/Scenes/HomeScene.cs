namespace Zuvivi.Desktop.Scenes;

/// <summary>The camp's land as a new player finds it. The wheel comes closer, dragging moves the view, a click on fog opens it.</summary>
internal sealed class HomeScene : Component
{
    private const string Home = Level.LevelHomeID;

    protected override void OnCreated()
    {
        Object.StaysOnSceneChange = true;
        AssetMap.Load();
        Globals.Init();
        LevelDataManager.LoadLevelData();
        AddFogGoals();
        World.Current.SceneLoaded += Begin;
        World.Current.LoadScene("Scene_Level");
    }

    private static void AddFogGoals()
    {
        var goals = LevelDataManager.LevelData[Home]!.FogGoals;
        foreach (var row in new ExcelTextDatabase("Goals").Rows)
            if (row["Level ID"] == Home && Enum.TryParse(row["Fog Group"], out FogGroupID group) && group != FogGroupID.NONE)
                goals[group] = new Goal { LocalID = row["Goal ID"], GoalType = GameActionTypeID.ZuviviPower, FogGroup = group, TimesToComplete = 1 };
    }

    private static void Begin(string scene)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        Game.GameState = GameStateID.InLevel;
        Level.Load(Home);
        Console.WriteLine($"loaded in {watch.ElapsedMilliseconds} ms");
    }
}
