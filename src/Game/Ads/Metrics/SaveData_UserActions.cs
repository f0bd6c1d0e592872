using System.Globalization;
using Keys = Zuvivi.Ads.SyncData_UserActions.Keys;

namespace Zuvivi.Ads;

/// <summary>The save record of the player's purchases by day.</summary>
public sealed class SaveData_UserActions : ISyncObject, IBinarySerialization
{
    public const int Format = 1;

    private const string AdCountKey = "last_ad_num";

    public List<SaveData_UserDayAction> dayActions = [];
    public int lastAppopenAdNum;

    public static void Initialize()
    {
        // After a restore it still holds the replaced garden's days.
        UserDayAction.DayUserDatas.Clear();
        if (QVSaveLoad.GetLocalUserAction() is { } record)
            InitFromSaveData(record);
    }

    public static void InitFromSaveData(SaveData_UserActions saveData)
    {
        UserDayAction.InitSaveObjList(saveData.dayActions);
        UserDayAction.SetLastAddNum(saveData.lastAppopenAdNum);
    }

    public static SaveData_UserActions GetSaveDataObject() =>
        new() { dayActions = UserDayAction.GetSaveObjList(), lastAppopenAdNum = UserDayAction.last_appopen_ad_num };

    /// <summary>A record from the cloud document; members whose names are no dates are skipped.</summary>
    public static SaveData_UserActions? Parse(IDictionary<string, object?>? data)
    {
        if (data is not { Count: > 0 })
            return null;
        var record = new SaveData_UserActions { lastAppopenAdNum = ServerUtils.GetInt(data, AdCountKey) };
        foreach (var (name, entry) in data)
        {
            if (
                !DateOnly.TryParse(name, CultureInfo.InvariantCulture, out var date)
                || SaveData_UserDayAction.Parse(Json.TextOf(entry)) is not { } day
            )
                continue;
            day.DayID = date.DayNumber - DateOnly.FromDateTime(UserDayAction.Record_Start_Time).DayNumber;
            record.dayActions.Add(day);
        }
        return record;
    }

    /// <summary>The cloud document: the days with purchases by their dates, and the ad count.</summary>
    public Dictionary<string, object?> GetMessage()
    {
        var message = new Dictionary<string, object?>();
        foreach (var day in dayActions.Where(day => day.PurchaseMade > 0))
            message[day.Date] = day.GetMessage();
        message[AdCountKey] = lastAppopenAdNum;
        return message;
    }

    public QVSyncObject Export()
    {
        var days = new QVSyncObject();
        foreach (var day in dayActions)
            days.TakeOver(day.DayID, day.Export());
        var sync = new SyncData_UserActions();
        sync.TakeOver(Keys.DayActions, days);
        sync.SetValue(Keys.LastAppopenAdNum, lastAppopenAdNum);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        foreach (var nested in sync.GetSyncObjectReference(Keys.DayActions).NestedObjects())
        {
            var day = new SaveData_UserDayAction();
            day.Import(nested);
            dayActions.Add(day);
        }
        lastAppopenAdNum = sync.GetInt(Keys.LastAppopenAdNum);
    }

    public void Write(QVBinaryWriter writer) => Guard("[SaveData_UserActions] Write error!", () =>
        {
            writer.Write(Format);
            writer.Write(dayActions.Count);
            foreach (var day in dayActions)
                day.Write(writer);
            writer.Write(lastAppopenAdNum);
        });

    public void Read(QVBinaryReader reader) => Guard("[SaveData_UserActions] Read error!", () =>
        {
            reader.Read<int>();
            for (int count = reader.ReadCount(); count > 0; count--)
            {
                var day = new SaveData_UserDayAction();
                day.Read(reader);
                dayActions.Add(day);
            }
            lastAppopenAdNum = reader.Read<int>();
        });

    // The exception propagates to the save layer, which then writes no partial file and keeps an unreadable one aside.
    private static void Guard(string failure, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            MyDebug.LogErrorSp(error, failure);
            throw;
        }
    }
}
