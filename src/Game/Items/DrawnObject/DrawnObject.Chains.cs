namespace Zuvivi.Items;

// Chain reactions: a merge's output checks once whether it can merge again.
public partial class DrawnObject
{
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
