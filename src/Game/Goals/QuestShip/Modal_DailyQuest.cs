namespace Zuvivi.Goals;

/// <summary>The quest ship's popup in the classic mode, in which a quest pays a rucksack.</summary>
public sealed class Modal_DailyQuest : PopupUIBase
{
    [Authored]
    private Label questTextLabel { get; set; } = null!;

    [Authored]
    private Label requestedItemNameLabel { get; set; } = null!;

    [Authored]
    private Label rewardItemNameLabel { get; set; } = null!;

    [Authored]
    private KitCell requestedItemIcon { get; set; } = null!;

    [Authored]
    private KitCell rewardItemIcon { get; set; } = null!;

    [Authored]
    private KitBar requestedItemProgress { get; set; } = null!;

    [Authored]
    private KitButton giveNowButton { get; set; } = null!;

    [Authored]
    private KitButton collectRewardButton { get; set; } = null!;

    [Authored]
    private Label bonusChanceLabel { get; set; } = null!;

    [Authored]
    private Label zeviHelpCountLabel { get; set; } = null!;

    [Authored]
    private Label timeRemainingLabel { get; set; } = null!;

    private static DailyQuestManager questManager => Game.DailyQuestManager!;

    /// <summary>Opens the popup, unless there is no quest or its items are unknown.</summary>
    public static PopupUIBase? Show() =>
        questManager.HasQuest && questManager.GetRequestedItemDefinition() is not null && questManager.GetRewardItemDefinition() is not null
            ? UIManager.Instance?.OpenUIPanel("UIPanel_DailyQuest")
            : null;

    public override void InitPanel()
    {
        base.InitPanel();
        _uiTweenSpeed = UITweenSpeed.Slow;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        giveNowButton.SetClick(static () => questManager.CollectAvailableItemsFromCamp());
        collectRewardButton.SetClick(static () => questManager.CompleteQuest());
    }

    public override void OnShowBegin()
    {
        if (Game.DailyQuestManager is not { HasQuest: true } quests)
            return;
        bool isComplete = quests.IsCompleted();
        questTextLabel.Text = LocalizedText.Get(quests.GetQuestText());
        requestedItemNameLabel.Text = NameWithLevel(quests.GetRequestedItemDefinition()!);
        rewardItemNameLabel.Text = NameWithLevel(quests.GetRewardItemDefinition()!);
        requestedItemIcon.Show(quests.GetRequestItemTemplate(), quests.GetRequestItemCount());
        rewardItemIcon.Show(quests.GetRewardItemTemplate(), quests.GetRewardItemCount());
        if (isComplete)
            requestedItemProgress.Show(1f, LocalizedText.Daily_Quest_Complete);
        else
            requestedItemProgress.Show(quests.GetCollectedItemCount(), quests.GetRequestItemCount());
        giveNowButton.SetText(LocalizedText.Get("Script/WeekBattlePass_3"));
        giveNowButton.Object.SetActive(quests.ShouldShowCollectItemsButton());
        collectRewardButton.SetText(LocalizedText.Chest_Room_Collect);
        collectRewardButton.Object.SetActive(isComplete);
        bonusChanceLabel.Text = NumberText.Percent(quests.GetBonusChance());
        zeviHelpCountLabel.Text = LocalizedText.Daily_Quest__Giver_UI_YourHelp.Replace("{0}", quests.GetNumOfHelp().ToThousandthString());
        timeRemainingLabel.Object.SetActive(!isComplete);
        timeRemainingLabel.Text = LocalizedText.Daily_Quest__Giver_UI_TimeLeft.Replace("{0}", quests.GetTimeRemainingFormatted());
        quests.OnQuestPopupOpen();
    }

    private static string NameWithLevel(MatchObjectDefinition item) =>
        item.HasVisibleLevel ? LocalizedText.Remarked(item.Name, item.GetVisibleLevelText()) : item.Name;
}
