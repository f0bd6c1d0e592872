/*
 * Turns item keys of a construction site's sync object into names, by handing SaveRecord.KeyName
 * its own enum.
 */
namespace Zuvivi.Player;

/// <summary>The keys of a construction site.</summary>
public sealed class SyncData_Constructible : QVSyncObject
{
    public enum Keys
    {
        TargetTemplateName,
        TimeLeft,
        SpeedUpCost,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
