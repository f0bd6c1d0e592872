/*
 * Entry points for a level's end; with empty bodies, they leave all state unchanged.
 */
namespace Zuvivi.Worlds;

public sealed partial class Level
{
    [Pending] public void BringHomeMenuDone() { }
    [Pending] public void LevelComplete_LockInLevelStats() { }
    [Pending] public void LevelComplete_LockInAccomplishedGoals() { }
    [Pending] public void LevelComplete_LockInAnyProgressRewards() { }
}
