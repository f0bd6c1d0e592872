namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class MergeItemManager
{
    public void KillMergeRoutine()
    {
        mergeRoutines.ForEach(SceneAttachment.StopRoutine);
        mergeRoutines.Clear();
        runs = 0;
    }

    /// <summary>One pass in the order of the board's cells.</summary>
    public static bool MergeItem(int mergeCount) =>
        MergeGroups(
            DebugManager
                .Occupants.Where(item => item is { m_metaCell.Alive: true, Definition.Matchable: true })
                .OrderBy(item => item.m_metaCell!.Anchor!.m_xIndex)
                .ThenBy(item => item.m_metaCell!.Anchor!.m_yIndex)
                .GroupBy(item => item.Definition),
            mergeCount
        );
}
