namespace Zuvivi.Persistence;

// May the game be saved now?
public static partial class QVSaveLoad
{
    private static SortedSet<SavingHold> Holds => Session.Of<HoldState>().Holds;

    /// <summary>Why the game isn't saved now, or none. A disk that can't be written to is another matter: <see cref="TryWriteAll"/>.</summary>
    public static SavingHold Hold => Holds.Max;

    /// <summary>What is in memory isn't the player's garden any more, and must not be written over it.</summary>
    private static bool IsOutdated => IsHeld(SavingHold.Reloading) || IsHeld(SavingHold.Erased);

    // Not even a single record.
    private static bool IsNothingSaved => Hold >= SavingHold.Unreadable;

    public static bool IsHeld(SavingHold reason) => Holds.Contains(reason);

    internal static void SetHold(SavingHold reason, bool isHeld)
    {
        if (isHeld)
            Holds.Add(reason);
        else
            Holds.Remove(reason);
    }

    private sealed class HoldState
    {
        public readonly SortedSet<SavingHold> Holds = [SavingHold.None, SavingHold.Starting];
    }
}
