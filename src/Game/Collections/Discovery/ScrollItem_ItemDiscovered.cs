/*
 * Draws one item card from the state its book reports, and turns a waiting card over when clicked.
 * SetInfo binds the card to a book and a definition and has to run before anything that asks for
 * the state. A click starts Flip, which turns the back, asks the book to unlock the item, redraws
 * the card and later has the book move on. InitSubPageItem picks the visible parts for the state,
 * while RefreshIcons fills or clears the picture as the card enters or leaves view.
 */
using System.Collections;

namespace Zuvivi.Collections;

/// <summary>The card of one item in a book: locked, waiting to be turned over, or discovered.</summary>
public sealed class ScrollItem_ItemDiscovered : BookCell
{
    private const float FlipSeconds = 1;
    private const float SecondsUntilJump = 1.5f;

    private DiscoveryBook book = null!;
    private Routine? flip;

    public MatchObjectDefinition m_def { get; private set; } = null!;

    /// <summary>
    /// The state is asked of the book each time and not stored, so a redraw right after TryUnlock
    /// already sees the new one.
    /// </summary>
    public DiscoveryItemStateID m_discoveryState => book.StateOf(m_def);

    /// <summary>
    /// The active back doubles as the flag of a running flip: Flip turns it on and InitSubPageItem
    /// turns it off.
    /// </summary>
    internal bool IsTurning => card.Active;

    /// <summary>The card's back, shown while it flips.</summary>
    [Authored]
    private SceneObject card { get; set; } = null!;

    [Authored]
    private SceneObject cardContent { get; set; } = null!;

    [Authored]
    private SpriteWidget frame { get; set; } = null!;

    [Authored]
    private KitIcon m_drawnIcon_main { get; set; } = null!;

    [Authored]
    private SceneObject discoveredFace { get; set; } = null!;

    [Authored]
    private Label m_labelName { get; set; } = null!;

    [Authored]
    private Label m_labelLevel { get; set; } = null!;

    [Authored]
    private Label m_itemDesc { get; set; } = null!;

    /// <summary>An elf's numbers stand on a dark plate, where their colours can be read.</summary>
    [Authored]
    private Label elfDesc { get; set; } = null!;

    [Authored]
    private SceneObject elfPlate { get; set; } = null!;

    [Authored]
    private SpriteWidget rarityFlag { get; set; } = null!;

    [Authored]
    private Label m_labelRarity { get; set; } = null!;

    [Authored]
    private SceneObject lockGO { get; set; } = null!;

    [Authored]
    private SceneObject tapToGetGO { get; set; } = null!;

    [Authored]
    private SceneObject homeRewards { get; set; } = null!;

    [Authored]
    private SceneObject eventRewards { get; set; } = null!;

    [Authored]
    private Label gemsLabel { get; set; } = null!;

    [Authored]
    private Label coinsLabel { get; set; } = null!;

    [Authored]
    private Label label_scoreNum { get; set; } = null!;

    [Authored]
    private SceneObject arrowObj { get; set; } = null!;

    public void SetInfo(DiscoveryBook owner, MatchObjectDefinition definition, bool hideArrow)
    {
        (book, m_def) = (owner, definition);
        arrowObj.SetActive(!hideArrow);
        // Both reward texts are filled here; InitSubPageItem decides by PaysGems which of the two
        // is shown.
        gemsLabel.Text = NumberText.Of($"x{Menu_ItemsDiscovered.GemsPerUnlock}");
        coinsLabel.Text = NumberText.Of($"x{Menu_ItemsDiscovered_Event.CoinsPerUnlock}");
        label_scoreNum.Text = NumberText.Of($"x{definition.CollectedIntegral}");
        InitSubPageItem();
    }

    [Authored]
    public void Event_Clicked()
    {
        // Without the IsTurning test, a second click would start another flip beside the first,
        // and both would try to unlock the item.
        if (m_discoveryState == DiscoveryItemStateID.JustDiscoveredAndUnlockable && !IsTurning)
            flip = StartRoutine(Flip());
    }

    [Authored]
    public void ShowItemInfo() => UIUtil.ShowDrawnObjectInfoWindow(m_def);

    /// <summary>The fanfare joins the unlock sound at most once in five minutes.</summary>
    internal static void PlayUnlockSound(Sound? reveal)
    {
        AudioManager.Play(AudioManager.SFX_Unlock);
        // The pattern matches only a timer that exists and is still running. With no timer yet,
        // the fanfare plays and starts the first one.
        if (Level.TimeUntilCanReplayDiscoverySound is { Done: false })
            return;
        AudioManager.Play(reveal);
        Level.TimeUntilCanReplayDiscoverySound = new Timer(0, 5, 0);
    }

    // A flip that is cut short unlocks nothing: the card goes on waiting.
    protected override void OnDisabled() => flip?.Stop();

    protected override void RefreshIcons()
    {
        // A waiting card gets no picture even in view, so the item stays hidden until it is turned
        // over. A locked one shows its silhouette.
        bool isShown = IsInView && m_discoveryState != DiscoveryItemStateID.JustDiscoveredAndUnlockable;
        if (!isShown)
        {
            m_drawnIcon_main.Clear();
            return;
        }
        m_drawnIcon_main.ShowReward(m_def.TemplateName);
        m_drawnIcon_main.SetSilhouette(m_discoveryState != DiscoveryItemStateID.Discovered);
    }

    private IEnumerator Flip()
    {
        cardContent.SetActive(false);
        card.SetActive(true);
        for (float time = 0; time < FlipSeconds; time += Session.Clock.FrameTime)
        {
            // The eased part of the second becomes an angle up to half a turn: at 0.25 s it is 2 *
            // 0.25 * 0.25 = 0.125, or 22.5 degrees, and at 0.5 s it is 90 degrees.
            card.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI * EaseInOut(time / FlipSeconds));
            yield return null;
        }
        // The unlock comes before the redraw, which reads the state anew. If the book refuses, the
        // card returns to its waiting look and the routine ends without sound or jump.
        bool isUnlocked = book.TryUnlock(this);
        InitSubPageItem();
        if (!isUnlocked)
            yield break;
        PlayUnlockSound(AudioManager.SFX_DiscoverNewObjectReveal);
        Tween.PunchScale(m_drawnIcon_main.Item, "ObjectDiscover");
        yield return Wait.Seconds(SecondsUntilJump);
        book.JumpToThisTypeCanUnlockObj(m_def);

        // Two parabolas meet at 0.5, where both give 0.5, so the turn speeds up and slows down
        // without a step.
        static float EaseInOut(float part) => part < 0.5f ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);
    }

    private void InitSubPageItem()
    {
        bool isDiscovered = m_discoveryState == DiscoveryItemStateID.Discovered;
        bool isWaiting = m_discoveryState == DiscoveryItemStateID.JustDiscoveredAndUnlockable;
        // Hiding the back also ends IsTurning, which lets a card that is still waiting be clicked
        // again.
        card.SetActive(false);
        cardContent.SetActive(true);
        m_drawnIcon_main.Object.SetActive(!isWaiting);
        discoveredFace.SetActive(isDiscovered);
        tapToGetGO.SetActive(isWaiting);
        lockGO.SetActive(!isDiscovered && !isWaiting);
        // Locked and waiting cards show one kind of reward, gems or event coins; a discovered card
        // shows neither.
        homeRewards.SetActive(!isDiscovered && book.PaysGems);
        eventRewards.SetActive(!isDiscovered && !book.PaysGems);
        if (isDiscovered)
            ShowAsSubPageDiscovered();
        else
            frame.SpriteName = isWaiting ? "kit_card_gold" : "kit_card_stone";
        // The state may have changed while the card stayed in view, so the picture is refreshed
        // here too.
        RefreshIcons();
    }

    private void ShowAsSubPageDiscovered()
    {
        (frame.SpriteName, rarityFlag.SpriteName) = RarityCard.LookOf(m_def.Rarity?.Rareness);
        rarityFlag.Object.SetActive(m_def.Rarity is not null);
        m_labelRarity.Text = $"({m_def.Rarity?.Name})";
        m_labelName.Text = m_def.Name;
        // The label is visible for eggs, items with a visible level and wonders, so the last text
        // below is seen only on a wonder that is neither of the others.
        m_labelLevel.Object.SetActive(m_def.IsEgg || m_def.HasVisibleLevel || m_def.IsWonder);
        m_labelLevel.Text =
            m_def.IsEgg ? LocalizedText.Egg
            : m_def.HasVisibleLevel ? m_def.GetVisibleLevelText()
            : LocalizedText.HeroItem;

        m_itemDesc.Object.SetActive(m_def is not MonsterDefinition);
        elfPlate.SetActive(m_def is MonsterDefinition);
        if (m_def is MonsterDefinition elf)
            elfDesc.Text = NumberText.Of(
                $"{LocalizedText.ZuviviPower} : [FFF858]{elf.ZuviviPower}[-]\n{LocalizedText.CampActionsLabel} : [EDAEFF]{elf.WorkCapacity}[-]"
            );
        else
            m_itemDesc.Text = m_def.DescriptionShort_Base;
    }
}
