using System.Threading;

namespace Zuvivi.Benchmarks;

/// <summary>Saving a full camp, from its records to the disk.</summary>
internal static class SavingBenchmark
{
    private const int FlushMilliseconds = 100;
    private const int Saves = 100;

    private sealed class Host : Component;

    [Benchmark("saving")]
    public static int Run(string[] args)
    {
        MeasureCamp();
        return MeasureFrame() ? 0 : 1;
    }

    private static void MeasureCamp()
    {
        using var game = new HeadlessHost();
        QVSyncManager.SetEnabled(true);
        QVSyncManager.CreateInstance(new QVSyncManagerSQLite(), new SceneObject("Game").Add<Host>());
        var camp = Camp(1500, 60);
        for (int i = 0; i < 20; i++)
            QVSaveLoad.Save(camp, Level.LevelHomeID);
        Measure.Run(
            "save a camp of 60 x 60 cells with 1,500 items",
            () => QVSaveLoad.Save(camp, Level.LevelHomeID),
            33,
            () => game.Frames(3),
            41
        );
    }

    // What the frame of an autosave pays in the full home, on a disk that takes long to flush.
    private static bool MeasureFrame()
    {
        string folder = Directory.CreateTempSubdirectory("zuvivi").FullName;
        FullHome.Save(folder);
        using var host = new HeadlessHost(1, new ManualClock(FullHome.NextVisit), folder);
        FullHome.Enter();
        host.Frames(300);
        var store = (QVSyncManagerSQLite)QVSyncManager.Instance!;
        store.Writing = static () => Thread.Sleep(FlushMilliseconds);
        var costs = new List<FrameCost>();
        for (int i = 0; i < Saves; i++)
        {
            host.Frames(20);
            costs.Add(FrameCost.Of(static () => QVSaveLoad.AutoSaveLevel(isAwaited: false)));
            Thread.Sleep(20);
        }
        Measure.Print(
            $"a save by the clock, on a disk that takes {FlushMilliseconds} ms to flush, ms",
            Measure.MedianOf(costs.Select(static cost => cost.Wall))
        );
        return Measure.Promise(
                "a save's share of its frame in the full home, ms of the processor",
                Measure.MedianOf(costs.Select(static cost => cost.Cpu)),
                4
            ) & store.TryWriteAll();
    }

    private static SaveData_Level Camp(int items, int side) =>
        new()
        {
            m_boardData = new SaveData_Board
            {
                m_cellsData =
                [
                    .. Enumerable.Range(0, side * side).Select(i => new SaveData_Cell { m_xIndex = i / side, m_yIndex = i % side }),
                ],
                m_fogMapData = new SaveData_FogMap { m_fogGroupIDMap = [.. Enumerable.Range(0, side).Select(_ => new FogGroupID[side])] },
            },
            m_drawnObjectsData =
            [
                .. Enumerable
                    .Range(0, items)
                    .Select(i => new SaveData_DrawnObject
                    {
                        m_guid = (ulong)i + 1,
                        m_templateName = "Dreamflower_" + i % 10,
                        m_exists_position = true,
                        m_position = new Vector3(i % side * 1.202107f, i / side * 0.60745f, i / side * 0.60745f),
                        m_hp = 100,
                        m_widthInTiles = 1,
                        m_heightInTiles = 1,
                        m_requiresCellPlacement = true,
                        m_isOriginalObjectInitialized = true,
                    }),
            ],
            m_goals = [],
            m_playTimeData = SaveData_Timer.Default,
            m_cameraData = new SaveData_Camera(),
        };
}
