namespace Zuvivi.Events;

/// <summary>Shows how far it is to an event's leaderboard.</summary>
public sealed class UIPanel_EventRankEnter : EventRankPanel
{
    [Authored]
    private UI_CommonSlider slider { get; set; } = null!;

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        slider.SetSlider(EventRankManager.Score, EventRankManager.UnlockScore);
        if (EventRankManager.Score >= EventRankManager.UnlockScore)
            ClickCloseBtnEvent();
    }
}
