using Keys = Zuvivi.Player.SyncData_ChestRoom_ADChest.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the day's free chest.</summary>
public sealed class SaveData_ChestRoom_ADChest : ISyncObject, IBinarySerialization
{
    private const int Format = 4;

    /// <summary>When the chest was drawn.</summary>
    public DateTime lastWatchDateTime;
    public bool todayIsCollected;
    public int todayWatchTimes;
    public string todayTemplateName = "";

    public QVSyncObject Export()
    {
        var sync = new SyncData_ChestRoom_ADChest();
        sync.SetValue(Keys.lastWatchDateTime, TicksText.Of(lastWatchDateTime));
        sync.SetValue(Keys.todayIsCollected, todayIsCollected);
        sync.SetValue(Keys.todayWatchTimes, todayWatchTimes);
        sync.SetValue(Keys.todayTemplateName, todayTemplateName);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        lastWatchDateTime = TicksText.Read(sync.GetString(Keys.lastWatchDateTime)) ?? default;
        todayIsCollected = sync.GetBool(Keys.todayIsCollected);
        todayWatchTimes = sync.GetInt(Keys.todayWatchTimes);
        todayTemplateName = sync.GetString(Keys.todayTemplateName) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(TicksText.Of(lastWatchDateTime));
        writer.Write(todayIsCollected);
        writer.Write(todayWatchTimes);
        writer.Write(todayTemplateName);
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() < Format)
            return;
        lastWatchDateTime = TicksText.Read(reader.Read<string>()) ?? throw new InvalidDataException("The free chest's time can't be read.");
        todayIsCollected = reader.Read<bool>();
        todayWatchTimes = reader.Read<int>();
        todayTemplateName = reader.Read<string>();
    }
}
