namespace Zuvivi.Events;

/// <summary>What the ship and the Halloween type share: tapped items give points, which climb through ten levels and bring tips.</summary>
public abstract class PointEventManager<T> : EventManagerBase<T>
    where T : PointEventManager<T>, new()
{
    public const int PointLevelCount = 10;

    private Dictionary<string, int> pointItems = [];

    /// <summary>The points that each level takes, and the tips on the way.</summary>
    public PointLadder Ladder { get; private set; } = new([], []);

    protected abstract int TotalPoint { get; }

    /// <summary>0 for an item that gives none.</summary>
    public int GetItemPoint(string templateName) => pointItems.GetValueOrDefault(templateName);

    /// <summary>Sets the current event, and rebinds the point widget from the event type that used it last.</summary>
    protected void TakeEvent(string name, string levelsKey, string itemsKey, string tipsKey)
    {
        eventName = name;
        pointItems = EventTypeUtil.Setting<Dictionary<string, int>>(name, itemsKey);
        var ladder = Ladder = new PointLadder(
            EventTypeUtil.Setting<List<int>>(name, levelsKey),
            EventTypeUtil.Setting<Dictionary<string, int>>(name, tipsKey)
        );
        EventPointSystem.Instance.Set(
            points => ladder.GetPointLevel(points) >= PointLevelCount,
            () => TotalPoint,
            ladder.GetLevelNum,
            points => ladder.GetLevelPoint(ladder.GetPointLevel(points) + 1)
        );
    }

    /// <summary>The tip that the points have reached; "" when there is none or it was read.</summary>
    protected string GetUnreadTip() => Ladder.GetTomTip(TotalPoint) is var tip && !TomeTip.EverViewed(tip) ? tip : "";
}
