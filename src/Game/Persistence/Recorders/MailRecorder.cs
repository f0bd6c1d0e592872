namespace Zuvivi.Persistence;

/// <summary>The server mails that were received and the mails whose gifts were paid, so that none is granted twice.</summary>
public sealed class MailRecorder() : FlatRecorder(recordKey)
{
    public const string recordKey = "MailRecorder";
    private const string Received = "serverMailReceived";
    private const string OldReceived = "receivedServerMailsID";
    private const string Claimed = "claimedMails";
    private const string MailedRuns = "mailedRuns";
    private const string PrizesBegin = "#";
    private const int DaysKept = 30;
    private const int ClaimsKept = 500;
    private const int RunsKept = 200;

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

    public void SetClaimed(string mailID) =>
        Record[Claimed] = Json.Write(Parse(ServerUtils.GetString(Record, Claimed)).Append(mailID).TakeLast(ClaimsKept).ToList());

    /// <summary>Marks mails as claimed in a saved record that isn't loaded yet. Returns those that weren't claimed there already.</summary>
    public static IReadOnlyCollection<string> ClaimIn(SaveData_PlayerData record, IReadOnlyCollection<string> mailIDs)
    {
        if (mailIDs.Count == 0)
            return [];
        var sections = Json.ReadDict(record.customSaveDataJson is { Length: > 0 } text ? text : "{}");
        var saved = new MailRecorder();
        saved.OnDataLoad(sections);
        string[] claimed = [.. mailIDs.Where(id => !saved.IsClaimed(id))];
        foreach (string id in claimed)
            saved.SetClaimed(id);
        saved.OnDataSave(sections);
        record.customSaveDataJson = Json.Write(sections);
        return claimed;
    }

    /// <summary>This prize of an activity's run was mailed already. A run that has only one has no name for it.</summary>
    public bool WasMailed(string run, string prize) => Runs.Select(PrizesIn).Any(mail => mail.Run == run && mail.Prizes.Contains(prize));

    /// <summary>Notes the mail with prizes of a run; <see cref="IsClaimed"/> tells whether it was claimed.</summary>
    public void SetMailed(string run, IEnumerable<string> prizes, string mailID)
    {
        string names = string.Join(',', prizes);
        Record[MailedRuns] = Json.Write(
            Runs.Append($"{run}{(names.Length > 0 ? PrizesBegin + names : "")}={mailID}").TakeLast(RunsKept).ToList()
        );
    }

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

    private static (string Run, string[] Prizes) PrizesIn(string entry)
    {
        string[] parts = entry[..Math.Max(0, entry.LastIndexOf('='))].Split(PrizesBegin);
        return (parts[0], parts.ElementAtOrDefault(1)?.Split(',') ?? [""]);
    }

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
