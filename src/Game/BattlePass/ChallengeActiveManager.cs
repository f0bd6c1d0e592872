namespace Zuvivi.BattlePass;

/// <summary>The ladder of challenge levels.</summary>
[Pending]
public sealed partial class ChallengeActiveManager : SingletonClass<ChallengeActiveManager>
{
    public void CheckActiveRecord()
    {
    }
}
