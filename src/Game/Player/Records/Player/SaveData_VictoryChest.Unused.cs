namespace Zuvivi.Player;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SaveData_VictoryChest
{
    public VictoryChestVO ToVictoryChestVO() =>
        new() { m_chestTemplateName = m_chestTemplateName, m_timeUnlockStarted = UnlockStarted, m_hasStartedUnlocking = m_hasStartedUnlocking };
}
