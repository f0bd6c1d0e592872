using System.Globalization;

namespace Zuvivi.BattlePass;

/// <summary>The pass of the month: thirty levels, each with a task, a free reward and a gold reward.</summary>
public sealed partial class BattlePassActivity : SingletonClass<BattlePassActivity>
{
    public const int LEVEL_MAX = 30;

    /// <summary>Belongs to the score, which is saved but decides nothing.</summary>
    public const int LEVEL_STEP_SCORE = 50;

    private const string LeftKey = "BattlePass_Left";
    private const string OldLeftMonthKey = "ES_BP_LM";

    private int m_curentLevel;
    private int m_curentScore;
    private bool[] m_receiveNormal = [];
    private bool[] m_receivePay = [];
    private TimeStamp m_payGoldTime = TimeStamp.TimeZero;
    private TimeStamp m_clearPayTime = TimeStamp.TimeZero;
    private bool isMonthCheckDue;

    public BattlePassActivity() => StartMonth();

    /// <summary>The month that the state belongs to, 1 to 12.</summary>
    public int MonthlyIndex { get; private set; }

    /// <summary>The year of that month; 0 until the server's time is known, when the save doesn't tell.</summary>
    public int Year { get; private set; }

    /// <summary>The pass is switched on.</summary>
    public bool isOpenConfig { get; set; } = true;

    /// <summary>The home's fog area D has lifted.</summary>
    public bool isUnlock { get; private set; }

    /// <summary>The month has been compared with the server's time since the pass was loaded.</summary>
    public bool IsMonthSettled => !isMonthCheckDue;

    private static BattlePassSystem? Screen => BattlePassSystem.Instance;

    public void Initialize()
    {
        BattlePassData.Load();
        ReLoadGameFromSave();
    }

    public void ReLoadGameFromSave()
    {
        if (QVSaveLoad.LoadBattlePassActivity() is { IsBlank: false } record)
            InitFromSaveData(record);
        else
            InitBattlePass();
        isMonthCheckDue = true;
        CheckMonth();
    }

    public void OnUpdatePer1s()
    {
        CheckMonth();
        // The game ended while the last star flew.
        if (Completed)
            TryComplete(false, 0);
        if (
            Screen is { IsButtonOn: false }
            && isOpenConfig
            && Game.InAHomeArea
            && IsHomeFogGone
            && HudButtons.Find("Btn_Season").IsPresented
            && !UI_TutorManager.Instance.IsTutoring()
        )
        {
            Screen?.ShowOrHideSystem();
            MysteryBoxMgr.Instance.ShowOrHideBtn();
        }
    }

    /// <summary>Starts a new month if one has begun: once after each load, and each time that the date was in doubt, as soon as it is confirmed.</summary>
    public void CheckMonth()
    {
        // While the game is put together again, the player's record can't be saved with the pass.
        isMonthCheckDue |= Since.IsInDoubt;
        if (!isMonthCheckDue || Since.IsInDoubt || QVSaveLoad.IsHeld(SavingHold.Reloading))
            return;
        isMonthCheckDue = false;
        CompetitionSeason.Instance.UpdateSeason();
        var now = TimeUtils.UtcNow;
        if (Year == 0)
            Year = now.Year;
        if (!IsMonthOf(now))
            ChangeMonth();
        if (!PeriodRecorder.Instance.IsBehind)
            SettleGoldPass();
        // A wrong date may have ended what it brings.
        if (IsPayGoldPass)
            AddGoldPassBuffs();
    }

    public void InitBattlePass()
    {
        StartMonth();
        SetLevel(0);
    }

    /// <summary>Begins the current month. Unclaimed rewards, the gold pass and its buffs are gone.</summary>
    public void Reset()
    {
        RemovePayTimes();
        BuffImproveManager.Instance.ClearAllBattlePassBuff();
        InitBattlePass();
        SaveData();
        Screen?.Reset();
    }

    public void CheckUnlockCondition()
    {
        if (Game.InAHomeArea)
            isUnlock = Board.Instance?.m_fogMap?.IsUnLockedFogArea(FogGroupID.D) != false;
    }

    public bool IsOpen() => isOpenConfig;

    /// <summary>The pass may greet the player.</summary>
    public bool IsGreetingDue => isOpenConfig && isUnlock && HudButtons.Find("Btn_Season").IsPresented;

    public void SetScore(int score)
    {
        m_curentScore = score;
        SaveData();
    }

    public void SaveData() => SaveWithin(0);

    public SaveData_BattlePassActivity GetSaveDataObject() =>
        new()
        {
            curentLevel = m_curentLevel,
            curentScore = m_curentScore,
            receiveNormal = [.. m_receiveNormal],
            receivePay = [.. m_receivePay],
            monthly = MonthlyIndex,
            year = Year,
            isPayGoldPass = IsPayGoldPass,
            payGoldTime = new(m_payGoldTime.GetTime()),
            clearPayTime = new(m_clearPayTime.GetTime()),
            nextLevelTimesDoneSoFar = TimesDoneSoFar + timesUnderway,
            hasPayLastCard_Normal = LastPayCardHasPaid_Normal,
            hasPayLastCard_PayGoldPass = LastPayCardHasPaid_Pay,
            togiveCards = toGiveBattlepassCards.ConvertAll(static month => month.Ticks.ToString(CultureInfo.InvariantCulture)),
        };

    public void InitFromSaveData(SaveData_BattlePassActivity record)
    {
        isMonthCheckDue = false;
        (m_curentScore, MonthlyIndex, Year, IsPayGoldPass) = (record.curentScore, record.monthly, record.year, record.isPayGoldPass);
        (m_receiveNormal, m_receivePay) = (ForAllLevels(record.receiveNormal), ForAllLevels(record.receivePay));
        (m_payGoldTime, m_clearPayTime) = (new TimeStamp(record.payGoldTime.m_timestamp), new TimeStamp(record.clearPayTime.m_timestamp));
        (LastPayCardHasPaid_Normal, LastPayCardHasPaid_Pay) = (record.hasPayLastCard_Normal, record.hasPayLastCard_PayGoldPass);
        toGiveBattlepassCards = record.togiveCards.ConvertAll(static ticks => new DateTime(
            Math.Clamp(ServerUtils.ToLong(ticks), 0, DateTime.MaxValue.Ticks),
            DateTimeKind.Utc
        ));
        timesUnderway = 0;
        MoveTo(record.curentLevel, record.nextLevelTimesDoneSoFar);
    }

    private static bool[] ForAllLevels(bool[] claims) => [.. Enumerable.Range(0, LEVEL_MAX).Select(claims.ElementAtOrDefault)];

    // The new date may be a wrong clock's. So the month that is left is kept, and comes back when the clock is set right.
    private void ChangeMonth()
    {
        using var save = QVSaveLoad.Together();
        TakeOverLeftMonth();
        var left = GetSaveDataObject();
        Reset();
        if (
            !QVSyncObject.TryRead(
                LeftRuns.Change(LeftKey, NameOf(left), left.Export().WriteToJson(), NameOf(GetSaveDataObject())) ?? "",
                out var kept
            )
        )
            return;
        var begun = new SaveData_BattlePassActivity();
        begun.Import(kept);
        begun.togiveCards = left.togiveCards;
        InitFromSaveData(begun);
        SaveData();
        Screen?.Reset();
    }

    // Older games kept only the last one, in a record of its own or as text.
    private static void TakeOverLeftMonth()
    {
        var left = QVSaveLoad.Load<SaveData_BattlePassActivity>(QVSaveLoad.Activity_BattlePassLeft);
        if (left is null && QVSyncObject.TryRead(MyEasySave.Load(OldLeftMonthKey), out var tree))
            (left = new()).Import(tree);
        if (left is null)
            return;
        LeftRuns.Change(LeftKey, NameOf(left), left.Export().WriteToJson(), "");
        QVSaveLoad.ClearGameData(QVSaveLoad.Activity_BattlePassLeft);
        MyEasySave.TryDeleteKey(OldLeftMonthKey);
    }

    private static string NameOf(SaveData_BattlePassActivity month) => $"{month.year} {month.monthly}";

    private void SaveWithin(float seconds) => QVSaveLoad.SaveWithLevel(QVSaveLoad.Activity_BattlePass, GetSaveDataObject, seconds);

    private bool IsMonthOf(DateTime date) => (Year, MonthlyIndex) == (date.Year, date.Month);

    private void StartMonth()
    {
        var now = TimeUtils.UtcNow;
        (Year, MonthlyIndex) = (now.Year, now.Month);
        (m_receiveNormal, m_receivePay) = (new bool[LEVEL_MAX], new bool[LEVEL_MAX]);
        IsPayGoldPass = LastPayCardHasPaid_Normal = LastPayCardHasPaid_Pay = false;
    }
}
