namespace Zuvivi.Tests.Playing;

// Events: finds are merged up to the last key and scored at the top, or when the board runs full.
internal sealed partial class SensiblePlayer
{
    private const int FindWorthScoring = 4;

    /// <summary>Plays the current event's level, and notes each step of its ladder, each area and each goal.</summary>
    /// <returns>The longest time without a move.</returns>
    public float PlayEvent(float seconds)
    {
        string name = KXEventManager.GetCurrentEventNameInLevel();
        var level = Game.CurrentLevel!.Data!;
        float lastMove = Seconds, longestWait = 0;
        (int Step, int Fog, int Goals) noted = default;
        for (float end = Seconds + seconds; Seconds < end; Wait(LevelThinkingSeconds))
        {
            if (ClosePanel() || TakeStar() || MoveInEvent())
                (longestWait, lastMove) = (Math.Max(longestWait, Seconds - lastMove), Seconds);
            var now = (Step: KXEventManager.GetProgressMaxLevel(name), Fog: Board.AllCells.Count(static cell => cell.Fogged), Goals: level.GoalsCompleteInAllChains);
            if (now == noted)
                continue;
            noted = now;
            Note($"step {now.Step} ({EventRecorder.GetScore(name)}), goals {now.Goals}, fogged {now.Fog}, dead {Board.DeadCells.Count}, free {Room}, {Monster.ActiveMonsters.Count} elves awake");
        }
        return longestWait;
    }

    private static bool IsFind(DrawnObject item) => item.Definition?.TapBehavior?.CustomTapName == nameof(Component_OnTapBehavior.CustomCall_EventCurrencyTapped);

    private static bool IsGiver(DrawnObject item) => item.GetTemplateName.Contains("_Giver_", StringComparison.Ordinal);

    private bool MoveInEvent()
    {
        int lastKey = Board.AllCells.Where(static cell => cell.IsLockedKeyhole).Select(static cell => cell.KeyObjectDefinition!.ItemLevel).DefaultIfEmpty().Max();
        var kinds = Kinds().ToList();
        // Three givers make one that keeps a single elf busy, so they are merged only while there are spare ones.
        bool hasSpareGivers = kinds.Where(static items => IsGiver(items[0]) && items[0].Definition!.ItemLevel > 1).Sum(static items => items.Count) - 2 >= Monster.ActiveMonsters.Count;
        kinds.RemoveAll(items => IsGiver(items[0]) && items[0].Definition!.ItemLevel > 1 && !hasSpareGivers);
        return UseKey() || OpenFog() || ChaseGrumbler()
            || kinds.Exists(items => items.Count >= 5 && LayCross(items))
            || kinds.Exists(WakeByMerging)
            || kinds.Exists(items => items.Count >= 3 && (!IsFind(items[0]) || Room <= RoomToWork || items[0].Definition!.ItemLevel == lastKey - 1 || items.Count >= 5) && BringTogether(items))
            || Tap(item => IsFind(item) && item.Definition!.ItemLevel > (lastKey > 0 ? lastKey : FindWorthScoring))
            || Tap(item => IsFind(item) && Room <= 2)
            || Tap(static item => !IsFind(item) && item.m_metaCell is not null && IsWorthTapping(item))
            || NeedsStrongerElves(false) && !Board.HasDeadCells && lastKey == 0 && MergeBusyElves()
            || SendElf()
            || SendElfTo(static item => IsGiver(item) && item.Harvest_IsAvailable(AutonomyLevelID.UserDirected));
    }

    private static bool Tap(Predicate<DrawnObject> isWanted)
    {
        if (DrawnObject.GetAllDrawnObjects().Find(item => item is { Idle: true, Dead: false, InFog: false, IsIcon: false, InTappableState: true } && isWanted(item)) is not { } found)
            return false;
        found.Select();
        found.Tapped();
        found.Deselect();
        return true;
    }
}
