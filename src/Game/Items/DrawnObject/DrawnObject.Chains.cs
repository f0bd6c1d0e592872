namespace Zuvivi.Items;

// Chain reactions: a merge's output checks once whether it can merge again.
public partial class DrawnObject
{
    private bool m_checkedForChainReactions;

    /// <summary>A merge made it.</summary>
    public bool CreatedByMatch { get; set; }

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
            if (_matchState == MatchStateID.Idle && (MasterCreatedByMatch || IsLeftoverFromMatch) && TryFindAndTriggerAnyMerges())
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
