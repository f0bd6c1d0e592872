using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Cloud;

/// <summary>A packed copy of the camp and the main records, written every four days. Its answer restores the game from it.</summary>
public sealed partial class Player_Backup : MapDocument
{
    public const string CollectionName = "player_backup";

    public static Player_Backup Instance => GetMessage<Player_Backup>(CollectionName)!;

    public static string GetPlayerDataBackup() => BackupText(SaveData_PlayerData.GetSaveDataObject().Backup);

    public static string GetInnerMetricsBackup() => BackupText(InnerMetrics.GetSaveDataObject().Backup);

    public static string? GetZuviviBookBackup() => QVSaveLoad.LoadZuviviBook() is { } book ? BackupText(book.Backup) : null;

    public static string GetBattlepassBackup() => BackupText(BattlePassActivity.Instance.GetSaveDataObject().Backup);

    public static string? GetSignInRewardBackup() =>
        LoginRewardSystem.Instance.GetSaveData() is { } calendar ? BackupText(calendar.Backup) : null;

    public static string GetLevelStatsListBackup() => Json.Write(Level_StatsList.LocalStats());

    public override string GetMessageName() => CollectionName;

    public override void OnSetSuccess() => Player_BaseInfo.Instance.SendBackupTime();

    public override void SyncLocal()
    {
        Data = [];
        if (RunningHome?.GetSaveDataObject() is not { } camp)
            return;
        Data["lastTime"] = Player_BaseInfo.Instance.backup_3Days = TimeUtils.ToUtcTimeStr(QVServices.GetTimerService.UtcNow());
        ServerUtils.SendString(Data, "home", QVSaveLoad.GetSaveStream(camp));
        ServerUtils.SendInt(Data, "curLeafPoints", camp.curLeafPoints);
        ServerUtils.SendString(Data, "monsters", HomeMonstersStream());
        ServerUtils.SendString(Data, "player", GetPlayerDataBackup());
        ServerUtils.SendString(Data, "objectDef", QVSaveLoad.GetSaveStream(SaveData_ObjectDefState.GetSaveDataObject()));
        ServerUtils.SendString(Data, "Tutorial", QVSaveLoad.GetSaveStream(TomeTip.GetSaveDataObject()));
        ServerUtils.SendString(Data, "ZuviviBook", GetZuviviBookBackup());
        ServerUtils.SendString(Data, "inner", GetInnerMetricsBackup());
        ServerUtils.SendString(Data, "BP", GetBattlepassBackup());
        ServerUtils.SendString(Data, "SignInReward", GetSignInRewardBackup());
        ServerUtils.SendString(Data, "LevelStats", GetLevelStatsListBackup());
        is_SyncData = false;
    }

    public override void Parse(string jsonStr)
    {
        // Also for a backup that can't be used: while the flag is set no comparison runs, and nothing is ever uploaded.
        Player_BaseInfo.Instance.RestoreOff();
        if (!jsonStr.StartsWith('{') || !jsonStr.EndsWith('}'))
            return;
        base.Parse(jsonStr);
        if (!Data.ContainsKey("lastTime") || !Data.ContainsKey("home"))
            return;
        Game.SetScreenTransitionProgress(0.1f);
        ServerManager.Restore(BuildRecords, "Player_Backup Parse error!");
    }

    public void Debug_sendData() => SendData();

    private static string BackupText(Action<QVBinaryWriter> backup)
    {
        using var writer = new QVBinaryWriter();
        backup(writer);
        return Convert.ToBase64String(writer.ToArray());
    }

    private Records BuildRecords()
    {
        var camp = FromStream(new SaveData_Level { m_playTimeData = SaveData_Timer.Default }, Text("home"));
        // The compact stream doesn't hold the leaf points or the map's version.
        camp.curLeafPoints = ServerUtils.GetInt(Data, "curLeafPoints");
        camp.m_mapVersion = QVSaveLoad.LoadLevelVersion(Level.LevelHomeID)?.version ?? 0;
        var records = new Records
        {
            [QVSaveLoad.GetLevelFileName(Level.LevelHomeID)] = camp,
            [QVSaveLoad.MONSTERS] = FromStream(new SaveData_OwnedMonsters(Level.LevelHomeID), Text("monsters")),
            [QVSaveLoad.OBJECT_STATES] = FromStream(new SaveData_ObjectDefState(), Text("objectDef")),
        };
        ServerManager.Put(
            records,
            QVSaveLoad.PLAYER,
            ReadBackup<SaveData_PlayerData>("player", static record => record.Restore, "ReadStreamPlayer")
        );
        var tutorial = new SaveData_Tutorial();
        if (Data.ContainsKey("Tutorial") && QVSaveLoad.TryInitFromStream(tutorial, Text("Tutorial")))
            records[QVSaveLoad.TUTORIAL] = tutorial;
        ServerManager.Put(
            records,
            QVSaveLoad.ZUVIVI_BOOK,
            ReadBackup<SaveData_ElvesBook>("ZuviviBook", static record => record.Restore, "ReadStreamZuviviBook")
        );
        ServerManager.Put(
            records,
            QVSaveLoad.METRICS,
            ReadBackup<SaveData_InnerMetrics>("inner", static record => record.Restore, "ReadStreamInner")
        );
        ServerManager.Put(
            records,
            QVSaveLoad.Activity_BattlePass,
            ReadBackup<SaveData_BattlePassActivity>("BP", static record => record.Restore, "ReadStreamBP")
        );
        ServerManager.Put(
            records,
            QVSaveLoad.Activity_SignInReward,
            ReadBackup<SaveData_LoginReward>("SignInReward", static record => record.Restore, "ReadStreamSignInReward")
        );
        try
        {
            Level_StatsList.AddStats(records, ReadMap(Text("LevelStats")));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "Parse backup LevelStats error!");
        }
        Player_BaseInfo.Instance.OnSync(records);
        return records;
    }

    private T? ReadBackup<T>(string key, Func<T, Action<QVBinaryReader>> restore, string step)
        where T : class, new()
    {
        if (!Data.ContainsKey(key))
            return null;
        try
        {
            var record = new T();
            using var reader = new QVBinaryReader(Convert.FromBase64String(Text(key)));
            restore(record)(reader);
            return record;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, step + " error!");
            return null;
        }
    }
}
