namespace Zuvivi.Tests.Ads;

public sealed class MetricsRecordTests : GameTest
{
    private static readonly TimeStamp first = new(1000ul);
    private static readonly TimeStamp spend = new(2000ul);
    private static readonly TimeStamp dialog = new(3000ul);
    private static readonly TimeStamp boat = new(4000ul);
    private static readonly TimeStamp bottle = new(5000ul);

    [Test]
    public void EachFormatIsReadAsFarAsItGoes([Range(0, 11)] int format, [Values] bool isCompact)
    {
        using var reader = new QVBinaryReader(Stream(format, isCompact));
        var read = new SaveData_InnerMetrics();
        if (isCompact)
            read.Restore(reader);
        else
            read.Read(reader);
        bool[] groups =
        [
            (
                read.GemsSpent,
                read.GemsPurchased,
                read.NumPurchasesMade,
                read.NumAdsWatched,
                read.MetricsOn,
                read.TimeStamp_FirstSession.GetTime()
            ) == (1, 2, 3, 4, false, 1000),
            isCompact ? format >= 2 : read.TimeStamp_MostRecentAdDialog.GetTime() == 3000,
            read.DollarsSpent == 5,
            read
                is {
                    eventSentLevel10Complete: true,
                    eventSentLevel20Complete: false,
                    eventSentLevel30Complete: true,
                    eventSentDay30: false,
                    eventSentDay7: true
                },
            read.Export().GetInt(17) == 6,
            read is { eventSentLevel1Complete: true, eventSentLevel5Complete: false, eventSentHomeUnlocked: true },
            read is { chestOpenWithGem: 7, eventSent5PlusChestsOpenedWithGem: true, eventSent7PlusChestsOpenedWithGem: false },
            read.TotalPurchasePrice == 8.5f,
            read.NumInterstitialWatched == 9,
            (read.TimeStamp_BoatExpireEnd.GetTime(), read.TimeStamp_BottleExpireEnd.GetTime()) == (4000, 5000),
        ];
        Assert.That(groups, Is.EqualTo(Enumerable.Range(1, 10).Select(since => format >= since)));
        Assert.That(reader.BytesLeft, Is.Zero);
    }

    [Test]
    public void AllThreeFormsKeepEverything()
    {
        var record = new SaveData_InnerMetrics();
        record.Import(new QVSyncObject(new SaveData_InnerMetrics(new QVBinaryReader(Stream(10, false))).Export().WriteToJson()));
        using var compact = new QVBinaryWriter();
        record.Backup(compact);
        Assert.That(QVSaveLoad.Serialize(record), Is.EqualTo(Stream(10, false)));
        Assert.That(compact.ToArray(), Is.EqualTo(Stream(10, true)));
    }

    [Test]
    public void PurchasesWithoutATimeGetThePresentOneWhenWritten()
    {
        var read = QVSaveLoad.Deserialize<SaveData_InnerMetrics>(
            QVSaveLoad.Serialize(new SaveData_InnerMetrics { NumPurchasesMade = 1 })!
        )!;
        Assert.That(read.TimeStamp_MostRecentSpend!.GetTime(), Is.EqualTo(TimeStamp.Current.GetTime()));
    }

    private static byte[] Stream(int format, bool isCompact)
    {
        object[][] groups =
        [
            isCompact ? [1, 2, 3, 4, false, first] : [1, 2, 3, 4, false, first, spend],
            isCompact ? [] : [dialog],
            [5, true],
            [true, false, true, false, true, false, true],
            [6],
            [true, false, true],
            [7, true, false],
            [8.5f],
            [9],
            [boat, bottle],
        ];
        using var writer = new QVBinaryWriter();
        WriteFormat(format);
        foreach (object value in groups.Take(format).SelectMany(group => group))
        {
            switch (value)
            {
                case int number:
                    writer.Write(number);
                    break;
                case bool flag:
                    writer.Write(flag);
                    break;
                case float real:
                    writer.Write(real);
                    break;
                case TimeStamp stamp:
                    WriteFormat(1);
                    writer.Write(stamp.GetTime());
                    break;
            }
        }
        return writer.ToArray();

        void WriteFormat(int number)
        {
            if (isCompact)
                writer.Write((sbyte)number);
            else
                writer.Write(number);
        }
    }
}
