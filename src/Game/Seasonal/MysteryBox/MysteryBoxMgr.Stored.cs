namespace Zuvivi.Seasonal;

// The values stored in the player record.
public sealed partial class MysteryBoxMgr
{
    private const string ES_MysteryBox_LastTime = "ES_MB_LT";
    private const string ES_MysteryBox_TicketAmount = "ES_MB_TA";
    private const string ES_MysteryBox_QuotaPackState_1 = "ES_MB_QPS_1";
    private const string ES_MysteryBox_PackLayer = "ES_MB_PL";
    private const string ES_MysteryBox_WatchADTime = "ES_MB_WT";
    private const string ES_MysteryBox_FreeDrawState = "ES_MB_FDS";
    private const string ES_MysteryBox_AccumulateTimes = "ES_MB_AT";
    private const string ES_MysteryBox_TempSave = "ES_MB_TS";

    public bool HasWatchedAdToday => !Since.IsNewDay(GetWatchADTime());

    /// <summary>The time of the last half-month reset.</summary>
    public DateTime GetLastTime() => MyEasySave.Load(ES_MysteryBox_LastTime, TimeUtils.EpochTime);

    public void SetLastTime(DateTime value) => MyEasySave.Save(ES_MysteryBox_LastTime, value);

    public int GetTicketAmount() => MyEasySave.Load(ES_MysteryBox_TicketAmount, 0);

    public void SetTicketAmount(int value) => MyEasySave.Save(ES_MysteryBox_TicketAmount, value);

    /// <summary>One count for all limited packs.</summary>
    public int GetQuotaPackBuyTimes() => MyEasySave.Load(ES_MysteryBox_QuotaPackState_1, 0);

    public void SetQuotaPackBuyTimes(int value) => MyEasySave.Save(ES_MysteryBox_QuotaPackState_1, value);

    public int GetPackLayer() => MyEasySave.Load(ES_MysteryBox_PackLayer, 0);

    public void SetPackLayer(int value) => MyEasySave.Save(ES_MysteryBox_PackLayer, value);

    public DateTime GetWatchADTime() => MyEasySave.Load(ES_MysteryBox_WatchADTime, TimeUtils.EpochTime);

    public void SetWatchADTime(DateTime value) => MyEasySave.Save(ES_MysteryBox_WatchADTime, value);

    public bool GetFreeDrawState() => MyEasySave.Load(ES_MysteryBox_FreeDrawState, false);

    public void SetFreeDrawState(bool value) => MyEasySave.Save(ES_MysteryBox_FreeDrawState, value);

    /// <summary>Draws since the last special reward.</summary>
    public int GetAccumulateTimes() => MyEasySave.Load(ES_MysteryBox_AccumulateTimes, 0);

    public void SetAccumulateTimes(int value) => MyEasySave.Save(ES_MysteryBox_AccumulateTimes, value);
}
