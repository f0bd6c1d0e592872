using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// A merge under way: the partners close in on the leader, and when the last one is there they become something new.
public partial class DrawnObject
{
    private const float GatherShare = 0.2f;
    private const int GroupOfThree = 3;
    private const int GroupOfFive = 5;

    // What a wildcard merges as. The player may drag another one over other items before this merge ends.
    private MatchObjectDefinition? mergesAs;

    /// <summary>Begins the merge of a found group. The caller has checked that it is large enough.</summary>
    public bool TryActivateMatch()
    {
        if (!CanLookForPartners || m_matchPartners is not { } partners)
            return false;
        // Another group may have taken some of them meanwhile.
        partners.RemoveAll(static partner => !partner.Exists() || partner.IsTaken && partner._matchState != ReservedForMatch);
        if (partners.Count < PartnersOfThree)
        {
            ClearMatchPartners();
            return false;
        }
        soulMatching |= soulMasterMatchFirstDef is not null;
        mergesAs = Definition is { IsWildcard: true } ? partners.Find(static partner => partner.Definition is { IsWildcard: false })?.Definition : null;
        SetToMatchingState(this);
        foreach (var partner in partners)
        {
            ObjectAnim.StopPotentialMatch(partner);
            partner.SetToMatchingState(this);
        }
        m_extraMatchTriples = m_bonusMatchOutputsFrom5Matches = m_matchObjectRemainders = 0;
        m_matchInputOverflowPast3 = partners.Count - PartnersOfThree;
        var stats = Session.Of<LevelStats>();
        stats.mergeCount++;
        if (ChainReactionDepth > 0)
            stats.comboCount++;
        if (!Game.InAnEventArea_Type2_ScorePuzzle)
            TryActivateMatch_TallyMergeOutputs_NormalLevel(partners.Count + 1);
        return true;
    }

    public void SetToMatchingState(DrawnObject leader)
    {
        m_matchTarget = leader;
        m_readyToBeDestroyedOnMatchComplete = false;
        SetMatchState(Matching);
        if (Definition is { IsEgg: true })
            ObjectAnim.PlayAboutToHatch(this);
        My.OnMergeStart?.Invoke(this);
    }

    /// <summary>Cuts the group into fives, which give one more, and threes. What is left over comes back.</summary>
    public void TryActivateMatch_TallyMergeOutputs_NormalLevel(int numberOfInputs)
    {
        int left = numberOfInputs;
        for (; left >= GroupOfFive; left -= GroupOfFive)
        {
            m_bonusMatchOutputsFrom5Matches++;
            m_extraMatchTriples++;
        }
        if (left >= GroupOfThree)
        {
            m_extraMatchTriples++;
            left -= GroupOfThree;
        }
        m_matchObjectRemainders = left;
        // The first group is the first output.
        m_extraMatchTriples--;
    }

    public void Update_Matching()
    {
        if (IsMatchLeader)
            Update_Matching_CheckForFinaleReadiness();
        else
            Update_Matching_MatchSlaveUpdate();
    }

    public void Update_Matching_MatchSlaveUpdate()
    {
        // Also one that has arrived looks whether the leader is still there.
        if (m_matchTarget.OrNone() is not { _matchState: Matching } leader)
        {
            GoBackToRest();
            return;
        }
        if (m_readyToBeDestroyedOnMatchComplete)
            return;
        var way = leader.Position2D - Position2D;
        var step = way * Math.Min(Session.Clock.FrameTime * SixtyASecond * GatherShare, 1);
        if (step.Length() + Arrival >= way.Length())
            m_readyToBeDestroyedOnMatchComplete = true;
        else
            MoveRootPosition(step);
    }

    private void CancelMerge(List<DrawnObject>? partners)
    {
        m_matchPartners = null;
        foreach (var partner in partners ?? [])
            if (partner.OrNone() is { _matchState: Matching })
                partner.GoBackToRest();
        GoBackToRest();
        soulMatching = false;
        ResetSoulMasterMatchFirstDef();
    }

    // The merge is cancelled: all items return to their cells.
    private void GoBackToRest()
    {
        m_matchTarget = null;
        if (m_metaCell is not { } block)
        {
            SetMatchState(MatchStateID.Idle);
        }
        else if (block.IsOverlapObject(this))
        {
            InvalidPlacementDrop();
        }
        else
        {
            m_targetMetaCell = block;
            SetMatchState(SwoopingToCell);
        }
    }
}
