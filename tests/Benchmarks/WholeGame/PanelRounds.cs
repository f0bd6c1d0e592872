using Zuvivi.Desktop;
using Zuvivi.Scenes;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Two rounds through twenty levels, an event and the scenes of all panels, from the full home and drawn at 1920x1080:
/// the memory after each round, and the slowest frame of each panel's second opening.
/// </summary>
internal static class PanelRounds
{
    private const int Levels = 20;
    private const int FramesOfAnOpening = 40;
    private const int FramesUntilLandIsCached = 24;

    // The working set moves by this much between two readings of the same state.
    private const double Noise = 8;

    // These show something on the board or the HUD and open no panel. Many of them leave it there.
    private static readonly string[] withoutPanel =
    [
        "camp",
        "chest-button",
        "event-mini-ladder",
        "friend-invitation-bar",
        "glass-case-bought",
        "intro-comic",
        "legendary-showcase",
        "level-won",
        "portraits",
        "premium-islands",
        "reward-ball",
        "season-buildings",
        "season-fog",
        "season-fog-last",
        "season-reward-items",
        "ship-moored",
        "shop-hud",
        "tip",
        "visit-card",
    ];

    // These pay, buy or leave something on the board, so they come last.
    private static readonly string[] withTraces =
    [
        "choice-chest",
        "choice-chest-picked",
        "choice-chest-picking",
        "event-double-drawn",
        "glass-case",
    ];

    private static readonly Scene[] panels =
    [
        .. SceneCatalog.All.Where(static scene => scene.Backdrop != Backdrop.None && !withoutPanel.Contains(scene.Name)),
    ];

    public static void Run(string folder)
    {
        using var game = new HeadlessHost(1, new ManualClock(FullHome.NextVisit), folder);
        using var screen = new OffscreenHost(new HostOptions { Width = 1920, Height = 1080 });
        SoundOutput.Open();
        _ = new MemoryTidier();
        Stage.SkipsDrawing = true;
        QuietCamp.BeforeStart();
        FullHome.Enter();
        Draw(screen);
        CodeWarmUp.Start().Join();
        Measure.Print("memory in the full home, MB", Memory(screen));

        var clean = panels.Where(static scene => !withTraces.Contains(scene.Name)).ToArray();
        PromiseOpenings("panels open a second time", OpenPanels(screen, clean, times: 2));
        Measure.Print("memory after the panels, MB", Memory(screen));
        VisitLevels(screen);
        double once = Memory(screen);
        Measure.Promise($"  and after {Levels} levels and an event, MB", once, 400);

        // Only the panels closed last are kept, so each is built anew now.
        PromiseOpenings("panels open that were closed long ago", OpenPanels(screen, clean, times: 1));
        VisitLevels(screen);
        Measure.Promise("  growth in a second round, MB", Memory(screen) - once, Noise);
        // The chests of these scenes need free cells.
        FullHome.Run("clear items");
        PromiseOpenings("panels open that leave something behind", OpenPanels(screen, [.. panels.Except(clean)], times: 2));
        foreach (string error in Session.Log.UnexpectedErrors.Distinct())
            Console.WriteLine("Reported while the scenes moved the clock to and fro: " + error);
    }

    private static void PromiseOpenings(string what, Dictionary<string, FrameCost> openings)
    {
        Measure.Promise($"slowest frame while {openings.Count} {what}, ms", openings.Values.Max(static frame => frame.Cpu), 16);
        foreach (var (scene, frame) in openings.OrderByDescending(static entry => entry.Value.Cpu).Take(3))
            frame.Print(scene);
    }

    private static void VisitLevels(OffscreenHost screen)
    {
        foreach (
            var level in LevelDataManager
                .LevelIndexInfoDict.OrderBy(static entry => entry.Key)
                .Where(static (_, i) => i % 3 == 0)
                .Take(Levels)
                .ToArray()
        )
        {
            FullHome.Run($"level {level.Value[0]}; wait 1; close; wait 1");
            Draw(screen);
        }
        FullHome.Run("event Bees; wait 2; close; wait 2");
        Draw(screen);
        GoHome();
        FullHome.Run("wait 3; close");
        Draw(screen);
    }

    /// <returns>For each scene that opened a panel, the slowest frame of its last opening.</returns>
    private static Dictionary<string, FrameCost> OpenPanels(OffscreenHost screen, Scene[] scenes, int times)
    {
        var slowest = new Dictionary<string, FrameCost>();
        foreach (var scene in scenes)
            for (int opening = 1; opening <= times; opening++)
            {
                QuietCamp.OnArrival();
                var frame = Enumerable
                    .Range(0, FramesOfAnOpening)
                    .Select(number =>
                        FrameCost.Of(() =>
                        {
                            if (number == 0)
                                scene.Show();
                            PutOffPeriodicSaves();
                            screen.Run(1, draws: false);
                        })
                    )
                    .MaxBy(static frame => frame.Cpu);
                if (opening == times && UIManager.HasUIInStack)
                    slowest[scene.Name] = frame;
                if (opening == 1)
                    Draw(screen);
                UIManager.Instance!.CloseAllUI(progressCB: true, isUseTween: false);
                screen.Run(12, Clock.LongestFrame, draws: false);
                // Frees what the panel needed, as in the game.
                Draw(screen);
                if (!Game.InAHomeArea || Game.GameState != GameStateID.InLevel)
                    GoHome();
            }
        return slowest;
    }

    // They have a promise of their own. A scene that moves the clock, perhaps some frames later, makes them due.
    private static void PutOffPeriodicSaves()
    {
        if (Game.CurrentLevel is not { } home)
            return;
        home.autoSaveElapsed = 0;
        home.autoServerTime.ResetTo(RemoteConfig.Instance.FirestoreSaveInterval);
    }

    private static void GoHome()
    {
        FullHome.Until(static () => Game.GameState == GameStateID.InLevel, "a scene's level");
        Game.LoadLevelScene(Level.LevelHomeID);
        FullHome.Until(static () => Game.GameState == GameStateID.InLevel && Game.InAHomeArea, "the way home");
    }

    // Drawing by software is what takes long here, so only one frame of each view is drawn.
    private static void Draw(OffscreenHost screen)
    {
        screen.Run(1);
        Stage.SkipsDrawing = true;
    }

    // Read in the camp at rest, once the pictures of what was closed have been freed.
    private static double Memory(OffscreenHost screen)
    {
        for (int i = 0; i < 4; i++)
        {
            FullHome.Run("close; wait 1");
            Draw(screen);
        }
        screen.Run(FramesUntilLandIsCached);
        Stage.SkipsDrawing = true;
        return Environment.WorkingSet / 1e6;
    }
}
