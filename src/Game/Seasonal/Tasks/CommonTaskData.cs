using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>A task of an activity: which actions it counts, how far it is, and what it pays.</summary>
public sealed class CommonTaskData
{
    public string TaskId = "";

    /// <summary>The activity's day from which it is listed; the first is 1.</summary>
    public int Day;
    public GameActionTypeID TaskType;
    public CategoryID TargetCategory;
    public TaskScene TargetScene;
    public TaskActivity TargetActivity;

    /// <summary>The item to match when there is no category.</summary>
    public string TargetTemplate = "";
    public int TimesToComplete;

    /// <summary>The term of its description.</summary>
    public string Desc = "";
    public int RewardScore;
    public List<GiftReward> RewardList = [];

    /// <summary>It counts before its day has come.</summary>
    public bool IsAccumulate;
    public int TimesDoneSoFar;

    /// <summary>It has been claimed.</summary>
    public bool IsCompleted;

    public bool CanComplete => TimesDoneSoFar >= TimesToComplete;

    public void LoadRowData(ExcelRow row)
    {
        TaskId = row["Task Id"];
        Day = row["Days"];
        TaskType = Named<GameActionTypeID>(row, "Objective Type");
        TargetScene = Named<TaskScene>(row, "Scene");
        TargetActivity = Named<TaskActivity>(row, "Activity");
        TargetCategory = Named<CategoryID>(row, "Object Target Category");
        TargetTemplate = row.HasColumnAndHasValue("Target Item") ? row["Target Item"].cellData : "";
        TimesToComplete = row["TimesToComplete"];
        Desc = row["Key - Desc"];
        RewardScore = row["Score"];
        RewardList = GameUtil.GetGiftRewards(row["Reward"]);
        IsAccumulate = !row.HasColumnAndHasValue("isNew");
    }

    public string GetSaveData() =>
        TaskId.Length == 0 ? "" : FormattableString.Invariant($"{TaskId};{TimesDoneSoFar},{(IsCompleted ? 'y' : 'n')};");

    /// <param name="text">What follows the task's id in its save text, as "3,y".</param>
    public void ParseSaveData(string text)
    {
        if (text.Split(',') is not [var done, var claimed, ..])
            return;
        TimesDoneSoFar = int.TryParse(done, CultureInfo.InvariantCulture, out int count) ? count : 0;
        IsCompleted = claimed == "y";
    }

    public bool IsSceneValid() =>
        TargetScene switch
        {
            TaskScene.Home => Game.InAHomeArea,
            TaskScene.Event => Game.InAnEventArea,
            _ => true,
        };

    public bool IsMatch() => IsSceneValid() && IsUnComplete();

    public bool IsMatch(TaskActivity activity) => IsMatch() && activity == TargetActivity;

    public bool IsMatch(MatchObjectDefinition definition) =>
        IsMatch()
        && TargetCategory switch
        {
            CategoryID.ANY => true,
            CategoryID.NONE => TargetTemplate.Length > 0 && definition.TemplateName == TargetTemplate,
            _ => definition.HasCategory(TargetCategory),
        };

    public void SatisfyOnce() => TimesDoneSoFar = Math.Min(TimesDoneSoFar + 1, TimesToComplete);

    /// <summary>Progress never falls, and never passes the target.</summary>
    public void SatisfyCount(int count, bool isTotal) =>
        TimesDoneSoFar = CanComplete
            ? TimesToComplete
            : (int)Math.Clamp(isTotal ? count : (long)TimesDoneSoFar + count, TimesDoneSoFar, TimesToComplete);

    public bool IsUnComplete() => !IsCompleted && !CanComplete;

    /// <summary>Claimable tasks sort first, claimed ones last.</summary>
    public int SortPriority() =>
        IsCompleted ? 1
        : CanComplete ? -1
        : 0;

    private static T Named<T>(ExcelRow row, string column)
        where T : struct, Enum =>
        row.HasColumnAndHasValue(column) && Enum.TryParse(row[column].cellData, out T value) && Enum.IsDefined(value) ? value : default;
}
