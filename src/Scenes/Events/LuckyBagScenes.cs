namespace Zuvivi.Scenes;

/// <summary>The lucky bags of an event, with the first one free and while it waits.</summary>
internal static class LuckyBagScenes
{
    [Scene("lucky-bags")]
    public static void Free() => Show("Bees", TimeSpan.Zero);

    [Scene("lucky-bags-waiting")]
    public static void Waiting() => Show("Moles", TimeSpan.FromMinutes(150));

    private static void Show(string eventName, TimeSpan wait)
    {
        EventCommands.Open(eventName);
        EventRecorder.SetKXEventLuckyBagCard01CollectTime(eventName, Since.Now + wait);
        UIManager.Show(new UI_CommonEventDef(eventName, EventLuckyBagManager.panelName), UILayer.Popup);
    }
}
