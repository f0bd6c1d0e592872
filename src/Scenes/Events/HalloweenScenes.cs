namespace Zuvivi.Scenes;

/// <summary>The ladder of the Halloween event and its pass packs.</summary>
internal static class HalloweenScenes
{
    private const string Event = "Halloween";

    [Scene("event-halloween")]
    public static void Ladder()
    {
        EventCommands.Open(Event);
        EventRecorder.SetScore(Event, 1980);
        EventRecorder.SetHalloweenPassPackBuyRecord(Event, 1, true);
        UIManager.Show(new UI_CommonEventDef(Event, UIPanel_HalloweenEventProgress.Panel));
    }

    [Scene("event-halloween-pass")]
    public static void PassPack()
    {
        EventCommands.Open(Event);
        EventRecorder.SetHalloweenPassPackBuyRecord(Event, 1, true);
        UIManager.Show(
            new UI_CommonPackDefinition(HalloweenPassPackManager.PacksOf(Event, 2), UIPanel_HalloweenPassPack.Panel, Event),
            UILayer.Popup
        );
    }
}
