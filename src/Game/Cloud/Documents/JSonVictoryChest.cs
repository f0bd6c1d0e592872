namespace Zuvivi.Cloud;

/// <summary>A victory chest, in the cloud document of the play data.</summary>
public sealed record JSonVictoryChest(string id, string unlock_time, bool is_unlocking)
{
    public static JSonVictoryChest From(SaveData_VictoryChest chest) =>
        new(
            chest.m_chestTemplateName,
            chest.m_timeUnlockStarted.ToString(System.Globalization.CultureInfo.InvariantCulture),
            chest.m_hasStartedUnlocking
        );

    public SaveData_VictoryChest ToRecord() =>
        new()
        {
            m_chestTemplateName = id,
            m_timeUnlockStarted = ServerUtils.ToLong(unlock_time),
            m_hasStartedUnlocking = is_unlocking,
        };
}
