/*
 * Sums up a chain in one cell. SetInfo binds it to a book and a representative, and
 * RefreshSubPageItem recounts the members' states as the book reports them. A click has the book
 * select the chain and then jump within it.
 */
namespace Zuvivi.Collections;

/// <summary>A chain on the left page of a book: its picture, how much of it is unlocked, and a dot while an item waits.</summary>
public sealed partial class ScrollItem_ItemDiscoveredChain : BookCell
{
    private DiscoveryBook book = null!;

    /// <summary>The chain's representative.</summary>
    public MatchObjectDefinition m_def { get; private set; } = null!;

    [Authored]
    private Label m_labelProgress { get; set; } = null!;

    [Authored]
    private SceneObject redPoint { get; set; } = null!;

    [Authored]
    private KitIcon m_drawnIcon_main { get; set; } = null!;

    [Authored]
    private SceneObject springSelect { get; set; } = null!;

    public void SetInfo(DiscoveryBook owner, MatchObjectDefinition representative)
    {
        (book, m_def) = (owner, representative);
        SetSelect(false);
        RefreshSubPageItem();
    }

    public void RefreshSubPageItem()
    {
        // With five members, two discovered and one waiting, the label reads 2/5 and the dot
        // shows.
        var states = BookChains.Members(m_def).Select(book.StateOf).ToList();
        int unlocked = states.Count(static state => state == DiscoveryItemStateID.Discovered);
        m_labelProgress.Text = NumberText.Of($"{unlocked}/{states.Count}");
        SetRed(states.Contains(DiscoveryItemStateID.JustDiscoveredAndUnlockable));
        // This reads the dot, so SetRed has to run first: a chain with nothing unlocked but an
        // item waiting is drawn in full.
        m_drawnIcon_main.SetSilhouette(unlocked == 0 && !redPoint.Active);
    }

    public void SetSelect(bool isSelected) => springSelect.SetActive(isSelected);

    public void SetRed(bool isShown) => redPoint.SetActive(isShown);

    [Authored]
    public void Event_Clicked()
    {
        // The selection mark doubles as the selected flag, so clicking the selected chain again
        // does nothing.
        if (springSelect.Active)
            return;
        book.SelectChain(m_def);
        book.OnlyJumpToThisTypeCanUnlockObj(m_def);
    }

    protected override void RefreshIcons()
    {
        if (IsInView)
            m_drawnIcon_main.ShowReward(m_def.TemplateName);
        else
            m_drawnIcon_main.Clear();
    }
}
