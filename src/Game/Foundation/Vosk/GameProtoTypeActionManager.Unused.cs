namespace Zuvivi.Vosk;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GameProtoTypeActionManager
{
    public void RegistGameAction(string actionName, Func<ActionBase> delegateFunc) => registGameActionCreateDic_[actionName] = delegateFunc;

    public Dictionary<string, Func<ActionBase>> GetRegistGameActionCreateDic() => registGameActionCreateDic_;
}
