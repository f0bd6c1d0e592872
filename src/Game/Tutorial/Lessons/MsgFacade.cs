namespace Zuvivi.Tutorial;

/// <summary>Broadcasts numbered messages to registered receivers, the latest first.</summary>
public static class MsgFacade
{
    public enum MsgType { None, UpdateDiscoveredAndUnlockableCount, UpdateOptionalSelectItemState, UpdateTimeLimitedPackOptionalItemState, UpdateDailyRewardItemState }

    private static List<MsgMediator> mediators => Session.Of<List<MsgMediator>>();

    public static void RegistorMediator(MsgMediator mediator)
    {
        if (!mediators.Contains(mediator))
            mediators.Add(mediator);
    }

    public static void RemoveMediator(MsgMediator mediator) => mediators.Remove(mediator);

    public static void CleanEmptyMediator() => mediators.RemoveAll(static mediator => mediator is Component { IsDestroyed: true });

    public static void SendMsg(int msgId, object? data, params Action[] actions)
    {
        CleanEmptyMediator();
        try
        {
            foreach (var mediator in Enumerable.Reverse(mediators).ToList())
                mediator.HandleMsg(msgId, data, actions);
        }
        catch (Exception e)
        {
            Session.Log.Error($"MsgFacade.sendMsg--msgId:::{(MsgType)msgId}\n{e.Message}\n{e.StackTrace}");
        }
    }
}
