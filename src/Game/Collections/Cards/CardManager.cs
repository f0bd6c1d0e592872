namespace Zuvivi.Collections;

/// <summary>The card album.</summary>
[Pending]
public sealed partial class CardManager : SingletonClass<CardManager>
{
    public void ResponseSendCard(Dictionary<string, object?> resultDic)
    {
    }

    public void ResponseReceiveCard(Dictionary<string, object?> resultDic)
    {
    }

    [Pending] public void OnStart() { }
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void TryDrawCard(DrawnObject? obj) { }
}
