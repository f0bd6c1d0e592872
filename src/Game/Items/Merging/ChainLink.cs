namespace Zuvivi.Items;

/// <summary>What an item has from the merge that made it, or gave it back: its place in a chain reaction, with which it may go on by itself, once.</summary>
public sealed class ChainLink(DrawnObject item)
{
    private bool mayLead;
    private bool hasTried;

    /// <summary>A merge made it.</summary>
    public bool IsOutput { get; private set; }

    /// <summary>It is what the merge made first.</summary>
    public bool IsFirst { get; private set; }

    /// <summary>A merge had no use for it, and gave it back.</summary>
    public bool IsLeftover { get; private set; }

    /// <summary>How many merges of the chain led to it.</summary>
    public int Depth { get; private set; }

    /// <summary>The number of the item that began its chain reaction, or 0.</summary>
    public ulong Origin { get; private set; }

    /// <summary>By which the chain reaction is known that it is in or begins.</summary>
    public ulong Key => Origin != 0 ? Origin : item.m_guid;

    /// <summary>It may begin a merge by itself: the first output, and the bonus for five.</summary>
    public bool MayLead => mayLead;

    // Off the grid the camp's setting holds everywhere.
    private bool AreChainsOn =>
        Game.InAHomeArea || !item.RequiresCellPlacement ? Game.CampAllowChainReactions && !MergeItemManager.IsRunning : Game.CombosInEvent;

    public void BecomeOutputOf(DrawnObject leader, bool isFirst)
    {
        IsOutput = true;
        IsFirst = mayLead = isFirst;
        (Origin, Depth) = (leader.Chain.Key, leader.Chain.Depth + 1);
    }

    public void BecomeBonus() => mayLead = true;

    public void BecomeLeftoverOf(DrawnObject leader) => (IsLeftover, Origin) = (true, leader.Chain.Key);

    /// <summary>It counts as any other item from now on.</summary>
    public void End() => Depth = 0;

    /// <summary>The chain goes on without it.</summary>
    public void Leave() => Origin = 0;

    /// <summary>The item lies still for the first time, and merges again if it can.</summary>
    public void TryGoOn()
    {
        if (item.leafConstructible.Exists() || hasTried)
            return;
        hasTried = true;
        if (
            Origin != 0
            && !(
                item.Idle
                && (mayLead && AreChainsOn || IsLeftover)
                && item.Definition is { Matchable: true }
                && item.TryFindAndTriggerAnyMerges()
            )
        )
            Fail();
    }

    /// <summary>It doesn't merge again by itself: the chain goes on or ends without it.</summary>
    public void Fail()
    {
        if (item.Definition is { Matchable: true })
            ChainMatchInfo.ObjectFailedToChain(item);
        else
            ChainMatchInfo.PingFromNonMatchableMatchOutput(item);
        End();
    }
}
