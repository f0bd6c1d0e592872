namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public static partial class MsgFacade
{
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
