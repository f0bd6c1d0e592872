/*
 * Keeps the names of seen tips and carries them in three forms: a sync object, a full binary
 * record with the names, and a compact stream with codes. Both binary forms open with a format
 * number, an int in Write and an sbyte in WriteStream, so each must be read by its own
 * counterpart. A number below 1 is reported and leaves the list as it was.
 */
using static Zuvivi.Player.SyncData_Tutorial.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the tips that the player has seen.</summary>
public sealed class SaveData_Tutorial : ISyncObject, IBinarySerialization, IMMKVByteStream
{
    public const int Format = 1;

    public List<string> m_tipsShownBefore = [];

    public SaveData_Tutorial() { }

    public SaveData_Tutorial(QVBinaryReader reader) => Read(reader);

    public SaveData_Tutorial(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_Tutorial();
        sync.SetTexts(TipsShown, m_tipsShownBefore);
        return sync;
    }

    public void Import(QVSyncObject sync) => m_tipsShownBefore = sync.GetTexts(TipsShown);

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.WriteTexts(m_tipsShownBefore);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
            SaveRecord.ReportFormat(format, this);
        else
            reader.ReadTexts(m_tipsShownBefore);
    }

    /// <summary>The compact form has numbers for the names; tips that no longer exist drop out.</summary>
    public void WriteStream(QVBinaryWriter writer)
    {
        // The filter comes first because the indexer throws for a missing name. Three names with
        // one gone give a length of 2 and two codes.
        int[] codes = [.. m_tipsShownBefore.Where(TomeTip.tipsRegular.ContainsKey).Select(name => TomeTip.tipsRegular[name].Code)];
        writer.Write((sbyte)Format);
        writer.Write(codes.Length);
        foreach (int code in codes)
            writer.Write(code);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        int version = reader.Read<sbyte>();
        if (version < 1)
        {
            SaveRecord.ReportVersion(version, this);
            return;
        }
        // Each code is read before the lookup, so an unknown one is used up and the next stays in
        // line. Names are added to those already in the list.
        for (int count = reader.ReadCount(sizeof(int)); count > 0; count--)
            if (TomeTip.tipCodeDict.TryGetValue(reader.Read<int>(), out string? name))
                m_tipsShownBefore.Add(name);
    }
}
