namespace Zuvivi.Cloud;

/// <summary>The cloud document with a section for each feature that keeps a state of its own.</summary>
/// <remarks>
/// A restore saves the document's text with the player's record, and the features take their sections once that record is
/// loaded. So a restore that fails changes no feature, and one that is interrupted loses none.
/// </remarks>
public sealed class Player_NewData : ServerMessage
{
    private const string CollectionName = "player_new_data";
    private const string RestoredKey = "RestoredFeatureSections", RestoredCopyKey = "RestoredCopy";
    private const string LastLogin = "pp_llt";
    private const string Tasks = "n_d_task";

    // Not sections of a feature: the whole key-value store, in which all of them note things, and the mails that wait on the device.
    private const string Values = "key_values", Mails = "waiting_mails";

    private static readonly (string Key, Func<object?> Get, Action<string> Parse)[] sections =
    [
        ("last_time", () => TimeUtils.ToUtcTimeStr(MyEasySave.Load(LastLogin, TimeUtils.EpochTime)), text => MyEasySave.Save(LastLogin, TimeUtils.ToServerUTCTime(text))),
        (Tasks, NDTaskMgr.GetSaveData, NDTaskMgr.ParseSaveData),
        ("payment_card", () => PaymentCardListMgr.Instance.GetSaveData(), text => PaymentCardListMgr.Instance.ParseSaveData(text)),
        ("season_puzzle", () => SeasonPuzzleMgr.Instance.GetSaveData(), text => SeasonPuzzleMgr.Instance.ParseSaveData(text)),
        ("mystery_box", () => MysteryBoxMgr.Instance.GetSaveData(), text => MysteryBoxMgr.Instance.ParseSaveData(text)),
        ("starfund", () => StarFundManager.Instance.GetSaveData(), text => StarFundManager.Instance.ParseSaveData(text)),
        ("loginreward_New", () => LoginRewardSystem_New.Instance.GetSaveData(), text => LoginRewardSystem_New.Instance.ParseSaveData(text)),
        ("battlepass_Weekly_Vault", () => BattlePassWeeklyVaultManager.Instance.GetSaveData(), text => BattlePassWeeklyVaultManager.Instance.ParseSaveData(text)),
        ("Tutor_", () => UI_TutorManager.Instance.GetSaveData(), text => UI_TutorManager.Instance.ParseSaveData(text)),
        ("HalloweenExtraPack_", () => HalloweenPackManager.Instance.GetSaveData(), text => HalloweenPackManager.Instance.ParseSaveData(text)),
        ("blackFridayPack", () => BlackFridayManager.Instance.GetSaveData(), text => BlackFridayManager.Instance.ParseSaveData(text)),
        ("card_SaveKey", () => CardManager.Instance.GetSaveData(), text => CardManager.Instance.ParseSaveData(text)),
        ("ThreeChooseOne_SaveData", () => ThreeChooseOneManager.Instance.GetSaveData(), text => ThreeChooseOneManager.Instance.ParseSaveData(text)),
        ("LimitCumulative_SaveData", () => LimitCumulativeManager.Instance.GetSaveData(), text => LimitCumulativeManager.Instance.ParseSaveData(text)),
        ("InfinityPack_SaveData", () => InfinityPackManager.Instance.GetSaveData(), text => InfinityPackManager.Instance.ParseSaveData(text)),
        ("Halloween2024_All", () => Halloween2024Manager.Instance.GetSaveData(), text => Halloween2024Manager.Instance.ParseSaveData(text)),
    ];

    // Rewards that were claimed away from home and wait for it. The copy holds their claims, so it must hold them too.
    private static readonly (string FileId, Func<ISyncObject?> Load)[] waitingRewards =
    [
        (QVSaveLoad.BRING_HOME, QVSaveLoad.LoadBringHomeData),
        (SaveData_HomeRewardList.k_saveFileName, QVSaveLoad.LoadHomeRewardListData),
    ];

    private Dictionary<string, object?> received = [];

    public static Player_NewData Instance => GetMessage<Player_NewData>(CollectionName)!;

    /// <summary>Hands each feature its section of a restored copy. False when the loaded record holds none.</summary>
    public static bool ApplyRestoredSections()
    {
        if (!MyEasySave.HasKey(RestoredKey))
            return false;
        var restored = ReadMap(MyEasySave.Load(RestoredKey));
        MyEasySave.TryDeleteKey(RestoredKey);
        // The program may have ended between the save and this.
        NorvikSdk.TakeFoundCopy(MyEasySave.Load(RestoredCopyKey));
        MyEasySave.TryDeleteKey(RestoredCopyKey);
        foreach (var (position, (key, _, parse)) in sections.Index())
        {
            try
            {
                if (Json.TextOf(restored.GetValueOrDefault(key)) is { } text)
                    parse(text);
                else if (key == Tasks && restored.Count > 0)
                    parse("");
            }
            catch (Exception e)
            {
                MyDebug.LogErrorSp(e, $"player_new_data parse error![pos]{position}");
            }
        }
        ElfInfinityEnergy.Instance.LoadFromRemote();
        return true;
    }

    public override string GetMessageName() => CollectionName;

    public override string GetSaveData()
    {
        var document = sections.ToDictionary(section => section.Key, section => section.Get());
        foreach (var (fileId, load) in waitingRewards)
        {
            if (load() is { } record)
                document[fileId] = record.Export().WriteToJson();
        }
        document[Values] = MyEasySave.GetSyncData().WriteToJson();
        document[Mails] = LocalRecorder.Instance.WaitingMails();
        return Json.Write(document);
    }

    public override void Parse(string jsonStr)
    {
        received = ReadMap(jsonStr);
        is_SyncData = true;
    }

    /// <summary>Adds the rewards that wait for home, and the mails, to the records of a restore.</summary>
    public void OnSync(OrderedDictionary<string, IBinarySerialization> records)
    {
        foreach (var (fileId, _) in waitingRewards)
        {
            if (received.GetValueOrDefault(fileId) is not string text || !QVSyncObject.TryRead(text, out var content))
                continue;
            var record = QVSaveLoad.NewRecord(fileId);
            ((ISyncObject)record).Import(content);
            records[fileId] = record;
        }
        var player = (SaveData_PlayerData)records[QVSaveLoad.PLAYER];
        records[LocalRecorder.FileId] = LocalRecorder.Instance.RecordAfterRestore(received.GetValueOrDefault(Mails) as string, mail => MailRecorder.TryClaimIn(player, mail));
    }

    /// <param name="copy">The version of the copy, if it is another computer's.</param>
    public void OnSync(SaveData_PlayerData record, string copy)
    {
        // Older copies hold the sections alone: the other values stay as they are here.
        if (received.GetValueOrDefault(Values) is string text && QVSyncObject.TryRead(text, out var all))
            record.m_simpleLocalSaveData = all;
        var values = record.m_simpleLocalSaveData ??= new QVSyncObject();
        values.SetValue(RestoredKey, Json.Write(received.Where(static section => section.Key is not (Values or Mails)).ToDictionary()));
        values.SetValue(RestoredCopyKey, copy);
    }
}
