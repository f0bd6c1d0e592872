namespace Zuvivi.Tutorial;

/// <summary>Receives what <see cref="MsgFacade"/> broadcasts.</summary>
public interface MsgMediator
{
    void HandleMsg(int msgId, object? data, Action[] actions);
}
