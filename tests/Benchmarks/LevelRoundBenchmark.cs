namespace Zuvivi.Benchmarks;

/// <summary>Goes from the camp into a level, wins it and comes home, many times over: the changes must be quick and leave nothing behind.</summary>
internal static class LevelRoundBenchmark
{
    private const int Rounds = 50;
    private const int WarmRounds = 5;

    [Benchmark("level-rounds")]
    public static void Run()
    {
        using var host = new HeadlessHost(1, new ManualClock());
        AppLoader.StartGame();
        Until(static () => Game.GameState == GameStateID.InLevel);
        // Reset in every round, its wins never reach a progress reward, so the camp stays the same.
        var level = LevelDataManager.LevelData["Level_2_2"]!;
        List<double> there = [];
        List<double> back = [];
        (int Objects, long Bytes) warm = default;
        (int Objects, long Bytes) last = default;
        for (int round = 0; round < WarmRounds + Rounds; round++)
        {
            level.TimesWonSinceLastReward = -1;
            there.Add(
                Measure.Time(() =>
                {
                    Game.LoadLevelScene(level.LevelID);
                    Until(static () => Game.GameState == GameStateID.InLevel && Game.InAwayLevel);
                })
            );
            host.Frames(60);
            UIManager.Instance!.CloseAllUI(false, false);
            Game.LevelCompleted();
            Until(static () => Game.CurrentLevel!.PointsTallyState == PointsTallyStateID.WaitForContinueTap);
            back.Add(
                Measure.Time(() =>
                {
                    Game.CurrentLevel!.BringHomeMenuDone();
                    Until(static () => Game.GameState == GameStateID.InLevel && Game.InAHomeArea);
                })
            );
            Until(static () => UIManager.GetCurrentActiveUI() is UIPanel_ChooseLevel && !UIManager.IsBusy);
            ((UIPanel_ChooseLevel)UIManager.GetCurrentActiveUI()!).ClosePanel();
            host.Frames(240);
            last = (World.Current.ObjectCount, GC.GetTotalMemory(forceFullCollection: true));
            if (round == WarmRounds - 1)
                warm = last;
        }
        Measure.Print("from the camp into a level, ms", there.Order().ElementAt(there.Count / 2), 500);
        Measure.Print("from a won level into the camp, ms", back.Order().ElementAt(back.Count / 2), 500);
        Measure.Print($"objects gained in {Rounds} rounds", last.Objects - warm.Objects, 20);
        Measure.Print($"memory gained in {Rounds} rounds, MB", (last.Bytes - warm.Bytes) / 1e6, 2);

        void Until(Func<bool> condition)
        {
            if (!host.FramesUntil(condition))
                throw new InvalidOperationException("A round got stuck.");
        }
    }
}
