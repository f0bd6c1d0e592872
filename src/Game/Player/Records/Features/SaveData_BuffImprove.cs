using static Zuvivi.Player.SyncData_BuffImprove.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of a buff.</summary>
public sealed class SaveData_BuffImprove : ISyncObject
{
    public const int Format = 21;

    private const int FirstFormatWithFields = 20;

    public BuffImproveID buffId;
    public float buffValue;
    public BuffTimeTypeID buffType;
    public SaveData_TimeStamp startTime = new();
    public SaveData_TimeStamp endTime = new();
    public int numberOfTimes;
    public string sourceName = BuffImproveManager.BUFF_SOURCE_BATTLEPASS;

    public SaveData_BuffImprove() { }

    public SaveData_BuffImprove(QVBinaryReader reader) => Read(reader);

    public SaveData_BuffImprove(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_BuffImprove();
        sync.SetValue(BuffId, buffId.ToString());
        sync.SetValue(BuffValue, buffValue);
        sync.SetValue(BuffType, buffType.ToString());
        sync.TakeOver(StartTime, startTime.Export());
        sync.TakeOver(EndTime, endTime.Export());
        sync.SetValue(NumberOfTimes, numberOfTimes);
        sync.SetValue(SourceName, sourceName);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        buffId = UExt.EnumOf<BuffImproveID>(sync.GetString(BuffId) ?? "");
        buffValue = sync.GetFloat(BuffValue);
        buffType = UExt.EnumOf<BuffTimeTypeID>(sync.GetString(BuffType) ?? "");
        startTime = new SaveData_TimeStamp(sync.GetSyncObjectReference(StartTime));
        endTime = new SaveData_TimeStamp(sync.GetSyncObjectReference(EndTime));
        numberOfTimes = sync.GetInt(NumberOfTimes);
        sourceName = sync.GetString(SourceName) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(buffId.ToString());
        writer.Write(buffValue);
        writer.Write(buffType.ToString());
        startTime.Write(writer);
        endTime.Write(writer);
        writer.Write(numberOfTimes);
        writer.Write(sourceName);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < FirstFormatWithFields)
            return;
        buffId = UExt.EnumOf<BuffImproveID>(reader.Read<string>());
        buffValue = reader.Read<float>();
        buffType = UExt.EnumOf<BuffTimeTypeID>(reader.Read<string>());
        startTime = new SaveData_TimeStamp(reader);
        endTime = new SaveData_TimeStamp(reader);
        numberOfTimes = reader.Read<int>();
        if (format >= 21)
            sourceName = reader.Read<string>();
    }
}
