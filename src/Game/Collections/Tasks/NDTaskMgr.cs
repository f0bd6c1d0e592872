/*
 * Loads the book's tasks, picks one open task per group, measures its progress and pays its
 * reward. LoadTask fills the dictionary, CheckTaskData reads the claims into it, and
 * CheckOpenTasks derives the open tasks from those claims. The two progress methods write counts
 * into open tasks only, so they need that choice made first. A claim stores its flag, chooses the
 * open tasks anew and then has DiscoveryManager check them.
 */
using System.Globalization;

namespace Zuvivi.Collections;

/// <summary>The tasks of the collection book. Each group has one open task; only the claims are stored.</summary>
public static class NDTaskMgr
{
    /// <summary>
    /// Matches neither case in IsOfKind and so falls to its default, which accepts every task.
    /// </summary>
    public const int AnyKind = -1;
    public const int ScoreKind = 0;
    public const int CollectKind = 1;

    private const string Table = "DiscoveryTask_Goals_v2";

    public static OrderedDictionary<int, NDTaskData> allTaskDictionary => Session.Of<State>().All;

    /// <summary>By group.</summary>
    private static OrderedDictionary<int, NDTaskData> openTasks => Session.Of<State>().Open;

    public static void LoadTask()
    {
        allTaskDictionary.Clear();
        // Of two rows with one id the later replaces the earlier.
        foreach (var task in new ExcelTextDatabase(Table).Rows.Select(static row => new NDTaskData(row)))
            allTaskDictionary[task.TaskId] = task;
        CheckTaskData();
    }

    /// <summary>Reads the stored claims.</summary>
    public static void CheckTaskData()
    {
        // Only a stored 1 counts as claimed. Progress starts at 0 and stays there until a progress
        // method measures it.
        foreach (var task in allTaskDictionary.Values)
            (task.IsGet, task.TimesDoneSoFar) = (MyEasySave.Load(KeyOf(task.TaskId), 0) == 1, 0);
        CheckOpenTasks();
    }

    /// <summary>A group's open task is its first unclaimed one, or its last when all are claimed.</summary>
    public static void CheckOpenTasks()
    {
        openTasks.Clear();
        // With tasks 1, 2 and 3 of a group and only 1 claimed, 2 replaces 1, and 3 can't replace
        // the unclaimed 2. This relies on ascending ids within a group, as a lower id never
        // replaces the task chosen so far.
        foreach (var task in allTaskDictionary.Values)
            if (!openTasks.TryGetValue(task.GroupId, out var open) || open.IsGet && open.TaskId < task.TaskId)
                openTasks[task.GroupId] = task;
    }

    /// <summary>Those ready to claim, then those in progress, then the claimed ones.</summary>
    public static List<NDTaskData> GetOpenTasks() =>
        [
            .. openTasks.Values.OrderBy(static task =>
                task.IsGet ? 2
                : task.Completed ? 0
                : 1
            ),
        ];

    public static bool CanShowPip(int kind) => openTasks.Values.Any(task => task.CanClaim && IsOfKind(task, kind));

    public static bool IsOfKind(NDTaskData task, int kind) =>
        kind switch
        {
            ScoreKind => task.GoalType == GameActionTypeID.Score,
            CollectKind => task.GoalType == GameActionTypeID.Have,
            _ => true,
        };

    public static void CheckScoreTaskProgress(Dictionary<string, ChainScore> scores)
    {
        // A task without a chain type gets the sum over all chains. One whose chain has no score
        // keeps its earlier count.
        foreach (var task in openTasks.Values.Where(static task => IsOfKind(task, ScoreKind)))
        {
            if (task.TargetTypeChain.Length == 0)
                task.SatisfyCount(scores.Values.Sum(static score => score.Collected));
            else if (scores.TryGetValue(task.TargetTypeChain, out var score))
                task.SatisfyCount(score.Collected);
        }
    }

    public static void CheckElfCollectTaskProgress(Dictionary<string, Dictionary<int, int>> levelCounts)
    {
        // Unlike with points, a missing chain or level sets the count to 0.
        foreach (var task in openTasks.Values.Where(static task => IsOfKind(task, CollectKind)))
            task.SatisfyCount(levelCounts.GetValueOrDefault(task.TargetTypeChain)?.GetValueOrDefault(task.TargetLevel) ?? 0);
    }

    /// <summary>Pays a task that is complete and unclaimed, and opens the next of its group.</summary>
    public static void ReceiveTaskReward(int taskId)
    {
        // CanClaim is checked here and not only by the button, so a second call for the same task
        // pays nothing.
        if (allTaskDictionary.TryGetValue(taskId, out var task) && task.CanClaim)
        {
            using var save = QVSaveLoad.Together();
            task.IsGet = true;
            GameRewardHelper.GrantHere(task.GetRewards(), GameRewardHelper.Tip_Task);
            MyEasySave.Save(KeyOf(taskId), 1);
            QVAnalyticsHelper.NewDiscoveryTask($"{taskId}", $"{task.GroupId}");
        }
        // Runs even when nothing was paid. The next task has to be open before the check, because
        // progress is written to open tasks only.
        CheckOpenTasks();
        DiscoveryManager.CheckTask();
    }

    /// <summary>The claims for the cloud copy: "101,1;102,1;".</summary>
    public static string GetSaveData() =>
        string.Concat(from id in allTaskDictionary.Keys let value = MyEasySave.Load(KeyOf(id), 0) where value != 0 select $"{id},{value};");

    /// <summary>Replaces all claims by those of a cloud copy.</summary>
    public static void ParseSaveData(string? text)
    {
        // Clears first, so that a claim absent from the copy doesn't survive. The keys come from
        // the loaded tasks, so LoadTask must have run.
        DeleteSaveData();
        string[] pieces = (text ?? "").Split(';', ',');
        // "101,1;102,1;" splits into 101, 1, 102, 1 and an empty piece; the last has no partner
        // and is skipped.
        for (int i = 0; i + 1 < pieces.Length; i += 2)
            MyEasySave.Save(KeyOf(Number(pieces[i])), Number(pieces[i + 1]));
        CheckTaskData();

        static int Number(string piece) => int.TryParse(piece, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    public static void DeleteSaveData()
    {
        foreach (int id in allTaskDictionary.Keys)
            MyEasySave.TryDeleteKey(KeyOf(id));
        // Claimed tasks that aren't open keep their flag in memory until CheckTaskData reads the
        // store again, as ParseSaveData does at its end.
        foreach (var task in openTasks.Values)
            (task.IsGet, task.TimesDoneSoFar) = (false, 0);
    }

    /// <summary>
    /// Part of the stored data: with another prefix, earlier claims would no longer be found.
    /// </summary>
    private static string KeyOf(int taskId) => $"PP_NDT_{taskId}";

    private sealed class State
    {
        public readonly OrderedDictionary<int, NDTaskData> All = [];
        public readonly OrderedDictionary<int, NDTaskData> Open = [];
    }
}
