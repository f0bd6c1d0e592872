using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>The ladders, offers and packs of the live events, each in another event's look.</summary>
internal static class EventPanelScenes
{
    [Scene("event-ladder")]
    public static void Ladder() => Show("Bees", 1240, UIPanel_EventProgress.Panel);

    [Scene("event-ladder-gold")]
    public static void GoldLadder() => Show("Tea", 3900, UIPanel_EventProgress.Panel, hasPass: true);

    [Scene("event-ladder-inside")]
    public static void InnerLadder() => Show("Clover", 720, UIPanel_EventInnerProgress.Panel);

    [Scene("event-gold-pass")]
    public static void GoldPass() =>
        SceneAttachment.StartRoutine(Then(Ladder, static panel => ((UIPanel_EventProgress)panel).OnClickGoldTicket()));

    [Scene("event-notice")]
    public static void Notice()
    {
        List("Picnic", 11.5);
        UIManager.Show(new UI_CommonEventDef("Picnic", UIPanel_EventNotice.Panel));
    }

    [Scene("event-end-pack")]
    public static void EndPack() => Show("Moles", 2950, UIPanel_EventEndPack.Panel);

    [Scene("event-double")]
    public static void DoubleReward() => Show("Moles", 2950, UIPanel_EventDoubleReward.Panel);

    [Scene("event-double-drawn")]
    public static void DoubleRewardDrawn() => SceneAttachment.StartRoutine(Then(DoubleReward, static panel =>
            {
                Currencies.SetCurrencyAmount(CurrencyID.Premium, 250, false, "scene");
                ((UIPanel_EventDoubleReward)panel).OnClickShuffleBtn(EventDoubleDraw.CostOf(0));
                // A saved draw would drop into the camp when the scene is closed.
                EventRecorder.DeleteData("Moles");
            }));

    [Scene("event-goals")]
    public static void Goals()
    {
        List("Clover", -30);
        UIManager.Instance!.OpenUIPanel(
            UIPanel_ShowEventMissionReward.Panel,
            UILayer.Popup,
            afferentData: new UIPanel_ShowEventMissionReward.Progress("Clover", 7, 12)
        );
    }

    [Scene("event-value-pack")]
    public static void ValuePack() => ShowPacks("Bees");

    [Scene("event-elf-packs")]
    public static void ElfPacks() => ShowPacks("Tea");

    private static void List(string eventName, double hoursToStart)
    {
        var start = TimeUtils.UtcNow.AddHours(hoursToStart);
        KXEventManager.LoadEventConfig(
            new ActiveInfo { activeName = eventName, times = [ActiveTime.Of(start.AddDays(-1), start, start.AddDays(3))] }
        );
    }

    private static void ShowPacks(string eventName)
    {
        List(eventName, -30);
        EventRecorder.SetKXEventElfPackBuyRecord(eventName, 1, 2);
        KXEventUIManager.OpenValuePacks(eventName);
    }

    private static void Show(string eventName, int score, string panel, bool hasPass = false)
    {
        List(eventName, -30);
        EventRecorder.SetScore(eventName, score);
        EventRecorder.SetGoldPassState(eventName, hasPass);
        UIManager.Show(new UI_CommonEventDef(eventName, panel));
    }

    private static IEnumerator Then(Action open, Action<PopupUIBase> act)
    {
        open();
        var panel = UIManager.GetCurrentActiveUI()!;
        yield return Wait.Seconds(0.1f);
        act(panel);
    }
}
