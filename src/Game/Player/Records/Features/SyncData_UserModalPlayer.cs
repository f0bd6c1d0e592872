/*
 * Supplies the profile's sync object with its own set of keys: GetKeyString hands the item key to
 * SaveRecord.KeyName together with Keys.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the player's saved profile.</summary>
public sealed class SyncData_UserModalPlayer : QVSyncObject
{
    /// <summary>Keys without a name.</summary>
    public const Keys Sex = (Keys)14;
    public const Keys PlayGameTime = (Keys)15;
    public const Keys WonderItems = (Keys)16;

    public enum Keys
    {
        ProfilePicUrl,
        Name,
        CampName,
        Tag,
        ZuviviPower,
        ZuvivisDiscovered,
        Score,
        StarCount,
        BestLevelId,
        LintrovaId,
        Disabled,
        GuildId,
        GuildRole,
        /// <summary>
        /// This is 13; a name added after it would get 14, the value that Sex already holds.
        /// </summary>
        GoogleAchieveMonsterNumber,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
