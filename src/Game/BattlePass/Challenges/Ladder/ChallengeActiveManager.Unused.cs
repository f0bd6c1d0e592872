namespace Zuvivi.BattlePass;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ChallengeActiveManager
{
    public void ResetActive()
    {
        (activeInfo, state) = (null, UtilState.None);
        RequestConfig();
    }
}
