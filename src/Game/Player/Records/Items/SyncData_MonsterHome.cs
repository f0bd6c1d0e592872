/*
 * Turns item keys of a creature home's sync object into names, by giving SaveRecord.KeyName its
 * own enum.
 */
namespace Zuvivi.Player;

/// <summary>The keys of a creatures' home.</summary>
public sealed class SyncData_MonsterHome : QVSyncObject
{
    public enum Keys
    {
        SleeperGuids,
        RelaxerGuids,
        SleepTimeAppointment,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
