namespace Zuvivi.Tutorial;

/// <summary>What a new garden comes to, one after the other. The game asks for these; which lesson brings them stands in <see cref="LessonTable"/>.</summary>
public enum Milestone
{
    Shop,
    Goals,
    Stars,

    /// <summary>All elves have gone to bed, and the levels are open.</summary>
    FirstNight,
    FirstSoulEgg,
    ItemBook,
    FirstPrize,
    TakingHome,
    BattlePass,
}

public static class Milestones
{
    /// <summary>Also for a garden that never had its lesson, or has skipped it.</summary>
    public static bool IsReached(this Milestone milestone) => !UI_TutorManager.Instance.IsPending(LessonTable.StepOf(milestone));
}
