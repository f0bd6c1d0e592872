namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class ChallengeActiveManager
{
    public void ResetActive()
    {
        (activeInfo, state) = (null, UtilState.None);
        RequestConfig();
    }
}
