namespace Zuvivi.BattlePass;

/// <summary>The tickets and the ladder progress of the current window.</summary>
public sealed class ChallengeActiveRecorder() : RunRecorder(recordKey)
{
    public const string recordKey = "ChallengeActiveRecorder";

    public static ChallengeActiveRecorder Instance => CustomSaveData.GetInstance().GetRecorder<ChallengeActiveRecorder>(recordKey)!;

    public int GetTicketNum() => ServerUtils.GetInt(Record, "ticketNum");

    public void SetTicketNum(int count) => Record["ticketNum"] = count;

    public int GetBuyTicketNum() => ServerUtils.GetInt(Record, "buyTicketNum");

    public void SetBuyTicketNum(int count) => Record["buyTicketNum"] = count;

    /// <summary>Videos watched toward a ticket.</summary>
    public int GetBuyTicketADTimes() => ServerUtils.GetInt(Record, "buyTicketADTimes");

    public void SetBuyTicketADTimes(int count) => Record["buyTicketADTimes"] = count;

    /// <summary>The progress marker: the levels finished, plus 11 while the next one is entered and not ended.</summary>
    public int GetLastEnterLevelIndex() => ServerUtils.GetInt(Record, "lastEnterLevelIndex");

    public void SetLastEnterLevelIndex(int marker) => Record["lastEnterLevelIndex"] = marker;
}
