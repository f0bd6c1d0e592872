/*
 * Stores the calendar's reset time and two lists of day flags in three shapes: a keyed sync
 * object, a full binary record and a compact binary backup. The two binary shapes share their
 * field order through WriteFlags and the private Read; they differ only in how the format, the
 * time and the counts are encoded, which callers pass in as delegates. Write pairs with Read, and
 * Backup with Restore.
 */
using Keys = Zuvivi.Player.SyncData_LoginReward.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the thirty-day calendar.</summary>
public sealed class SaveData_LoginReward : ISyncObject, IBinarySerialization
{
    // 2  the reset time and the collected days
    // 3  the doubled days
    private const int Format = 3;
    /// <summary>
    /// Records below this format are skipped: Read returns right after the format number and
    /// changes nothing.
    /// </summary>
    private const int OldestFormat = 2;

    /// <summary>
    /// Only the ticks are stored, without the kind, and Restore marks them as UTC, so the value
    /// should be a UTC time.
    /// </summary>
    public DateTime lastResetDateTime { get; set; }

    public bool[]? isCollectedInDayArray { get; set; }

    public bool[]? isCollectedDoubleInDayArray { get; set; }

    public QVSyncObject Export()
    {
        var sync = new SyncData_LoginReward();
        sync.SetValue(Keys.lastResetDateTime, TicksText.Of(lastResetDateTime));
        Put(Keys.isCollectedInDayArray, isCollectedInDayArray);
        Put(Keys.isCollectedDoubleInDayArray, isCollectedDoubleInDayArray);
        return sync;

        // A null array leaves its key out. Otherwise each flag is stored under its index, so
        // [true, false] becomes key 0 = true and key 1 = false.
        void Put(Keys key, bool[]? flags)
        {
            if (flags is null)
                return;
            var nested = new QVSyncObject();
            for (int i = 0; i < flags.Length; i++)
                nested.SetValue((SyncKey)i, flags[i]);
            sync.TakeOver(key, nested);
        }
    }

    public void Import(QVSyncObject sync)
    {
        // Text that TicksText can't read throws before any property has changed.
        lastResetDateTime = TimeOf(sync.GetString(Keys.lastResetDateTime));
        isCollectedInDayArray = Flags(sync.GetSyncObjectReference(Keys.isCollectedInDayArray));
        isCollectedDoubleInDayArray = Flags(sync.GetSyncObjectReference(Keys.isCollectedDoubleInDayArray));

        // The count serves as the array length, so the nested keys must run from 0 without gaps.
        static bool[] Flags(QVSyncObject nested) => [.. Enumerable.Range(0, nested.Count).Select(i => nested.GetBool(i))];
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(TicksText.Of(lastResetDateTime));
        WriteFlags(writer, writer.Write);
    }

    public void Read(QVBinaryReader reader) =>
        Read(reader, reader.Read<int>(), () => TimeOf(reader.Read<string>()), () => reader.ReadCount());

    /// <summary>Writes the compact form of the cloud backup.</summary>
    public void Backup(QVBinaryWriter writer)
    {
        // The counts are squeezed into an sbyte too, which reaches 127 and so has room for thirty
        // days.
        writer.Write((sbyte)Format);
        writer.Write(lastResetDateTime.Ticks);
        WriteFlags(writer, count => writer.Write((sbyte)count));
    }

    public void Restore(QVBinaryReader reader) =>
        Read(
            reader,
            reader.Read<sbyte>(),
            () => new DateTime(reader.Read<long>(), DateTimeKind.Utc),
            () => reader.CheckCount(reader.Read<sbyte>())
        );

    private static DateTime TimeOf(string? ticks) =>
        TicksText.Read(ticks) ?? throw new InvalidDataException("The calendar's reset time can't be read.");

    /// <summary>
    /// Null is written as a count of 0 and therefore comes back as an empty array.
    /// </summary>
    private void WriteFlags(QVBinaryWriter writer, Action<int> writeCount)
    {
        foreach (bool[] flags in (bool[][])[isCollectedInDayArray ?? [], isCollectedDoubleInDayArray ?? []])
        {
            writeCount(flags.Length);
            Array.ForEach(flags, writer.Write);
        }
    }

    /// <summary>
    /// The format has already been read when this is called; the delegates then run in stream
    /// order: time, count and flags, count and flags. Format 2 ends after the first list, which
    /// leaves the doubled days as they were.
    /// </summary>
    private void Read(QVBinaryReader reader, int format, Func<DateTime> readTime, Func<int> readCount)
    {
        if (format < OldestFormat)
            return;
        lastResetDateTime = readTime();
        isCollectedInDayArray = Flags();
        if (format >= Format)
            isCollectedDoubleInDayArray = Flags();

        bool[] Flags() => [.. Enumerable.Range(0, readCount()).Select(_ => reader.Read<bool>())];
    }
}
