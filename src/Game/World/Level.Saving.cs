/*
 * Save-side queries of a level: both save objects are null, the camp figures are zero, and
 * TryInitLevelGoal changes nothing.
 */
namespace Zuvivi.Worlds;

public sealed partial class Level
{
    [Pending] public SaveData_Level? GetSaveDataObject() => null;
    [Pending] public SaveData_HomeStats? GetHomeStatsSaveDataObject() => null;
    [Pending] public void TryInitLevelGoal(SaveData_Goal goalData) { }
    [Pending] public static long TryGetCampHighScore() => 0;
    [Pending] public static int TryGetCampHealLand() => 0;
}
