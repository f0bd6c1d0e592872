namespace Zuvivi.Events;

/// <summary>The small ladder on the HUD of an event's level: the steps reached, and the points and reward of the next one.</summary>
public sealed class UI_NormalEventMiniProgress : Component
{
    [Names(ContentKind.Template)]
    public const string Template = "UI_NormalEventMiniProgress";

    [Authored]
    private SceneObject container { get; set; } = null!;

    [Authored]
    private KitBar bar { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon baseScoreItemContainer { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon rewardContainer { get; set; } = null!;

    [Authored]
    private SceneObject progressContainer { get; set; } = null!;

    public void Show(string eventName)
    {
        container.OnClick(() => KXEventUIManager.OpenProgressPanel(eventName));
        int level = KXEventManager.GetProgressMaxLevel(eventName);
        int length = KXEventManager.GetProgressLength(eventName);
        int index = 0;
        foreach (var step in progressContainer.Children)
            step.Find("Light")!.SetActive(index++ < level);
        ShowItem(baseScoreItemContainer, KXEventManager.GetMainSetting_String(eventName, "baseScoreItem"));
        ShowItem(rewardContainer, KXEventManager.GetProgressGift(eventName, Math.Min(level + 1, length)).name ?? "");
        if (level >= length)
        {
            bar.Show(1f, LocalizedText.Get("Script/Daily_Quest_Complete"));
            return;
        }
        int reached = KXEventManager.GetProgressScore(eventName, level);
        int have = EventRecorder.GetScore(eventName) - reached;
        int need = KXEventManager.GetProgressScore(eventName, level + 1) - reached;
        bar.Show((float)have / need, FormattableString.Invariant($"{have}/{need}"));
    }

    // Every find that is scored redraws the widget, and most leave the icons as they are.
    private static void ShowItem(Component_DrawnObjectIcon icon, string item)
    {
        if (icon.TemplateNameOfDrawnObject != item)
            DrawnObject.CreateIcon_ForUI(item, icon, false);
    }
}
