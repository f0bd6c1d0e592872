using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>Merges the whole board for a tester, pass after pass.</summary>
public sealed partial class MergeItemManager : SingletonClass<MergeItemManager>
{
    private const int SmallestMerge = 3;
    private const int MostNestTaps = 5;
    private const float SecondsBetweenPasses = 1.5f;
    private const float SecondsAfterLastPass = 2;

    private readonly List<Routine?> mergeRoutines = [];
    private int runs;

    /// <summary>A run is under way. It holds chain reactions back without touching the player's saved setting.</summary>
    public static bool IsRunning => Instance.runs > 0;

    public static bool pauseElfPopup => IsRunning;

    public void Merge(int mergeCount) => mergeRoutines.Add(SceneAttachment.StartRoutine(MergeRoutine(mergeCount, test: false)));

    /// <summary>Also empties nests and merges creatures.</summary>
    public void MergeTest(int mergeCount) => mergeRoutines.Add(SceneAttachment.StartRoutine(MergeRoutine(mergeCount, test: true)));

    /// <summary>One pass over all kinds of items. True when a merge began.</summary>
    public static bool MergeItem_Fast(int count) => MergeKinds(count, withCreatures: false);

    public static bool MergeForTest(int count)
    {
        if (count < SmallestMerge)
            return false;
        foreach (var nest in DrawnObject.CategoryObjects[CategoryID.Nests]?.Where(IsUsable).ToArray() ?? [])
        {
            for (int i = 0; i < MostNestTaps && nest.Exists() && nest.m_tapsLeft > 0; i++)
                nest.Tapped();
        }
        return MergeKinds(count, withCreatures: true);
    }

    private static bool IsUsable(DrawnObject item) => item is { Dead: false, InFog: false, IsIcon: false };

    private static bool MergeKinds(int count, bool withCreatures) =>
        MergeGroups(
            DrawnObject
                .DrawnObjectLists.Where(kind => kind.Key.Matchable && (withCreatures || !kind.Key.IsAMonsterDef))
                .Select(kind => kind.Value.Where(IsUsable)),
            count
        );

    private static bool MergeGroups(IEnumerable<IEnumerable<DrawnObject>> kinds, int count)
    {
        if (count < SmallestMerge)
            return false;
        bool began = false;
        // A merge of the pass before may still be under way; a new group would take its partners from it.
        foreach (
            var group in kinds
                .SelectMany(items => items.Where(static item => !item.IsTaken).Chunk(count))
                .Where(group => group.Length == count)
                .ToArray()
        )
        {
            foreach (var monster in group.OfType<Monster>())
                monster.TryEjectFromHome();
            began |= Items.Merge.TryBegin(group[0], [.. group[1..]]);
        }
        return began;
    }

    private IEnumerator MergeRoutine(int mergeCount, bool test)
    {
        runs++;
        while (test ? MergeForTest(mergeCount) : MergeItem_Fast(mergeCount))
            yield return Wait.Seconds(SecondsBetweenPasses);
        yield return Wait.Seconds(SecondsAfterLastPass);
        runs--;
        ZuviviBookPip.ForceUpdatePIPCount();
    }
}
