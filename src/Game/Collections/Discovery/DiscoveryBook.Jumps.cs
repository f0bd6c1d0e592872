namespace Zuvivi.Collections;

// Turning to the next item that waits to be unlocked.
public abstract partial class DiscoveryBook
{
    private static readonly TabType[] jumpOrder = [TabType.Goods, TabType.Building, TabType.Elf, TabType.Resources];

    /// <summary>Shows the first unclaimed item of the book.</summary>
    public void JumpToCanUnlockObj() =>
        ShowSpecialItem(jumpOrder.Select(FindCanUnlockObj).FirstOrDefault(static item => item is not null), true);

    // The button turns to a gift, and opens it once it shows.
    private void OpenNextUnclaimed()
    {
        if (
            rightCommonItems.Shown<ScrollItem_ItemDiscovered>().FirstOrDefault(card => IsUnclaimed(card.m_def) && !card.IsTurning) is
            { } card
        )
            card.Event_Clicked();
        else
            JumpToCanUnlockObj();
    }

    /// <summary>Scrolls to an unclaimed item of this item's chain, if it has one.</summary>
    public void OnlyJumpToThisTypeCanUnlockObj(MatchObjectDefinition item) => ShowSpecialItem(FindUnlockDefInThisChain(item), false);

    /// <summary>After an unlock: the next unclaimed item of the chain, else of the tab's following chains, else of the book.</summary>
    public void JumpToThisTypeCanUnlockObj(MatchObjectDefinition item)
    {
        if (!ShowSpecialItem(FindUnlockDefInThisChain(item), false) && !ShowSpecialItem(FindNextCanUnlockObj(item), true))
            JumpToCanUnlockObj();
    }

    private bool IsUnclaimed(MatchObjectDefinition item) => StateOf(item) == DiscoveryItemStateID.JustDiscoveredAndUnlockable;

    private MatchObjectDefinition? FindCanUnlockObj(TabType tab) =>
        ChainsOf(tab).SelectMany(BookChains.Members).FirstOrDefault(IsUnclaimed);

    private MatchObjectDefinition? FindUnlockDefInThisChain(MatchObjectDefinition item) =>
        BookChains.Members(item).FirstOrDefault(IsUnclaimed);

    private MatchObjectDefinition? FindNextCanUnlockObj(MatchObjectDefinition item)
    {
        var chains = ChainsOf(TabOf(item));
        int next = chains.FindIndex(chain => chain.ChainObj == item.ChainObj) + 1;
        return chains.Skip(next).Concat(chains.Take(next)).SelectMany(BookChains.Members).FirstOrDefault(IsUnclaimed);
    }
}
