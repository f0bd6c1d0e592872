namespace Zuvivi.Persistence;

/// <summary>The server mails that were received and the mails whose gifts were paid, so that none is granted twice.</summary>
public sealed class MailRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "MailRecorder";
    private const string Received = "serverMailReceived", OldReceived = "receivedServerMailsID";
    private const string Claimed = "claimedMails";
    private const string MailedRuns = "mailedRuns";
    private const int DaysKept = 30, ClaimsKept = 500, RunsKept = 200;

    public static MailRecorder Instance => CustomSaveData.GetInstance().GetRecorder<MailRecorder>(recordKey)!;

    public bool GetServerMailReceiveState(string mailID) => Parse(ServerUtils.GetString(Record, Received)).Contains(mailID);

    public void SetServerMailReceived(string mailID)
    {
        var ids = Parse(ServerUtils.GetString(Record, Received));
        if (!ids.Contains(mailID))
            ids.Add(mailID);
        Record[Received] = Json.Write(ids);
    }

    public bool IsClaimed(string mailID) => Parse(ServerUtils.GetString(Record, Claimed)).Contains(mailID);

    public void SetClaimed(string mailID) => Record[Claimed] = Json.Write(Parse(ServerUtils.GetString(Record, Claimed)).Append(mailID).TakeLast(ClaimsKept).ToList());

    /// <summary>Marks a mail as claimed in a saved record that isn't loaded yet. False when it was claimed there already.</summary>
    public static bool TryClaimIn(SaveData_PlayerData record, string mailID)
    {
        var sections = Json.ReadDict(record.customSaveDataJson is { Length: > 0 } text ? text : "{}");
        var saved = new MailRecorder();
        saved.OnDataLoad(sections);
        if (saved.IsClaimed(mailID))
            return false;
        saved.SetClaimed(mailID);
        saved.OnDataSave(sections);
        record.customSaveDataJson = Json.Write(sections);
        return true;
    }

    /// <summary>The prize of an activity's run was mailed already.</summary>
    public bool WasMailed(string run) => Runs.Exists(entry => entry.StartsWith(run + "=", StringComparison.Ordinal));

    /// <summary>Notes the mail with a run's prize; <see cref="IsClaimed"/> tells whether it was claimed.</summary>
    public void SetMailed(string run, string mailID) => Record[MailedRuns] = Json.Write(Runs.Append($"{run}={mailID}").TakeLast(RunsKept).ToList());

    /// <summary>Forgets old mails: the server doesn't send them any more.</summary>
    public void Check()
    {
        var ids = Parse(ServerUtils.GetString(Record, Received));
        if (ids.Count == 0)
            return;
        ids.RemoveAll(id => UExt.ConvertUtcToDateTime(id).AddDays(DaysKept) < TimeUtils.UtcNow);
        Record[Received] = Json.Write(ids);
    }

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        string old = ServerUtils.GetString(dict, OldReceived);
        if (Parse(old).Count == 0)
            return;
        Record[Received] = old;
        dict.Remove(OldReceived);
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        dict.Remove(OldReceived);
        Check();
        base.OnDataSave(dict);
    }

    private List<string> Runs => Parse(ServerUtils.GetString(Record, MailedRuns));

    private static List<string> Parse(string text)
    {
        try
        {
            return text.Length == 0 ? [] : Json.Read<List<object?>>(text)?.ConvertAll(id => Json.TextOf(id) ?? "") ?? [];
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The list of received mails can't be read.");
            return [];
        }
    }
}
