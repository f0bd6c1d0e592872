namespace Zuvivi.Benchmarks;

/// <summary>The frames of a cloud upload in the running game, from collecting the board to storing the documents.</summary>
internal static class UploadBenchmark
{
    private const int Side = 60;
    private const int Items = 1500;

    [Benchmark("uploading")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        AppLoader.StartGame(false);
        game.FramesUntil(static () => World.Current.SceneName == Game.LoaderScene);
        Resources.Put("Wide", new TextFile("Wide", ItemBenchmarks.Map(Side)));
        Session.Of<Level.Shared>().mapDataHome = new MapData(new LoadedXmlData("Wide", isEncry: false).Data, name: "Wide");
        if (!game.FramesUntil(ServerManager.IsCanSend))
            throw new TimeoutException("Uploads were never allowed.");
        for (int i = 0; i < Items; i++)
            ItemBenchmarks.Put(i % 2 == 0 ? "Dreamflower_4" : "Mushroom_3", i % Side, i / Side);
        game.Frames(600);
        double[] slowest = [.. Enumerable.Range(0, 15).Select(_ => SlowestFrame())];
        if (Level_Home.Instance.GetLevel()?.m_drawnObjectsData?.Count is not >= Items)
            throw new InvalidDataException("The camp wasn't uploaded.");
        Measure.Print("slowest frame of the first upload of 60 x 60 cells, 1,500 items, ms", slowest[0], 33);
        Measure.Print("  and of later ones, ms", slowest.Order().ElementAt(slowest.Length / 2), 33);

        double SlowestFrame()
        {
            Game.CurrentLevel!.UpdatePointsCount(1);
            Game.CurrentLevel.AutoServer();
            return Enumerable.Range(0, 30).Max(_ => Measure.Time(() => game.Frames()));
        }
    }
}
