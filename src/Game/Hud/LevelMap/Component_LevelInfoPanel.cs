namespace Zuvivi.Hud;

/// <summary>Shows what a level gives and costs, and enters it.</summary>
public sealed partial class Component_LevelInfoPanel : PopupUIBase, IModalDialog
{
    private const int FirstLevelWithRewards = 7;
    private const int ScoreStepForLeaderboard = 1000;

    [Names(ContentKind.Item)]
    private const string HealedLandIcon = "HomeInfo_HealLand";

    private readonly MatchObjectDefinition?[] eggs = new MatchObjectDefinition?[3];
    private MatchObjectDefinition? chest;
    private LevelData m_currentLevelData = null!;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private SceneObject StandardUI { get; set; } = null!;

    [Authored]
    private Component_ChallengeUIHolder_v2 ChallengeLevelUI_v2 { get; set; } = null!;

    [Authored]
    private Label rewardsCaption { get; set; } = null!;

    [Authored]
    private KitIcon[] EggDrawnObjectIcons { get; set; } = [];

    [Authored]
    private Label[] EggRarityLabels { get; set; } = [];

    [Authored]
    private SceneObject Label_NoIndigenousEggs { get; set; } = null!;

    [Authored]
    private SceneObject RewardsLockIconObj { get; set; } = null!;

    [Authored]
    private Label lockLabel { get; set; } = null!;

    [Authored]
    private SceneObject chestContainer { get; set; } = null!;

    [Authored]
    private KitIcon chestIcon { get; set; } = null!;

    [Authored]
    private Label Label_Guaranteed { get; set; } = null!;

    [Authored]
    private Label chestDescription { get; set; } = null!;

    [Authored]
    private Label chestTime { get; set; } = null!;

    [Authored]
    private SpriteWidget timeIcon { get; set; } = null!;

    [Authored]
    private Label timeCaption { get; set; } = null!;

    [Authored]
    private Label timeLabel { get; set; } = null!;

    [Authored]
    private Label highScoreLabel { get; set; } = null!;

    [Authored]
    private SceneObject Slot3Container { get; set; } = null!;

    [Authored]
    private KitIcon slot3Icon { get; set; } = null!;

    [Authored]
    private Label slot3Caption { get; set; } = null!;

    [Authored]
    private KitBar slot3Bar { get; set; } = null!;

    [Authored]
    private Label Label_PlayButtonText { get; set; } = null!;

    [Authored]
    private Label energyCostLabel { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh() =>
        SetUIInfo(UIPriority.Coexist, Milestone.FirstNight.IsReached() ? UITweenSpeed.Slow : UITweenSpeed.Immediate);

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is LevelInfoModalDialogDefinition info)
            ShowForLevel(info.levelData);
    }

    public void ShowForLevel(LevelData level)
    {
        m_currentLevelData = level;
        window.SetTitle(
            LocalizedText.Get("UI/Level/Title").Replace("{0}", level.LevelIndex.ToThousandthString(), StringComparison.Ordinal)
        );
        nameLabel.Text = level.NameOnMap;
        StandardUI.SetActive(!level.IsChallenge);
        ChallengeLevelUI_v2.SetActive(level.IsChallenge);
        window.SetTheme(level.IsChallenge ? KitTheme.Pass : KitTheme.Level);
        if (level.IsChallenge)
        {
            ChallengeLevelUI_v2.Init(level);
        }
        else
        {
            ShowRewards(level);
            ShowRecords(level);
        }
        ShowPlayButton(level);
        Game.player?.ResetRvChaliceCount();
    }

    [Authored]
    public void PlayLevelButtonClicked()
    {
        if (Game.CurrentLevel is { } home && home.IsHomeLevel())
            PostHomeScore(home.Points);
        LevelManager.Instance!.EnterLevelAndChargeEnergy(m_currentLevelData.LevelID);
    }

    private static void PostHomeScore(int score)
    {
        var state = Session.Of<State>();
        if (score == state.last_world_rank_home_score)
            return;
        QVAnalyticsHelper.Post_Score(score);
        if (Math.Abs(score - state.last_world_rank_home_score) <= ScoreStepForLeaderboard)
            return;
        NorvikSdk.UpdateGoogleLeaderBoard("world_rank", score);
        state.last_world_rank_home_score = score;
    }

    private void ShowRewards(LevelData level)
    {
        bool paysYet = LevelDataManager.UnlockedRewardsYet();
        bool isLocked = level.IsALevel && (!paysYet || level.LevelIndex == 1);
        lockLabel.Text = level.IsLevelStart1
            ? LocalizedText.Get("Script/Level_Stamina_Tip_1")
            : string.Format(null, LocalizedText.Get("Script/Level_Reward_Tip"), FirstLevelWithRewards.ToThousandthString());
        ShowChest(
            paysYet && level is { IsALevel: true, HasFreeRewards: true } && TolmiraAppConfig.RETENTION_CHESTS_ENABLED
                ? MatchObjectDefinition.GetDefinition(level.TimedChests_BasicSize?[VictoryChestManager.GetCurrentTierIndex()])
                : null
        );
        RewardsLockIconObj.SetActive(isLocked);
        (RewardsLockIconObj.LocalPosition, RewardsLockIconObj.LocalScale) = chest is null
            ? (Vector3.Zero, Vector3.One)
            : (new Vector3(0, -104, 0), new Vector3(0.6f, 0.6f, 1));

        Array.Clear(eggs);
        if (level.IsAHomeArea)
        {
            string?[] names = [level.HomeStats?.m_bestZuvivi1, level.HomeStats?.m_bestZuvivi2, level.HomeStats?.m_bestZuvivi3];
            var best = names
                .TakeWhile(static name => !string.IsNullOrEmpty(name))
                .Select(static name => MatchObjectDefinition.GetDefinition(name))
                .ToList();
            (eggs[1], eggs[0], eggs[2]) = (best.ElementAtOrDefault(0), best.ElementAtOrDefault(1), best.ElementAtOrDefault(2));
        }
        else if (!isLocked)
        {
            (eggs[1], eggs[0]) = (level.FreeRewardEgg, level.FreeReward_Chance1);
            eggs[2] = (TolmiraAppConfig.RETENTION_CHESTS_ENABLED ? null : level.RareRewardEgg) ?? level.FreeReward_Chance2;
        }
        for (int slot = 0; slot < eggs.Length; slot++)
            SetEggIcon(slot);
        Label_NoIndigenousEggs.SetActive(!isLocked && eggs[1] is null);
        rewardsCaption.SetActive(!isLocked);
        rewardsCaption.Text = LocalizedText.Get(level.IsAHomeArea ? "UI/Level/BestElves" : "UI/Level/Rewards");
        rewardsCaption.Object.LocalPosition = new Vector3(0, chest is null ? 130 : -46, 0);
    }

    private void ShowChest(MatchObjectDefinition? definition)
    {
        chest = definition;
        chestContainer.SetActive(chest is not null);
        if (chest is null)
            return;
        bool hasRoom = VictoryChestManager.IsThereFreeSpace();
        chestIcon.ShowReward(chest.TemplateName);
        foreach (var sprite in chestIcon.Item!.m_root.GetAllBelow<SpriteRenderer>(includeInactive: true))
            sprite.Color = sprite.Color.WithAlpha(hasRoom ? 1 : 0.5f);
        Label_Guaranteed.Text = LocalizedText.Get(hasRoom ? "Script/Chest_Guaranteed" : "Script/Chest_Full");
        chestDescription.Text = chest.InfoPanelHeadlineText;
        chestTime.Text = UIUtil.GetFormatTime(TimeSpan.FromSeconds(chest.TimedUnlockSeconds)).SpaceUnits();
    }

    // Without a chest the eggs take its room.
    private void SetEggIcon(int slot)
    {
        var (icon, rarityLabel) = (EggDrawnObjectIcons[slot], EggRarityLabels[slot]);
        icon.Object.Parent!.SetActive(eggs[slot] is not null);
        if (eggs[slot] is not { } egg)
            return;
        icon.Object.Parent.LocalPosition = icon.Object.Parent.LocalPosition with { Y = chest is null ? -30 : -132 };
        icon.Get<Widget>()!.Size = new Vector2(chest is null ? 1.6f : 1) * 96;
        icon.ShowReward(egg.TemplateName);
        rarityLabel.Object.Parent!.LocalPosition = new Vector3(0, chest is null ? -104 : -68, 0);
        rarityLabel.Object.Parent.SetActive(egg.Rarity is not null);
        egg.Rarity?.FormatOutlinedLabel(rarityLabel, egg.Rarity.Name);
    }

    private void ShowRecords(LevelData level)
    {
        bool isHome = level.IsAHomeArea;
        var stats = level.HomeStats;
        timeIcon.SpriteName = isHome ? "icon_power" : "icon_clock";
        timeCaption.Text = isHome ? LocalizedText.TotalZuviviPower : LocalizedText.Dialog_LevelInfo_FastestTime_Title;
        timeLabel.Text =
            isHome ? (stats?.m_zuviviPower ?? 0).ToThousandthString()
            : level.EverCompleted ? Timer.GetDisplayString(level.BestTime, false)
            : " - ";
        highScoreLabel.Text =
            isHome ? (stats?.m_runningScore ?? 0).ToThousandthString()
            : level.EverCompleted ? level.HighScore.ToThousandthString()
            : " - ";
        Slot3Container.SetActive(isHome ? stats is not null : level.HasProgressRewards);
        slot3Caption.Text = isHome ? LocalizedText.Dialog_LevelInfo_HealedLand_Title : LocalizedText.Dialog_MultiWinReward_Progress;
        if (isHome && stats is not null)
        {
            int land = stats.m_healedLand + stats.m_unhealedLand;
            slot3Icon.ShowReward(HealedLandIcon);
            slot3Bar.Show((float)stats.m_healedLand / Math.Max(land, 1), NumberText.Of($"{stats.m_healedLand} / {land}"));
        }
        else if (level.HasProgressRewards)
        {
            slot3Icon.ShowReward(level.GetProgressRewardTemplateName());
            slot3Bar.Show(
                level.GetProgressPercentToProgressReward(),
                NumberText.Of(
                    $"{level.TimesWonSinceLastReward} / {level.GetTotalWinsNeededForThisProgressReward()} {LocalizedText.Level_Wins}"
                )
            );
        }
    }

    private void ShowPlayButton(LevelData level)
    {
        bool hasSave = Level.LevelSaveFileExists(level.LevelID);
        energyCostLabel.Text = NumberText.Of($"- {LevelManager.EnergyCostOf(level, hasSave)}");
        Label_PlayButtonText.Text =
            level.IsChallenge ? LocalizedText.Challenge_PlayChallenge
            : hasSave ? LocalizedText.Level_Continue
            : level.EverCompleted ? LocalizedText.Level_PlayAgain
            : LocalizedText.Level_Play;
    }

    private sealed class State
    {
        public int last_world_rank_home_score;
    }
}
