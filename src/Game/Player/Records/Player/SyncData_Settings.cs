/*
 * Numbers the player's settings for use as sync keys.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the player's settings.</summary>
public sealed class SyncData_Settings : QVSyncObject
{
    /// <summary>
    /// Runs from Sound at 0 to HideHomeDecoration at 15. The spelling of a member can change
    /// without moving its number, but its place can't.
    /// </summary>
    public enum Keys
    {
        Sound,
        Music,
        Tutorial,
        ChildMode,
        Performance,
        TapConfirm,
        CampAutonomy,
        PlayerName,
        RvChaliceWatchCount,
        RvChaliveWatchTime,
        RvZuviviSleepWatchCount,
        RvZuviviSleepWatchTime,
        IsVizodEnabled,
        PreferZuviviMerge,
        IsLocalNotifications,
        HideHomeDecoration,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
