using System.Globalization;
using static Zuvivi.Player.SyncData_EventChallange.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of a challenge with a leaderboard.</summary>
public sealed class SaveData_Event_Challenge : ISyncObject
{
    public const int Format = 2;

    public string m_leaderboardKey = "";
    public bool m_hasPlayerEnteredEvent;

    /// <summary>In seconds since 1970.</summary>
    public long m_timeOfEventEnd;

    public bool m_hasPlayerReceivedFinalReward;
    public string m_rawJson = "";
    public int m_cumulativeScore = -1;

    public SaveData_Event_Challenge() { }

    public SaveData_Event_Challenge(QVBinaryReader reader) => Read(reader);

    public SaveData_Event_Challenge(QVSyncObject sync) => Import(sync);

    public bool IsEventOver() => TimerService.Instance.UtcNow() > DateTime.UnixEpoch.AddSeconds(m_timeOfEventEnd);

    public QVSyncObject Export()
    {
        var sync = new SyncData_EventChallange();
        sync.SetValue(LeaderboardKey, m_leaderboardKey);
        sync.SetValue(HasPlayerEnteredEvent, m_hasPlayerEnteredEvent);
        sync.SetValue(TimeOfEventEnd, m_timeOfEventEnd.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(HasPlayerReceivedFinalReward, m_hasPlayerReceivedFinalReward);
        sync.SetValue(RawJson, m_rawJson);
        sync.SetValue(CumulativeScore, m_cumulativeScore);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_leaderboardKey = sync.GetString(LeaderboardKey) ?? "";
        m_hasPlayerEnteredEvent = sync.GetBool(HasPlayerEnteredEvent);
        m_timeOfEventEnd = sync.GetLong(TimeOfEventEnd);
        m_hasPlayerReceivedFinalReward = sync.GetBool(HasPlayerReceivedFinalReward);
        m_rawJson = sync.GetString(RawJson) ?? "";
        m_cumulativeScore = sync.GetInt(CumulativeScore);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_leaderboardKey);
        writer.Write(m_hasPlayerEnteredEvent);
        writer.Write(m_timeOfEventEnd);
        writer.Write(m_hasPlayerReceivedFinalReward);
        writer.Write(m_rawJson);
        writer.Write(m_cumulativeScore);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
            return;
        m_leaderboardKey = reader.Read<string>();
        m_hasPlayerEnteredEvent = reader.Read<bool>();
        m_timeOfEventEnd = reader.Read<long>();
        m_hasPlayerReceivedFinalReward = reader.Read<bool>();
        m_rawJson = reader.Read<string>();
        if (format >= 2)
            m_cumulativeScore = reader.Read<int>();
    }
}
