/*
 * Fills and exposes the table of step makers; registering a name again replaces its function, and
 * the returned dictionary is the live one.
 */
namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public sealed partial class GameProtoTypeActionManager
{
    public void RegistGameAction(string actionName, Func<ActionBase> delegateFunc) => registGameActionCreateDic_[actionName] = delegateFunc;

    public Dictionary<string, Func<ActionBase>> GetRegistGameActionCreateDic() => registGameActionCreateDic_;
}
