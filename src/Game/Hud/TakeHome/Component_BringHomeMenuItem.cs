/*
 * Shows one offered entry and keeps its tick in step with the player's gems. SetInfo has to come
 * first, because the frame update and the presses read Entry and call changed. A press and
 * TickIfFree both go through Toggle, which pays or refunds through OpenOffer, sets the check mark
 * and then calls changed so that the menu can recount. A price that can't be paid leaves the card
 * unticked.
 */
namespace Zuvivi.Hud;

/// <summary>One card of the take-home menu. A tick charges its price, and taking the tick back refunds it.</summary>
public sealed partial class Component_BringHomeMenuItem : Component
{
    private static readonly Color tooDear = new(1, 0.514f, 0.514f);

    /// <summary>
    /// Called after a tick, an untick and also a refused purchase; a collected chest returns before
    /// it.
    /// </summary>
    private Action changed = null!;

    [Authored]
    private KitIcon m_drawnMainIcon { get; set; } = null!;

    [Authored]
    private Label m_labelName { get; set; } = null!;

    [Authored]
    private Label m_labelLevel { get; set; } = null!;

    [Authored]
    private Label m_labelDesc { get; set; } = null!;

    [Authored]
    private Label m_labelCost { get; set; } = null!;

    [Authored]
    private SceneObject m_labelFree { get; set; } = null!;

    [Authored]
    private Label m_rarityLabel { get; set; } = null!;

    [Authored]
    private Label m_victoryChestTimedUnlock { get; set; } = null!;

    [Authored]
    private SceneObject m_labelVictoryChestCollected { get; set; } = null!;

    [Authored]
    private Label m_countLabel { get; set; } = null!;

    [Authored]
    private Label m_zuviviNameLabel { get; set; } = null!;

    [Authored]
    private SceneObject m_iconCheckMark { get; set; } = null!;

    [Authored]
    private SceneObject m_goalNeeds { get; set; } = null!;

    public BringHomeEntry Entry { get; private set; } = null!;

    /// <summary>
    /// Becomes true only after the price has been paid, so a ticked card with a cost has its gems
    /// in the open sum of OpenOffer.
    /// </summary>
    public bool m_selected { get; private set; }

    /// <summary>The chest went straight into the chest room.</summary>
    public bool m_victoryChestCollected => Entry.IsCollected;

    public void SetInfo(BringHomeEntry entry, Action onChanged)
    {
        (Entry, changed) = (entry, onChanged);
        var definition = entry.Definition;
        m_labelName.Text = definition.Name;
        // The rarity label is hidden for victory chests and for things with no rarity or with
        // NONE.
        m_rarityLabel.Object.Parent!.SetActive(!entry.IsVictoryChest && definition.Rarity is { Rareness: not RarityID.NONE });
        // Formats over the plain name set above, which stays when there is no rarity.
        if (definition.Rarity is { } rarity)
        {
            rarity.FormatOutlinedLabel(m_labelName, definition.Name);
            // The name gets one exclamation mark for each step of Rareness above 2, at most four:
            // a value of 2 gives none, 4 gives "!!", and 6 or more gives "!!!!".
            rarity.FormatOutlinedLabel(m_rarityLabel, rarity.Name + new string('!', Math.Clamp((int)rarity.Rareness - 2, 0, 4)));
        }
        m_labelLevel.Text = definition.HasVisibleLevel ? NumberText.Of($"{LocalizedText.ObjectLevelLabel} {definition.VisibleLevel}") : "";
        m_labelDesc.Text = definition.DescriptionShort_Base;
        m_countLabel.Text = entry.Count > 1 ? NumberText.Of($"x {entry.Count}") : "";
        m_zuviviNameLabel.Text = entry.Item.OrNone()?.AsMonster?.ShownName ?? "";
        m_drawnMainIcon.ShowReward(definition.TemplateName);
        m_goalNeeds.SetActive(IsNeededAtHome(definition));

        m_victoryChestTimedUnlock.Object.Parent!.SetActive(entry.IsVictoryChest);
        // Must follow ShowReward, because it strips the particle systems from the icon that was
        // filled there.
        if (entry.IsVictoryChest)
            SetVictoryChestInfo(definition);
        m_labelVictoryChestCollected.SetActive(m_victoryChestCollected);
        // Only a collected chest starts with the mark. On the other cards Toggle sets it.
        m_iconCheckMark.SetActive(m_victoryChestCollected);
        m_labelFree.SetActive(entry.IsFree);
        m_labelCost.Object.Parent!.SetActive(!entry.IsFree && !m_victoryChestCollected);
        m_labelCost.Text = entry.Cost.ToThousandthString();
    }

    [Authored]
    public void Event_Pressed()
    {
        // Without this a double click would buy the entry and give it back at once.
        if (!PressRouter.Instance.IsRepeatedClick)
            Toggle();
    }

    /// <summary>
    /// Goes through Toggle so that the mark and the menu's count follow. The check for m_selected
    /// keeps it from taking back a tick the player has made.
    /// </summary>
    public void TickIfFree()
    {
        if (Entry.IsFree && !m_selected)
            Toggle();
    }

    // The gems change with every tick, and in the shop.
    protected override void OnFrame() =>
        m_labelCost.Color = m_selected || Currencies.CanAfford(CurrencyID.Premium, Entry.Cost) ? Color.White : tooDear;

    private void Toggle()
    {
        if (m_victoryChestCollected)
            return;
        if (m_selected)
            DeselectThisItem();
        else
            TrySelectThisItem();
        // Read from m_selected and not simply flipped, since a purchase may have been refused.
        m_iconCheckMark.SetActive(m_selected);
        changed();
    }

    /// <summary>
    /// True when an active star goal of the home level names this template, unless that goal is of
    /// the Create type. Things that a daily quest requests are left out, and so are those rarer
    /// than Uncommon. A missing quest manager or a missing rarity excludes nothing.
    /// </summary>
    private static bool IsNeededAtHome(MatchObjectDefinition definition) =>
        Game.DailyQuestManager?.IsRequested(definition) != true
        && definition.Rarity is not { Rareness: > RarityID.Uncommon }
        && LevelDataManager.LevelData[Level.LevelHomeID] is { } home
        && home.ActiveStarGoals.Exists(goal => goal.TemplateName == definition.TemplateName && goal.GoalType != GameActionTypeID.Create);

    private void SetVictoryChestInfo(MatchObjectDefinition chest)
    {
        Globals.RemoveAllParticleSystemsFrom(m_drawnMainIcon.Object);
        m_victoryChestTimedUnlock.Text = VictoryChestManager.FormatHours(TimeSpan.FromSeconds(chest.TimedUnlockSeconds));
    }

    private void TrySelectThisItem()
    {
        if (Entry.Cost > 0)
        {
            if (!Currencies.CanAfford(CurrencyID.Premium, Entry.Cost))
            {
                Currencies.ShowNotEnoughPremiumCurrency();
                QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
                // Leaves before m_selected is set, so the card stays unticked and nothing has been
                // charged.
                return;
            }
            // Pay also adds the price to the saved sum of open ticks. Charging the currency
            // directly would leave that sum short, and the gems could not be paid back.
            OpenOffer.Pay(Entry.Cost, "bringHome_" + Entry.Definition.TemplateName);
        }
        m_selected = true;
        m_drawnMainIcon.Get<Component_DrawnObjectIcon>()!.Punch();
        AudioManager.Play(AudioManager.SFX_ButtonClick1);
        // The sound rises with the rarity. For no rarity, or one not listed, the value is null.
        AudioManager.Play(
            Entry.Definition.Rarity?.Rareness switch
            {
                RarityID.Common => AudioManager.SFX_SpendLow,
                RarityID.Uncommon => AudioManager.SFX_SpendMed,
                RarityID.Rare => AudioManager.SFX_SpendHigh,
                RarityID.Epic or RarityID.Legendary or RarityID.Mythical => AudioManager.SFX_SpendEpic,
                _ => null,
            }
        );
    }

    private void DeselectThisItem()
    {
        m_selected = false;
        // The negative amount undoes the payment: for a price of 20, Pay(-20) gives 20 gems back
        // and lowers the open sum by 20.
        if (Entry.Cost > 0)
            OpenOffer.Pay(-Entry.Cost, "deselectThisItem_" + Entry.Definition.TemplateName);
        AudioManager.Play(AudioManager.SFX_ButtonUnClick1);
    }
}
