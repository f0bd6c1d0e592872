using Section = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Persistence;

/// <summary>
/// What belongs to this device and not to the player's progress: shown tips, and rewards of events that wait to be
/// claimed. Each change is saved at once.
/// </summary>
public sealed class LocalRecorder
{
    public const string FileId = "userLocalData";
    public const string key_mainSetting = "mainSetting";

    /// <summary>The section of the mails that the game sent itself and whose gifts are unclaimed.</summary>
    internal const string OwnMails = "ownMails";

    private const string EventMails = "eventMails";

    private Dictionary<string, Section> record = [];

    public static LocalRecorder Instance => Session.Of<LocalRecorder>();

    public LocalRecorder() => LoadData();

    public void LoadData()
    {
        record = [];
        string text = QVSaveLoad.Load<LocalData>(FileId)?.jsonData ?? "";
        if (text.Length == 0)
            return;
        try
        {
            record = Json.Read<Dictionary<string, Section>>(text) ?? [];
        }
        catch (Exception e)
        {
            // The next change writes over it, and it may hold rewards.
            Session.Log.Warning(e.Message);
            UnreadableSaves.Add(FileId, text);
        }
    }

    public void SaveData() => QVSaveLoad.Save(new LocalData { jsonData = Json.Write(record) }, FileId);

    public Section GetDict(string dictName = key_mainSetting)
    {
        if (!record.TryGetValue(dictName, out var section))
            record[dictName] = section = [];
        return section;
    }

    public void SetData(string dictName, string dataName, object? value)
    {
        GetDict(dictName)[dataName] = value;
        SaveData();
    }

    public void SetData(string dataName, object? value) => SetData(key_mainSetting, dataName, value);

    public bool GetDiscoverRewardTipState() => ServerUtils.GetBool(GetDict(), "discoverRewardTipState");

    public void SetDiscoverRewardTipState(bool hasTip) => SetData("discoverRewardTipState", hasTip);

    public bool GetTipEventMailState() => ServerUtils.GetBool(GetDict(), "tipEventMailState");

    public void SetTipEventMailState(bool state) => SetData("tipEventMailState", state);

    public List<Mail_Reward> GetAllEventMails() => ReadMails(GetDict());

    public void AddEventMail(Mail_Reward mail) => SetData(EventMails, Json.Write((List<Mail_Reward>)[.. GetAllEventMails(), mail]));

    /// <summary>Removes the first mail with the same id.</summary>
    public void DeleteEventMail(Mail_Reward mail)
    {
        var mails = GetAllEventMails();
        int index = mails.FindIndex(other => other.id == mail.id);
        if (index < 0)
            return;
        mails.RemoveAt(index);
        SetData(EventMails, Json.Write(mails));
    }

    /// <summary>The mails that wait here belong to the player's progress: a copy must hold them.</summary>
    public string WaitingMails() =>
        Json.Write(new Section { [EventMails] = ServerUtils.GetString(GetDict(), EventMails), [OwnMails] = GetDict(OwnMails) });

    /// <summary>
    /// The record that a restore leaves: this device's flags, the mails of the copy, and the mails that were claimed here and wait for
    /// their event.
    /// </summary>
    /// <param name="waitingMails">Those of the copy.</param>
    /// <param name="player">The restored record, in which they become claimed. The gifts of those that are it already were paid there, or wait in the copy.</param>
    public LocalData RecordAfterRestore(string waitingMails, SaveData_PlayerData player)
    {
        var mails = Json.Read<Section>(waitingMails) ?? [];
        var own = Json.ReadDict(Json.TextOf(mails.GetValueOrDefault(OwnMails)) ?? "{}");
        var waitingHere = GetAllEventMails();
        var claimed = MailRecorder.ClaimIn(player, [.. waitingHere.Select(static mail => mail.ID())]);
        var claimedHere = waitingHere.Where(mail => claimed.Contains(mail.ID())).ToList();
        foreach (var mail in claimedHere)
            own.Remove(mail.ID());
        var settings = new Section(GetDict()) { [EventMails] = Json.Write(ReadMails(mails).Concat(claimedHere).ToList()) };
        return new LocalData { jsonData = Json.Write(new Dictionary<string, Section> { [key_mainSetting] = settings, [OwnMails] = own }) };
    }

    public void Test()
    {
        record = [];
        SaveData();
    }

    private static List<Mail_Reward> ReadMails(Section section)
    {
        string text = ServerUtils.GetString(section, EventMails);
        return text.Length == 0 ? [] : Json.Read<List<Mail_Reward>>(text) ?? [];
    }
}
