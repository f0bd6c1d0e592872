namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public sealed partial class Enemy
{
    public static void TryForceAllEnemiesToIdle()
    {
        foreach (var enemy in Enemies)
            enemy.SetToIdleIfInterruptible(allowForceDropOfItem: true, allowDestructionOfDropItem: false);
    }
}
