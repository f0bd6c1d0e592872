namespace Zuvivi.Goals;

/// <summary>The bubble above the quest ship: the wished item, how many have arrived, and a button that hands in more.</summary>
public sealed class Component_DailyQuest_Progress : Component
{
    private (string Item, int Collected, int Requested, int Available) shown;

    [Authored]
    public KitButton giveNowButton { get; private set; } = null!;

    [Authored]
    private KitCell itemIcon { get; set; } = null!;

    [Authored]
    private Label itemName { get; set; } = null!;

    [Authored]
    private KitBar progress { get; set; } = null!;

    [Authored]
    private Label pipCount { get; set; } = null!;

    /// <summary>Called every frame; writes only what changed.</summary>
    public void Show(bool isShown)
    {
        Object.SetActive(isShown);
        if (!isShown)
        {
            shown = default;
            return;
        }
        var quests = Game.DailyQuestManager!;
        var now = (
            Item: quests.GetRequestItemTemplate(),
            Collected: quests.GetCollectedItemCount(),
            Requested: quests.GetRequestItemCount(),
            Available: quests.GetCountOfRequestedItemAvailableInCamp()
        );
        if (now == shown)
            return;
        if (now.Item != shown.Item)
            SetItemIcon(now.Item);
        shown = now;
        SetProgress(now.Collected, now.Requested);
        ToggleGiveButton(now.Available > 0);
    }

    public void SetProgress(int current, int requested)
    {
        if (current < requested)
        {
            progress.Show(current, requested);
            return;
        }
        progress.Show(1f, LocalizedText.Daily_Quest_Complete);
        ShowCheckmarkIcon();
    }

    public void ShowCheckmarkIcon() => itemIcon.Icon.ShowPicture("kit_tick");

    /// <summary>The item's name takes the button's place while there is nothing to give.</summary>
    public void ToggleGiveButton(bool isShown)
    {
        giveNowButton.Object.SetActive(isShown);
        giveNowButton.SetText(LocalizedText.Get("Script/WeekBattlePass_3"));
        pipCount.Text = shown.Available.ToThousandthString();
        itemName.Object.SetActive(!isShown);
        itemName.Text = Game.DailyQuestManager!.GetRequestedItemName();
    }

    [Authored]
    public void OnClickGiveNow()
    {
        Game.DailyQuestManager!.CollectAvailableItemsFromCamp();
        AudioManager.Play(AudioManager.SFX_Zevi_TapGiveButton);
    }

    // A plain picture: a live item in the world would take the board's touches.
    private void SetItemIcon(string item)
    {
        itemIcon.Icon.ShowPicture(item);
        itemIcon.SetClick(() => UIUtil.ShowDrawnObjectInfoWindow(item));
    }
}
