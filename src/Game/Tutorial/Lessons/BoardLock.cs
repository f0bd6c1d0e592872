namespace Zuvivi.Tutorial;

/// <summary>Keeps the first land as the scripted lessons need it: between them the board refuses moves.</summary>
public sealed class BoardLock : SingletonClass<BoardLock>
{
    private const int LongestSeconds = 5;

    private int seconds;
    private bool isFreed;

    public bool IsLocked => Held != BoardHold.None;

    /// <summary>Before the first merges the board refuses presses, too.</summary>
    public bool IsClosed => Held == BoardHold.Presses;

    // Only the camp has these lessons.
    private BoardHold Held =>
        isFreed || !Game.InAHomeArea
            ? BoardHold.None
            : Array
                .Find(LessonTable.Holding, static lesson => lesson.IsPending && (lesson.Holds == BoardHold.Presses || lesson.IsOpen))
                ?.Holds
                ?? BoardHold.None;

    /// <summary>The player has something else to do on the board.</summary>
    public void Free() => isFreed = true;

    /// <summary>Once a second in a quiet moment: should the next scripted lesson not come, the board must not stay locked.</summary>
    internal void CheckTime()
    {
        seconds = IsLocked && !UI_TutorManager.IsFogLifting ? seconds + 1 : 0;
        isFreed |= seconds > LongestSeconds;
    }
}
