namespace Zuvivi.Hud;

/// <summary>What happens when an item is tapped. It stays on the item while there are taps left.</summary>
public sealed partial class Component_OnTapBehavior : Component
{
    private readonly RangeI m_lootOrbCapacity = new(1, 5);
    private DrawnObject m_owner = null!;
    private OnTapBehaviorDefinition? m_behavior;

    /// <summary>Drops that a full board still owes the player.</summary>
    private int m_lootLeftToDrop;

    private bool m_tapBehaviorSuccess = true;

    /// <summary>The loot of the last tap.</summary>
    private List<DrawnObject> made = [];

    /// <summary>One tap. It was taken off the item already; it is given back without room for loot, and when nothing came of it.</summary>
    public void Tap()
    {
        string name = m_owner.GetTemplateName;
        if (m_behavior is not { } behavior || Game.InAnEventArea_Type2_ScorePuzzle && name != "ScorePuzzle_Generator")
            return;
        if (name.Contains("chest_daily", StringComparison.OrdinalIgnoreCase))
            QVAnalyticsHelper.TrackDailyChest("open_chest");
        var loot = behavior.CreateOnTap;
        if (loot is not null && m_tapBehaviorSuccess)
            m_lootLeftToDrop = behavior.CreationCount_Range.Random();
        m_tapBehaviorSuccess = true;
        made = loot is null ? [] : DrawnObject.MadeBy(() => Drop(loot, behavior.UseLootOrb));
        // A game that is killed now must find the loot that was rolled, and not the chest.
        if (loot is not null)
            Game.CurrentLevel?.SaveSoon();
        AudioManager.PlayAt(m_owner.OnTapAudioOverride ?? behavior.AudioClip, m_owner.Position3D);
        if (behavior.OnTapParticles is { } particles)
            Globals.CreateFromTemplateAt(particles, m_owner.Position3D);
        else if (m_tapBehaviorSuccess && IsChest)
            Globals.CreateFromTemplateAt("ParticleRoot_OpenChest1", m_owner.Position3D);
        // A call that only asked, or refused, has used nothing up. Loot that was dropped has.
        if (behavior.Event_CustomTapFunction?.Invoke(this) == false && loot is null)
        {
            GiveTapBack();
            return;
        }
        if (m_tapBehaviorSuccess)
        {
            GameActionHandler.RegisterAction(GameActionTypeID.Activate, m_owner);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.Activate, m_owner);
            if (m_owner.m_tapsLeft > 0)
                ObjectAnim.PlayTapBehaviorJitter(m_owner);
            m_owner.m_tapVisualizer.OrNone()?.TapAmountChanged();
        }
        CheckDoneWithAllTaps();
    }

    // What opens, and gives its loot then.
    private bool IsChest =>
        m_owner.HasCategory(CategoryID.TreasureChests)
        || m_owner.HasCategory(CategoryID.EggChests)
        || m_owner.HasCategory(CategoryID.MysteryEggs);

    protected override void OnCreated()
    {
        m_owner = Get<DrawnObject>()!;
        m_behavior = m_owner.Definition?.TapBehavior;
    }

    private void Drop(LootTable loot, bool intoOrbs)
    {
        if (intoOrbs)
        {
            DropIntoLootOrbs(loot);
            return;
        }
        DropOntoCells(loot);
        if (LessonOrder.Instance.Running is { IsOfReward: true })
            UI_TutorManager.Instance.GoNextTutor();
    }

    private void CheckDoneWithAllTaps()
    {
        if (m_owner.m_tapsLeft > 0 || m_owner.Definition is { InfiniteTaps: true })
            return;
        if (m_owner.HasCategory(CategoryID.IntegralCategories))
            GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.OpenChest, m_owner, 1);
        if (m_behavior is { DieOnTap: true } && m_owner.TrySetToSetToDying(DeathReasonID.Tapped) && IsChest)
            ObjectAnim.PlayEmptied(m_owner, made);
        Destroy();
    }

    private void RefundTap()
    {
        if (m_owner.Definition is { InfiniteTaps: true })
            return;
        FloatingText.CreateInfoText(LocalizedText.Info_NotEnoughSpace, InfoTextColorID.Red, m_owner);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_LandFull);
        GiveTapBack();
    }

    private void GiveTapBack()
    {
        if (m_owner.Definition is { InfiniteTaps: true })
            return;
        m_owner.m_tapsLeft++;
        m_owner.m_tapVisualizer.OrNone()?.TapAmountChanged();
        m_owner.RefreshShrinkScaleFromTapOrHarvest();
    }
}
