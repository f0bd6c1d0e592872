using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Zuvivi.Tests.Persistence;

/// <summary>
/// A program that saves without end until it is killed in the middle of a save. It is this test program, started with the
/// folder and the moment of its death in environment variables.
/// </summary>
internal static class SaveLoop
{
    private const string Folder = "ZUVIVI_SAVE_LOOP";
    private const string Moment = "ZUVIVI_SAVE_LOOP_MOMENT";
    private const string Restores = "ZUVIVI_SAVE_LOOP_RESTORES";
    private const int Warm = 6;

    public static readonly string[] Files = ["Level_Home", "_homeStats", "_BringHome"];

    /// <summary>Runs the program until its death. The moment is a part of the time that a save takes.</summary>
    /// <param name="restores">It has no database, and replaces all its save files each time.</param>
    /// <returns>The last save that it knew to be done.</returns>
    public static int RunUntilDeath(string folder, double moment, bool restores = false)
    {
        string name = typeof(SaveLoop).Assembly.GetName().Name!;
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, name + (OperatingSystem.IsWindows() ? ".exe" : "")))
        {
            RedirectStandardOutput = true,
            Environment =
            {
                [Folder] = folder,
                [Moment] = moment.ToString(CultureInfo.InvariantCulture),
                [Restores] = restores.ToString(),
            },
        };
        using var process = Process.Start(start)!;
        string done = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault() ?? "";
        process.WaitForExit();
        return int.Parse(done, CultureInfo.InvariantCulture);
    }

    /// <summary>The number of the save that the files hold; all must hold the same.</summary>
    public static int NumberOf(QVSyncManager manager) => Files.Select(file => manager.GetGameSyncFile(file).GetInt(0)).Distinct().Single();

    /// <summary>The same for save files, which hold other records.</summary>
    public static int NumberOfFiles() =>
        (
            (int[])
                [
                    QVSaveLoad.LoadLevelData(Files[0])?.m_currentPoints ?? 0,
                    QVSaveLoad.LoadHomeStats("")?.m_zuviviPower ?? 0,
                    (int)(QVSaveLoad.LoadPlayerData()?.m_guidCounter ?? 0),
                ]
        )
            .Distinct()
            .Single();

    [ModuleInitializer]
    internal static void Enter()
    {
        if (Environment.GetEnvironmentVariable(Folder) is not { } folder)
            return;
        double moment = double.Parse(Environment.GetEnvironmentVariable(Moment)!, CultureInfo.InvariantCulture);
        using var scope = new Session().Enter();
        DataFolder.Use(folder);
        bool restores = Environment.GetEnvironmentVariable(Restores) == bool.TrueString;
        int number = restores ? NumberOfFiles() : NumberOf(SaveHost.Open());
        long longest = 0;
        for (int i = 0; ; i++)
        {
            number++;
            long begin = Stopwatch.GetTimestamp();
            if (i == Warm)
            {
                long death = begin + (long)(longest * moment);
                new Thread(() =>
                {
                    while (Stopwatch.GetTimestamp() < death) { }
                    Process.GetCurrentProcess().Kill();
                }).Start();
            }
            if (restores)
                Restore(number);
            else
                Save(number);
            longest = Stopwatch.GetTimestamp() - begin;
            Console.WriteLine(number);
        }
    }

    private static void Save(int number) =>
        QVSaveLoad.Save(
            new()
            {
                [Files[0]] = Camp(number),
                [Files[1]] = new SaveData_HomeStats { m_zuviviPower = number },
                [Files[2]] = new Numbered(number),
            }
        );

    private static void Restore(int number) =>
        QVSaveLoad.TryReplaceAll(
            new()
            {
                [Files[0]] = Camp(number),
                [Files[1]] = new SaveData_HomeStats { m_zuviviPower = number },
                [QVSaveLoad.PLAYER] = new SaveData_PlayerData { m_guidCounter = (ulong)number },
            }
        );

    private static SaveData_Level Camp(int number)
    {
        var camp = Samples.Camp(60, 12);
        camp.m_currentPoints = number;
        return camp;
    }

    private sealed class Numbered(int number) : ISyncObject, IBinarySerialization
    {
        public QVSyncObject Export()
        {
            var sync = new QVSyncObject();
            sync.SetValue(0, number);
            return sync;
        }

        public void Import(QVSyncObject syncData) => throw new NotSupportedException();

        public void Write(QVBinaryWriter writer) => throw new NotSupportedException();

        public void Read(QVBinaryReader reader) => throw new NotSupportedException();
    }
}
