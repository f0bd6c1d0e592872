namespace Zuvivi.Tutorial;

/// <summary>Broadcasts numbered messages to registered receivers, the latest first.</summary>
public static partial class MsgFacade
{
    public enum MsgType
    {
        None,
        UpdateDiscoveredAndUnlockableCount,
        UpdateOptionalSelectItemState,
        UpdateTimeLimitedPackOptionalItemState,
        UpdateDailyRewardItemState,
    }

    private static List<MsgMediator> mediators => Session.Of<List<MsgMediator>>();

    public static void RegistorMediator(MsgMediator mediator)
    {
        if (!mediators.Contains(mediator))
            mediators.Add(mediator);
    }

    public static void RemoveMediator(MsgMediator mediator) => mediators.Remove(mediator);
}
