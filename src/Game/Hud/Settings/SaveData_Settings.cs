using System.Globalization;
using Keys = Zuvivi.Player.SyncData_Settings.Keys;

namespace Zuvivi.Hud;

/// <summary>The save record of the player's settings.</summary>
public sealed class SaveData_Settings : ISyncObject, IBinarySerialization
{
    // 2  performance           6  rewarded videos
    // 3  tap confirm           7  the test flag
    // 4  camp autonomy         8  merges of five
    // 5  the name              9  notifications, decorations
    public const int Format = 9;

    public bool m_soundOn;
    public bool m_musicOn;
    public bool m_tutorialOn;
    public bool m_noPurchaseModeOn;

    /// <summary>1 for performance, 0 to spare the battery.</summary>
    public float m_performanceVsBatteryRatio;

    public bool m_tapConfirmOn;
    public bool m_campAutonomyOn;

    /// <summary>Always empty.</summary>
    public string m_playerName = "";

    public int m_rvChaliceWatchCount;
    public long m_rvChaliceWatchTime;
    public int m_rvZuviviSleepWatchCount;
    public long m_rvZuviviSleepWatchTime;
    public bool m_isVizodEnabled;
    public bool m_preferZuviviMerge;
    public bool m_isLocalNotificationsOn;
    public bool m_hideHomeDecoration;

    public SaveData_Settings() { }

    public SaveData_Settings(QVBinaryReader reader) => Read(reader);

    /// <summary>A record of how the game is set now.</summary>
    public static SaveData_Settings GetSaveDataObject() =>
        new()
        {
            m_soundOn = AudioManager.IsSoundOn,
            m_musicOn = MusicManager.IsMusicOn,
            m_tutorialOn = Game.TutorialOn,
            m_noPurchaseModeOn = Game.NoPurchaseModeOn,
            m_performanceVsBatteryRatio = Modal_Battery.GetPerformanceAsFloat(),
            m_tapConfirmOn = Game.TapConfirmSettingOn,
            m_campAutonomyOn = Game.CampAutonomyOn,
            m_rvChaliceWatchCount = Game.player.rvChaliceWatchCount,
            m_rvChaliceWatchTime = Game.player.rvChaliceWatchTime,
            m_rvZuviviSleepWatchCount = Game.player.rvZuviviSleepWatchCount,
            m_rvZuviviSleepWatchTime = Game.player.rvZuviviSleepWatchTime,
            m_isVizodEnabled = Game.player.isVizodEnabled,
            m_preferZuviviMerge = UI_TutorDoAction.PlayersMergeSettings.PrefersFive,
            m_isLocalNotificationsOn = UPushNotification.isLocalNotificationsOn,
            m_hideHomeDecoration = Game.IsHideHomeDecoration,
        };

    /// <summary>Sets the game as the record says. Sound and music wait until they are there.</summary>
    public void InitSettingsFromSaveData()
    {
        Game.TutorialOn = m_tutorialOn;
        Game.NoPurchaseModeOn = m_noPurchaseModeOn;
        Modal_Battery.InitPerformanceWithFloat(m_performanceVsBatteryRatio);
        Game.TapConfirmSettingOn = m_tapConfirmOn;
        Game.CampAutonomyOn = m_campAutonomyOn;
        Game.PreferZuviviMerge5 = m_preferZuviviMerge;
        var player = Game.player;
        (player.rvChaliceWatchCount, player.rvChaliceWatchTime) = (m_rvChaliceWatchCount, m_rvChaliceWatchTime);
        player.ResetRvChaliceCount();
        (player.rvZuviviSleepWatchCount, player.rvZuviviSleepWatchTime) = (m_rvZuviviSleepWatchCount, m_rvZuviviSleepWatchTime);
        player.ResetRvZuviviSleepCount();
        player.isVizodEnabled = m_isVizodEnabled;
        UPushNotification.isLocalNotificationsOn = m_isLocalNotificationsOn;
        Game.IsHideHomeDecoration = m_hideHomeDecoration;
    }

    public QVSyncObject Export()
    {
        var sync = new SyncData_Settings();
        sync.SetValue(Keys.Sound, m_soundOn);
        sync.SetValue(Keys.Music, m_musicOn);
        sync.SetValue(Keys.Tutorial, m_tutorialOn);
        sync.SetValue(Keys.ChildMode, m_noPurchaseModeOn);
        sync.SetValue(Keys.Performance, m_performanceVsBatteryRatio);
        sync.SetValue(Keys.TapConfirm, m_tapConfirmOn);
        sync.SetValue(Keys.CampAutonomy, m_campAutonomyOn);
        sync.SetValue(Keys.PlayerName, m_playerName);
        sync.SetValue(Keys.RvChaliceWatchCount, m_rvChaliceWatchCount);
        sync.SetValue(Keys.RvChaliveWatchTime, m_rvChaliceWatchTime.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(Keys.RvZuviviSleepWatchCount, m_rvZuviviSleepWatchCount);
        sync.SetValue(Keys.RvZuviviSleepWatchTime, m_rvZuviviSleepWatchTime.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(Keys.IsVizodEnabled, m_isVizodEnabled);
        sync.SetValue(Keys.PreferZuviviMerge, m_preferZuviviMerge);
        sync.SetValue(Keys.IsLocalNotifications, m_isLocalNotificationsOn);
        sync.SetValue(Keys.HideHomeDecoration, m_hideHomeDecoration);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_soundOn = sync.GetBool(Keys.Sound);
        m_musicOn = sync.GetBool(Keys.Music);
        m_tutorialOn = sync.GetBool(Keys.Tutorial);
        m_noPurchaseModeOn = sync.GetBool(Keys.ChildMode);
        m_performanceVsBatteryRatio = sync.GetFloat(Keys.Performance);
        m_tapConfirmOn = sync.GetBool(Keys.TapConfirm);
        m_campAutonomyOn = sync.GetBool(Keys.CampAutonomy);
        m_playerName = sync.GetString(Keys.PlayerName) ?? "";
        m_rvChaliceWatchCount = sync.GetInt(Keys.RvChaliceWatchCount);
        m_rvChaliceWatchTime = sync.GetLong(Keys.RvChaliveWatchTime);
        m_rvZuviviSleepWatchCount = sync.GetInt(Keys.RvZuviviSleepWatchCount);
        m_rvZuviviSleepWatchTime = sync.GetLong(Keys.RvZuviviSleepWatchTime);
        m_isVizodEnabled = sync.GetBool(Keys.IsVizodEnabled);
        m_preferZuviviMerge = sync.GetBool(Keys.PreferZuviviMerge);
        m_isLocalNotificationsOn = sync.GetBool(Keys.IsLocalNotifications);
        m_hideHomeDecoration = sync.GetBool(Keys.HideHomeDecoration);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_soundOn);
        writer.Write(m_musicOn);
        writer.Write(m_tutorialOn);
        writer.Write(m_noPurchaseModeOn);
        writer.Write(m_performanceVsBatteryRatio);
        writer.Write(m_tapConfirmOn);
        writer.Write(m_campAutonomyOn);
        writer.Write(m_playerName);
        writer.Write(m_rvChaliceWatchCount);
        writer.Write(m_rvChaliceWatchTime);
        writer.Write(m_rvZuviviSleepWatchCount);
        writer.Write(m_rvZuviviSleepWatchTime);
        writer.Write(m_isVizodEnabled);
        writer.Write(m_preferZuviviMerge);
        writer.Write(m_isLocalNotificationsOn);
        writer.Write(m_hideHomeDecoration);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format >= 1)
        {
            m_soundOn = reader.Read<bool>();
            m_musicOn = reader.Read<bool>();
            m_tutorialOn = reader.Read<bool>();
            m_noPurchaseModeOn = reader.Read<bool>();
        }
        m_performanceVsBatteryRatio = format >= 2 ? reader.Read<float>() : 1;
        m_tapConfirmOn = format >= 3 && reader.Read<bool>();
        m_campAutonomyOn = format < 4 || reader.Read<bool>();
        if (format >= 5)
            m_playerName = reader.Read<string>();
        if (format >= 6)
        {
            m_rvChaliceWatchCount = reader.Read<int>();
            m_rvChaliceWatchTime = reader.Read<long>();
            m_rvZuviviSleepWatchCount = reader.Read<int>();
            m_rvZuviviSleepWatchTime = reader.Read<long>();
        }
        if (format >= 7)
            m_isVizodEnabled = reader.Read<bool>();
        if (format >= 8)
            m_preferZuviviMerge = reader.Read<bool>();
        if (format >= 9)
        {
            m_isLocalNotificationsOn = reader.Read<bool>();
            m_hideHomeDecoration = reader.Read<bool>();
        }
    }
}
