/*
 * Copies a chest record into a VictoryChestVO, giving the start time as the clamped UTC date, not
 * the raw number.
 */
namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_VictoryChest
{
    public VictoryChestVO ToVictoryChestVO() =>
        new()
        {
            m_chestTemplateName = m_chestTemplateName,
            m_timeUnlockStarted = UnlockStarted,
            m_hasStartedUnlocking = m_hasStartedUnlocking,
        };
}
