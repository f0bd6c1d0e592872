namespace Zuvivi.Items;

// Other names for what MatchGroup and Merge hold and do, for code that knows only the item.
public partial class DrawnObject
{
    public List<DrawnObject>? m_matchPartners { get => MatchPartners; set => MatchPartners = value; }

    public DrawnObject? m_matchTarget => Merge?.Leader;

    public bool IsMatchLeader => m_matchTarget == this;

    public bool m_readyToBeDestroyedOnMatchComplete => Merge?.HasArrived(this) == true;

    public int m_extraMatchTriples => Merge?.Tally.Further ?? 0;

    public int m_bonusMatchOutputsFrom5Matches => Merge?.Tally.Bonuses ?? 0;

    public int m_matchInputOverflowPast3 => Merge is { } merge ? merge.Tally.Inputs - MergeTally.GroupOfThree : 0;

    public int m_matchObjectRemainders => Merge?.Tally.Left ?? 0;

    public int NumItemsUsedInMatch => Merge?.Tally.Used ?? 0;

    public int m_zuviviPowerCreatedInMatch => Merge?.PowerCreated ?? 0;

    public void CheckForMatchPartners_CellBased() => MatchGroup.FindOnGrid();

    public void CheckForMatchPartners_OffGridSubroutine() => MatchGroup.FindAroundCell();

    public bool CheckPartnersOnlyOneSoulEgg(List<DrawnObject> partners, bool showTip) => MatchGroup.CheckWildcards(partners, showTip);

    public void AddVisualsToPotentialMatchPartners() => MatchGroup.ShowWhatWouldMerge();

    public void SetToMatchingState(DrawnObject leader) => Join(leader.Merge!);

    public static MergeTally TryActivateMatch_TallyMergeOutputs_NormalLevel(int numberOfInputs) => MergeTally.Of(numberOfInputs);

    public void Update_Matching() => Merge?.Step(this);

    public void Update_Matching_MatchSlaveUpdate() => Merge?.Step(this);

    public void Update_Matching_CheckForFinaleReadiness() => Merge?.Step(this);

    public DrawnObject? Update_Matching_HandleChanceDrops(List<string> names, Vector3 place) => Merge?.Drop(names, place);

    public void Update_Matching_HandleExcessInputs(DrawnObject firstOutput, MatchObjectDefinition input) => Merge?.DropRest(firstOutput, input);

    public void HandletZuviviPowerDeltaForCurrentMatch(DrawnObject firstOutput) => Merge?.ShowPowerGained(firstOutput);

    public static void MatchCreated_UpdateDup(DrawnObject created)
    {
    }

    public static void MatchCreated_HandleSpecialCelebrations(DrawnObject output) => MergeCelebration.TryBegin(output);

    public static void MatchCreated_CelebrateSpecialObject(DrawnObject item, MatchObjectDefinition? definition, string textTerm, float zoom, bool withLabel) =>
        MergeCelebration.Begin(item, definition, textTerm, zoom, withLabel);

    /// <summary>With this item selected, the player taps another one: they merge or swap places.</summary>
    public bool TrySwapObjectWith_OrMatchOverlap(DrawnObject? other)
    {
        if (!other.Exists())
            return false;
        if (other == this)
        {
            GuiManager.ErrorMessage("Trying to Swap An Object with Itself in TrySwapObjectWith_OrMatchOverlap(): " + this);
            return false;
        }
        if (m_metaCell is null || other.m_metaCell is not { } its || !RequiresCellPlacement || !other.RequiresCellPlacement
            || !IsInADraggableState() || !other.IsInADraggableState())
            return false;
        if (Definition != other.Definition || !its.CanBeOverlapOccupiedBy(this) || !CheckForEnoughMatchPartnersWithRespectToCell(its))
            return SwapMetaCellsWith(other);
        UpdateDragOrClickTargetCell(its, showGreenArrow: true);
        return true;
    }

    public bool SwapMetaCellsWith(DrawnObject other)
    {
        if (other == this)
        {
            GuiManager.ErrorMessage("Trying to run SwapMetaCellsWith() on the same object as itself: " + this);
            return false;
        }
        if (m_metaCell is not { } own || other.m_metaCell is not { } its)
            return false;
        VacateMetaCell();
        other.VacateMetaCell();
        if (FindEmptyBlockNear(its, allowOverlapOfCenter: true, 0) is not { } place)
        {
            OccupyMetaCell(own);
            other.OccupyMetaCell(its);
            return false;
        }
        UpdateDragOrClickTargetCell(place, showGreenArrow: true, occupyAtOnce: true);
        if (other.FindEmptyBlockNear(own, allowOverlapOfCenter: true, -1) is { } free)
            other.UpdateDragOrClickTargetCell(free, showGreenArrow: false, occupyAtOnce: true);
        else
            other.GoIntoLootOrb();
        return true;
    }
}
