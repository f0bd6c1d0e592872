namespace Zuvivi.Creatures;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Enemy
{
    public static void TryForceAllEnemiesToIdle()
    {
        foreach (var enemy in Enemies)
            enemy.SetToIdleIfInterruptible(allowForceDropOfItem: true, allowDestructionOfDropItem: false);
    }
}
