namespace Zuvivi.Events;

/// <summary>The HUD's bar in the Halloween event: the score's way to the next reward.</summary>
public sealed class UI_HalloweenEventMiniProgress : Component
{
    [Names(ContentKind.Template)]
    public const string Template = "UI_HalloweenEventMiniProgress";

    [Names(ContentKind.Term)]
    private const string Complete = "Script/Daily_Quest_Complete";

    private string eventName = "";
    private string shownScoreItem = "";
    private string shownGift = "";

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private KitIcon iconLeft { get; set; } = null!;

    [Authored]
    private KitIcon iconRight { get; set; } = null!;

    public void Show(string eventName)
    {
        this.eventName = eventName;
        int level = KXEventManager.GetProgressMaxLevel(eventName);
        int last = KXEventManager.GetProgressLength(eventName);
        int reached = KXEventManager.GetProgressScore(eventName, level);
        if (level < last)
            slider.Show(EventRecorder.GetScore(eventName) - reached, KXEventManager.GetProgressScore(eventName, level + 1) - reached);
        else
            slider.Show(1, LocalizedText.Get(Complete));
        ShowItem(iconLeft, ref shownScoreItem, KXEventManager.GetMainSetting_String(eventName, "baseScoreItem"));
        ShowItem(iconRight, ref shownGift, KXEventManager.GetProgressGift(eventName, Math.Min(level + 1, last)).name ?? "");
    }

    [Authored]
    public void Click() => KXEventUIManager.OpenProgressPanel(eventName);

    private static void ShowItem(KitIcon icon, ref string shown, string item)
    {
        if (item != shown || !icon.Item.Exists())
            icon.ShowReward(shown = item);
    }
}
