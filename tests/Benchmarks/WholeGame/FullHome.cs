namespace Zuvivi.Benchmarks;

/// <summary>The home with all land open and filled and 150 elves, on the busiest day of the year.</summary>
internal static class FullHome
{
    private const int Elves = 150;
    private const int FreeCells = 12;

    // A Friday with Halloween's event, jars and packs, the merge challenge and the mystery box.
    private static readonly DateTime day = new(2027, 10, 29, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>A time shortly after the save was made.</summary>
    public static DateTime NextVisit => day.AddHours(1);

    /// <summary>Leaves the save in a folder.</summary>
    public static void Save(string folder)
    {
        using var host = new HeadlessHost(1, new ManualClock(day.AddDays(-40)), folder);
        Enter();
        Run("finish 30; close");
        // In two steps: a jump of more than 27 days would put the date in doubt.
        host.Clock.ShiftWallClock(TimeSpan.FromDays(20));
        Run("wait 1");
        host.Clock.ShiftWallClock(day - host.Clock.UtcNow);
        Run("clock +0s; wait 2; close");
        OpenAllLand();
        Run("heal; wait 2; close; book-unlock");
        Fill();
        Run("wait 20; close; event-open Bees; challenge-score 50; pass 12 5; leaves 100; wait 10; close");
        World.Current.TellQuit();
    }

    /// <summary>Starts the game in this thread's session and runs it until the camp stands.</summary>
    public static void Enter()
    {
        AppLoader.StartGame();
        Until(static () => Game.GameState == GameStateID.InLevel, "the camp");
    }

    /// <summary>Runs tester's commands to their end.</summary>
    public static void Run(string commands)
    {
        var script = new CommandScript(commands, Console.WriteLine);
        script.Start();
        Until(() => script.IsDone, commands);
        if (script.Failure is { } failure)
            throw new InvalidOperationException($"{commands}: {failure}");
    }

    /// <summary>Runs long frames until something is so.</summary>
    public static void Until(Func<bool> condition, string what)
    {
        for (int frames = 0; !condition(); frames++)
        {
            if (frames == 5000)
                throw new InvalidOperationException($"The game never got through {what}.");
            World.Current.RunFrame(Clock.LongestFrame);
        }
    }

    /// <summary>Says what the camp holds, and fails when a feature isn't running, since the figures would flatter.</summary>
    public static string Describe()
    {
        (string Name, bool IsRunning)[] features =
        [
            ("events", KXEventManager.IsRunning()),
            ("merge challenge", MergeChallengeManager.Instance.IsPlayable),
            ("pass", BattlePassActivity.Instance.IsOpen()),
            ("season land", LeafActivityManager.Instance.CheckActivityOpened()),
            ("Friday", FridayActiveManager.Instance.IsRunning()),
            ("jars", Halloween2024Manager.Instance.IsOpen()),
        ];
        if (features.Where(static feature => !feature.IsRunning).Select(static feature => feature.Name).ToArray() is { Length: > 0 } idle)
            throw new InvalidOperationException($"Not running in the full home: {string.Join(", ", idle)}.");
        var things = DrawnObject
            .GetAllDrawnObjects()
            .Where(static thing => !thing.IsIcon && thing.Definition is { IsFog: false })
            .ToArray();
        int elves = things.Count(static thing => thing.Definition!.IsAMonsterDef);
        return $"{Board.Instance!.LivingCells.Count} cells, {things.Length - elves} items, {elves} elves; {string.Join(", ", features.Select(static feature => feature.Name))}";
    }

    // The season land ends with its last area, so that one stays.
    private static void OpenAllLand()
    {
        var areas = Board.Instance!.m_fogMap!.FogAreas;
        var last = areas.Values.Where(static area => area.isLeafActivityFog).MaxBy(static area => area.m_fogGroup);
        foreach (var area in areas.Values.Where(area => area != last).ToArray())
        {
            if (area.isLeafActivityFog)
                Game.CurrentLevel!.UpdateLeafPoints(area.m_fogGoal!.TimesToComplete);
            area.Unfog();
        }
        Until(
            () =>
            {
                UIManager.Instance!.CycleAll(isUseTween: false);
                return areas.Values.All(area => area == last);
            },
            "the fog"
        );
    }

    // Of every kind that merges in a garden, so that the camp shows as many atlas pages as a real one can.
    private static void Fill()
    {
        var board = Board.Instance!;
        var kinds = MatchObjectDefinition
            .Definitions.Values.Where(static kind =>
                kind
                    is {
                        Saves: true,
                        HasChain: true,
                        IsGardenChain: true,
                        Draggable: true,
                        WidthInTiles: 1,
                        HeightInTiles: 1,
                        DiesAfterTimeout: false
                    }
            )
            .ToLookup(static kind => kind.IsAMonsterDef);
        MatchObjectDefinition[] items = [.. kinds[false].Where(static kind => kind is { RequiresCellPlacement: true, Matchable: true })];
        MatchObjectDefinition[] elves =
        [
            .. MatchObjectDefinition.Definitions.Values.Where(static kind => kind is { IsAMonsterDef: true, HasZuviviPower: true }),
        ];
        var cells = board.AllCells.Where(static cell => cell is { Fogged: false, Occupied: false }).ToArray();
        for (int i = FreeCells; i < cells.Length; i++)
            items[i % items.Length].CreateInMetaCell(new MetaCell(cells[i]));
        int present = DrawnObject.GetAllDrawnObjects().Count(static thing => thing is { IsIcon: false, Definition.IsAMonsterDef: true });
        for (int i = present; i < Elves; i++)
            elves[i * elves.Length / Elves].CreateInstance()!.SetRootPosition(cells[i * cells.Length / Elves].Center);
    }
}
