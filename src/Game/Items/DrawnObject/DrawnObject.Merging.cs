using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// An item's part in merges: MatchGroup finds and reserves its equals, Merge makes something new of them, and ChainLink lets that go on.
public partial class DrawnObject
{
    public List<DrawnObject>? MatchPartners
    {
        get => group?.Partners;
        set => MatchGroup.Partners = value;
    }

    public void CheckForMatchPartners() => MatchGroup.Find();

    public void CheckForMatchPartners_OffGrid() => MatchGroup.FindOffGrid();

    public bool CheckForEnoughMatchPartnersWithRespectToCell(MetaCell block) => MatchGroup.FindAt(block);

    public bool EnoughMatchPartners() => group?.IsLargeEnough() == true;

    public void ClearMatchPartners() => group?.Release();

    /// <summary>Finds a group around a block without reserving anything.</summary>
    public void CheckForMatchPartnersInCell(MetaCell block, List<DrawnObject> partners)
    {
        List<DrawnObject>? found = partners;
        block.FindAvailableMatchesFor_Recursive_NoReservation(Definition!, ref found, this, []);
    }

    /// <summary>Merges with the group that was found. The caller has checked that it is large enough.</summary>
    public bool TryActivateMatch()
    {
        if (MatchPartners is not { } partners)
            return false;
        if (!Merge.TryBegin(this, partners))
        {
            ClearMatchPartners();
            return false;
        }
        MatchPartners = null;
        return true;
    }

    internal void Join(Merge merge)
    {
        SetMatchState(Matching);
        Merge = merge;
        if (Definition is { IsEgg: true })
            ObjectAnim.PlayAboutToHatch(this);
        My.OnMergeStart?.Invoke(this);
    }

    /// <summary>Whether an item of another kind can join the group.</summary>
    public bool IsValidInputCategoryMatch(DrawnObject other)
    {
        if (!other.Verify())
            return false;
        return Definition is { IsWildcard: false, MatchRecipe: { HasInputCategory: true } recipe }
            && !leafConstructible.Exists()
            && other.Definition?.HasCategory(recipe.m_inputCategory) == true;
    }

    /// <summary>Reserves it for the group of another item.</summary>
    public virtual bool TryClaimForMatch(DrawnObject? claimer)
    {
        if (leafConstructible.Exists() || claimer == this)
            return false;
        // A dragged item follows the pointer: a merge that included it would wait forever.
        if (_matchState == SwoopingToCell && !m_selected && SwoopToCell_IsCloseEnoughToForceComplete())
            return true;
        if (
            _matchState is not (MatchStateID.Idle or ReservedForMatchRecheck)
            || this is Monster monster && !Monster.ActiveMonsters.Contains(monster)
            || Price.IsUnlocked
        )
            return false;
        SetMatchState(ReservedForMatch);
        return true;
    }

    public void ReleaseMatchReservation()
    {
        marks?.HideFrame();
        ObjectAnim.StopPotentialMatch(this);
        if (_matchState is ReservedForMatch or ReservedForMatchRecheck)
            SetMatchState(MatchStateID.Idle);
    }

    /// <summary>Shows that it would merge with the leader.</summary>
    public void AddVisualsAsAMatchPartner(DrawnObject leader, MetaCell? leadersTargetBlock)
    {
        Marks.ShowFrame();
        ObjectAnim.PlayPotentialMatch(leader, this, leadersTargetBlock);
    }

    public bool TryFindAndTriggerAnyMerges()
    {
        if (Definition is { RequiresCellPlacement: true })
            CheckForMatchPartners();
        else
            CheckForMatchPartners_OffGrid();
        return TryActivateMatch();
    }
}
