/*
 * Stores a pack's ID and last purchase time, as a keyed sync object or as a binary record headed
 * by its format. Both shapes keep the time as ticks only, and both ways of loading mark it as UTC.
 */
using System.Globalization;

namespace Zuvivi.Player;

/// <summary>The save record of when a pack was bought last.</summary>
public sealed class SaveData_ShopBuyInfo : ISyncObject
{
    public const int Format = 2;

    public string saveID = "";
    public DateTime lastBuyTime;

    public SaveData_ShopBuyInfo() { }

    public SaveData_ShopBuyInfo(QVBinaryReader reader) => Read(reader);

    public SaveData_ShopBuyInfo(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_ShopBuyInfo();
        sync.SetValue(SyncData_ShopBuyInfo.Keys.saveID, saveID);
        // The ticks go in as culture-independent text, and Import gets them back through GetLong.
        sync.SetValue(SyncData_ShopBuyInfo.Keys.lastBuyTime, lastBuyTime.Ticks.ToString(CultureInfo.InvariantCulture));
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        saveID = sync.GetString(SyncData_ShopBuyInfo.Keys.saveID) ?? "";
        lastBuyTime = new DateTime(sync.GetLong(SyncData_ShopBuyInfo.Keys.lastBuyTime), DateTimeKind.Utc);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(saveID);
        writer.Write(lastBuyTime.Ticks);
    }

    public void Read(QVBinaryReader reader)
    {
        // An older record leaves both fields at their present values, and nothing beyond the
        // format number is consumed.
        if (reader.Read<int>() < 2)
            return;
        saveID = reader.Read<string>();
        lastBuyTime = new DateTime(reader.Read<long>(), DateTimeKind.Utc);
    }
}
