namespace Zuvivi.Creatures;

/// <summary>What creatures and enemies shout about.</summary>
public enum ShoutCategoryID
{
    EnemyAppear = 0,
    UserDirect = 1,
    BattleCry = 2,
    Hi = 3,
}
