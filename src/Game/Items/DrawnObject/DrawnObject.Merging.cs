using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// An item's part in merges: MatchGroup finds and reserves its equals, and Merge makes something new of them. What a merge has made checks once
// whether it can merge again.
public partial class DrawnObject
{
    private bool m_checkedForChainReactions;

    /// <summary>A merge made it.</summary>
    public bool CreatedByMatch { get; private set; }

    /// <summary>It is what the merge made first.</summary>
    public bool WasTheMasterMatchOutput { get; private set; }

    /// <summary>It may begin a merge by itself: the first output, and the bonus for five.</summary>
    public bool MasterCreatedByMatch { get; private set; }

    /// <summary>A merge had no use for it, and gave it back.</summary>
    public bool IsLeftoverFromMatch { get; private set; }

    /// <summary>The number of the item that began its chain reaction, or 0.</summary>
    public ulong MatchChainOriginatorGuid { get; private set; }

    /// <summary>How many merges of the chain led to it.</summary>
    public int ChainReactionDepth { get; private set; }

    /// <summary>By which the chain reaction is known that it is in or begins.</summary>
    internal ulong ChainKey => MatchChainOriginatorGuid != 0 ? MatchChainOriginatorGuid : m_guid;

    public List<DrawnObject>? MatchPartners { get => group?.Partners; set => MatchGroup.Partners = value; }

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
        return Definition is { IsWildcard: false, MatchRecipe: { HasInputCategory: true } recipe } && !leafConstructible.Exists()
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
        if (_matchState is not (MatchStateID.Idle or ReservedForMatchRecheck) || this is Monster monster && !Monster.ActiveMonsters.Contains(monster) || WasUnlockedWithGems)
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

    internal void BecomeOutputOf(DrawnObject leader, bool isFirst)
    {
        CreatedByMatch = true;
        WasTheMasterMatchOutput = MasterCreatedByMatch = isFirst;
        (MatchChainOriginatorGuid, ChainReactionDepth) = (leader.ChainKey, leader.ChainReactionDepth + 1);
    }

    internal void BecomeBonus() => MasterCreatedByMatch = true;

    internal void BecomeLeftoverOf(DrawnObject leader)
    {
        IsLeftoverFromMatch = true;
        MatchChainOriginatorGuid = leader.ChainKey;
    }

    internal void LeaveChain() => MatchChainOriginatorGuid = 0;

    public void TryChainReactionMatch()
    {
        if (leafConstructible.Exists() || m_checkedForChainReactions)
            return;
        m_checkedForChainReactions = true;
        if (MatchChainOriginatorGuid == 0)
            return;
        if (Definition is { Matchable: true })
        {
            if (_matchState == MatchStateID.Idle && (MasterCreatedByMatch && MatchGroup.MayChain || IsLeftoverFromMatch) && TryFindAndTriggerAnyMerges())
                return;
            ChainMatchInfo.ObjectFailedToChain(this);
        }
        else
        {
            ChainMatchInfo.PingFromNonMatchableMatchOutput(this);
        }
        ChainReactionDepth = 0;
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
