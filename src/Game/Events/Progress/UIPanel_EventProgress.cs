namespace Zuvivi.Events;

/// <summary>An event's ladder at home, with the button that enters the event.</summary>
public sealed class UIPanel_EventProgress : EventLadderPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventProgress";

    [Authored]
    private EventCountdown countdown { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
    }

    [Authored]
    public void OnClickStartBtn()
    {
        if (Game.InAHomeArea && Game.CanLoadLevel && KXEventManager.GetActiveInfo(eventName) is { IsStart: true })
            KXEventManager.EnterEvent(eventName);
    }

    public void OnClickGoldTicket()
    {
        if (!HasPass)
            AskForPass(OnClickGoldTicketBuyBtn);
    }

    public void OnClickGoldTicketBuyBtn()
    {
        if (GemCost > 0)
            BuyPassForGems(GemCost);
        else
            BuyPassInStore();
    }

    [Authored]
    public void StartAnimImmidieatly() => ticket.StartAnimImmidieatly();

    protected override void Refresh()
    {
        base.Refresh();
        countdown.Run(EndTime, ClickCloseBtnEvent);
        ladder.SetRewardItem(eventName, ReachedLevel, null);
        ticket.Show(packDef, GemCost, HasPass, OnClickGoldTicket);
        ticket.ShowSaleBadge(ShowsSaleBadge);
    }
}
