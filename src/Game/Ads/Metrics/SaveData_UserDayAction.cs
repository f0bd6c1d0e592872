using System.Globalization;
using Keys = Zuvivi.Ads.SyncData_UserDayAction.Keys;

namespace Zuvivi.Ads;

/// <summary>The save record of one day's purchases.</summary>
public sealed class SaveData_UserDayAction : ISyncObject, IBinarySerialization
{
    public const int Format = 1;

    public int DayID;
    public int PurchaseMade;
    public float PurchasePrice;
    public List<string> PurchaseBillingIDList = [];

    /// <summary>The day's name in the cloud document.</summary>
    public string Date => UserDayAction.Record_Start_Time.AddDays(DayID).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>A day from its entry in the cloud document, which lacks the day's id; null for an empty entry.</summary>
    public static SaveData_UserDayAction? Parse(string? jsonstr)
    {
        if (jsonstr.IsNullOrEmpty())
            return null;
        var entry = Json.ReadDict(jsonstr);
        return new SaveData_UserDayAction
        {
            PurchaseMade = ServerUtils.GetInt(entry, "times"),
            PurchasePrice = float.TryParse(ServerUtils.GetString(entry, "money"), CultureInfo.InvariantCulture, out float money)
                ? money
                : 0,
            PurchaseBillingIDList = Json.Read<List<string>>(ServerUtils.GetString(entry, "purchase") is { Length: > 0 } ids ? ids : "[]")
                ?? [],
        };
    }

    public Dictionary<string, object?> GetMessage() =>
        new()
        {
            ["times"] = PurchaseMade,
            ["money"] = AnalyticsEvent.Text(PurchasePrice),
            ["purchase"] = PurchaseBillingIDList,
        };

    public QVSyncObject Export()
    {
        var sync = new SyncData_UserDayAction();
        sync.SetValue(Keys.DayID, DayID);
        sync.SetValue(Keys.PurchaseMade, PurchaseMade);
        sync.SetValue(Keys.PurchasePrice, PurchasePrice);
        sync.SetTexts(Keys.PurchaseBillingIDList, PurchaseBillingIDList);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        DayID = sync.GetInt(Keys.DayID);
        PurchaseMade = sync.GetInt(Keys.PurchaseMade);
        PurchasePrice = sync.GetFloat(Keys.PurchasePrice);
        PurchaseBillingIDList = sync.GetTexts(Keys.PurchaseBillingIDList);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(DayID);
        writer.Write(PurchaseMade);
        writer.Write(PurchasePrice);
        writer.WriteTexts(PurchaseBillingIDList);
    }

    public void Read(QVBinaryReader reader)
    {
        reader.Read<int>();
        DayID = reader.Read<int>();
        PurchaseMade = reader.Read<int>();
        PurchasePrice = reader.Read<float>();
        reader.ReadTexts(PurchaseBillingIDList);
    }
}
