namespace Zuvivi.Scenes;

/// <summary>The small ladder on the HUD of an event's level.</summary>
internal static class EventWidgetScenes
{
    [Scene("event-mini-ladder", Backdrop.Camp, NoCloseButton = true)]
    public static void MiniLadder()
    {
        KXEventManager.LoadEventConfig("Bees");
        EventRecorder.SetScore("Bees", 7760);
        var place = CommonUISystem.Instance!.mainPanel!.Object.Find("LeftPip/UI_EventMinProgress/Container")!;
        var widget = place.GetBelow<UI_NormalEventMiniProgress>()
            ?? UIPoolManager.Instance!.Spawn(UI_NormalEventMiniProgress.Template, place)!.Get<UI_NormalEventMiniProgress>()!;
        widget.Show("Bees");
    }
}
