using Keys = Zuvivi.Player.SyncData_BattlePassActivity.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the battle pass. Reading a damaged one throws, so that it is kept aside instead of half applied.</summary>
public sealed class SaveData_BattlePassActivity : VersionedRecord, ISyncObject
{
    public const int Format = 26;

    private const int FirstFormatWithTimes = 24;
    private const int FirstFormatWithLastCards = 25;
    private const int FirstFormatWithGifts = 26;

    // Older records don't tell when the gold pass was bought: it is for their month. Zero would mean while the date was in doubt.
    private const ulong LongAgo = 1;

    public int curentLevel;
    public int curentScore;
    public bool[] receiveNormal = [];
    public bool[] receivePay = [];
    public int monthly;
    public bool isPayGoldPass;
    public SaveData_TimeStamp payGoldTime = new();
    public SaveData_TimeStamp clearPayTime = new();
    public int nextLevelTimesDoneSoFar;
    public bool hasPayLastCard_Normal;
    public bool hasPayLastCard_PayGoldPass;

    /// <summary>The months of pending gifted gold passes, as tick counts.</summary>
    public List<string> togiveCards = [];

    /// <summary>The year of <see cref="monthly"/>; 0 when the record doesn't tell. In the byte forms it is an optional last field.</summary>
    public int year;

    /// <summary>It holds no pass, as after a restore from a cloud copy without one.</summary>
    public bool IsBlank => monthly == 0 && curentLevel == 0 && !isPayGoldPass;

    public QVSyncObject Export()
    {
        var sync = new SyncData_BattlePassActivity();
        sync.SetValue(Keys.curentLevel, curentLevel);
        sync.SetValue(Keys.curentScore, curentScore);
        sync.TakeOver(Keys.receiveNormal, QVSyncUtils.SerializeArray(receiveNormal));
        sync.TakeOver(Keys.receivePay, QVSyncUtils.SerializeArray(receivePay));
        sync.SetValue(Keys.monthly, monthly);
        sync.SetValue(Keys.isPayGoldPass, isPayGoldPass);
        sync.SetValue(Keys.NextLevelTimesDoneSoFar, nextLevelTimesDoneSoFar);
        sync.TakeOver(Keys.PayGoldTime, payGoldTime.Export());
        sync.TakeOver(Keys.ClearPayTime, clearPayTime.Export());
        sync.SetValue(Keys.hasPayLastCard_Normal, hasPayLastCard_Normal);
        sync.SetValue(Keys.hasPayLastCard_PayGoldPass, hasPayLastCard_PayGoldPass);
        sync.SetTexts(Keys.ToGiveCards, togiveCards);
        sync.SetValue(Keys.Year, year);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        curentLevel = sync.GetInt(Keys.curentLevel);
        curentScore = sync.GetInt(Keys.curentScore);
        receiveNormal = QVSyncUtils.TryDeserializeArray<bool>(sync, (int)Keys.receiveNormal);
        receivePay = QVSyncUtils.TryDeserializeArray<bool>(sync, (int)Keys.receivePay);
        monthly = sync.GetInt(Keys.monthly);
        isPayGoldPass = sync.GetBool(Keys.isPayGoldPass);
        nextLevelTimesDoneSoFar = sync.GetInt(Keys.NextLevelTimesDoneSoFar);
        payGoldTime = sync.HasKey(Keys.PayGoldTime) ? new(sync.GetSyncObjectReference(Keys.PayGoldTime)) : new(LongAgo);
        clearPayTime = new SaveData_TimeStamp(sync.GetSyncObjectReference(Keys.ClearPayTime));
        hasPayLastCard_Normal = sync.GetBool(Keys.hasPayLastCard_Normal);
        hasPayLastCard_PayGoldPass = sync.GetBool(Keys.hasPayLastCard_PayGoldPass);
        togiveCards = sync.GetTexts(Keys.ToGiveCards);
        year = sync.GetInt(Keys.Year);
        Validate();
    }

    private static void WriteFlags(QVBinaryWriter writer, bool[] flags)
    {
        writer.Write(flags.Length);
        foreach (bool flag in flags)
            writer.Write(flag);
    }

    private static bool[] ReadFlags(QVBinaryReader reader)
    {
        bool[] flags = new bool[reader.ReadCount()];
        for (int i = 0; i < flags.Length; i++)
            flags[i] = reader.Read<bool>();
        return flags;
    }

    protected override int CurrentFormat => Format;

    protected override void WriteFields(QVBinaryWriter writer, bool isCompact)
    {
        writer.Write(curentLevel);
        writer.Write(curentScore);
        WriteFlags(writer, receiveNormal);
        WriteFlags(writer, receivePay);
        writer.Write(monthly);
        writer.Write(isPayGoldPass);
        writer.Write(nextLevelTimesDoneSoFar);
        writer.Write(payGoldTime, isCompact);
        if (!isCompact)
            clearPayTime.Write(writer);
        writer.Write(hasPayLastCard_Normal);
        writer.Write(hasPayLastCard_PayGoldPass);
        writer.WriteTexts(togiveCards);
        if (year != 0)
            writer.Write(year);
    }

    protected override void ReadFields(QVBinaryReader reader, int format, bool isCompact)
    {
        curentLevel = reader.Read<int>();
        curentScore = reader.Read<int>();
        receiveNormal = ReadFlags(reader);
        receivePay = ReadFlags(reader);
        monthly = reader.Read<int>();
        isPayGoldPass = reader.Read<bool>();
        nextLevelTimesDoneSoFar = reader.Read<int>();
        payGoldTime = format >= FirstFormatWithTimes ? reader.ReadRecord<SaveData_TimeStamp>(isCompact) : new(LongAgo);
        if (format >= FirstFormatWithTimes && !isCompact)
            clearPayTime = new SaveData_TimeStamp(reader);
        hasPayLastCard_Normal = format >= FirstFormatWithLastCards && reader.Read<bool>();
        hasPayLastCard_PayGoldPass = format >= FirstFormatWithLastCards && reader.Read<bool>();
        togiveCards = [];
        if (format >= FirstFormatWithGifts)
        {
            reader.ReadTexts(togiveCards);
            year = reader.BytesLeft > 0 ? reader.Read<int>() : 0;
        }
        Validate();
    }

    private void Validate()
    {
        if (!IsBlank && (monthly is < 1 or > BattlePassData.Months || curentLevel is < 0 or > BattlePassActivity.LEVEL_MAX))
            throw new InvalidDataException($"No pass has level {curentLevel} in month {monthly}.");
    }
}
