/*
 * Stores the player's profile texts, numbers and reported achievements, as a keyed sync object or
 * as a binary record headed by its format. Export and Import must agree on keys, Write and Read on
 * order. Loading from a sync object replaces missing texts with empty strings and a missing
 * achievement list with a blank one, while Read either takes a whole record or, for an older
 * format, nothing.
 */
using static Zuvivi.Player.SyncData_UserModalPlayer;

namespace Zuvivi.Player;

/// <summary>The save record of the player's profile.</summary>
public sealed class SaveData_UserModalPlayer : ISyncObject, IBinarySerialization
{
    /// <summary>
    /// Both the number Write puts first and the lowest one Read accepts. Raising it alone would
    /// make Read ignore all records saved before.
    /// </summary>
    public const int Format = 33;

    /// <summary>
    /// Length of the blank list that Import creates when the sync object has none. A list that was
    /// loaded keeps its own length.
    /// </summary>
    private const int Achievements = 6;

    public string ProfilePicUrl = "";
    public string Name = "";
    public string CampName = "";
    public string Tag = "";
    public string BestLevelId = "";
    public string LintrovaId = "";
    public string GuildId = "";
    public string wonderItems = "";
    public int ZuviviPower;
    public int ZuvivisDiscovered;
    public int StarCount;
    public int GuildRole;
    public int Sex;
    public int playGameTime;
    public long Score;
    public bool Disabled;

    /// <summary>Which elf-count achievements were reported already.</summary>
    public bool[]? m_googleAchieveMonsterNumber;

    public SaveData_UserModalPlayer() { }

    public SaveData_UserModalPlayer(QVBinaryReader reader) => Read(reader);

    public SaveData_UserModalPlayer(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// Thirteen plain values go through one table of key and value pairs; the achievement list and
    /// the last three values are set separately.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_UserModalPlayer();
        (Keys, object)[] values =
        [
            (Keys.ProfilePicUrl, ProfilePicUrl),
            (Keys.Name, Name),
            (Keys.CampName, CampName),
            (Keys.Tag, Tag),
            (Keys.ZuviviPower, ZuviviPower),
            (Keys.ZuvivisDiscovered, ZuvivisDiscovered),
            (Keys.Score, Score),
            (Keys.StarCount, StarCount),
            (Keys.BestLevelId, BestLevelId),
            (Keys.LintrovaId, LintrovaId),
            (Keys.Disabled, Disabled),
            (Keys.GuildId, GuildId),
            (Keys.GuildRole, GuildRole),
        ];
        foreach (var (key, value) in values)
            sync.SetValue(key, value);
        // The whole list becomes a single value under one key, which Import unpacks with
        // TryDeserializeArray.
        sync.SetValue(Keys.GoogleAchieveMonsterNumber, QVSyncUtils.SerializeArray(m_googleAchieveMonsterNumber));
        // The class name is needed because plain Sex would mean this record's own field. The next
        // two keys differ from their fields in case, so they can stand alone.
        sync.SetValue(SyncData_UserModalPlayer.Sex, Sex);
        sync.SetValue(PlayGameTime, playGameTime);
        sync.SetValue(WonderItems, wonderItems);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        (ProfilePicUrl, Name, CampName, Tag) = (Text(Keys.ProfilePicUrl), Text(Keys.Name), Text(Keys.CampName), Text(Keys.Tag));
        (ZuviviPower, ZuvivisDiscovered) = (sync.GetInt(Keys.ZuviviPower), sync.GetInt(Keys.ZuvivisDiscovered));
        (Score, StarCount, BestLevelId, LintrovaId) = (
            sync.GetLong(Keys.Score),
            sync.GetInt(Keys.StarCount),
            Text(Keys.BestLevelId),
            Text(Keys.LintrovaId)
        );
        (Disabled, GuildId, GuildRole) = (sync.GetBool(Keys.Disabled), Text(Keys.GuildId), sync.GetInt(Keys.GuildRole));
        // Without the key all six achievements count as unreported. With it, the list is whatever
        // the deserialiser returns, which the nullable field allows to be null.
        m_googleAchieveMonsterNumber = sync.HasKey(Keys.GoogleAchieveMonsterNumber)
            ? QVSyncUtils.TryDeserializeArray<bool>(sync, (int)Keys.GoogleAchieveMonsterNumber)
            : new bool[Achievements];
        (Sex, playGameTime, wonderItems) = (sync.GetInt(SyncData_UserModalPlayer.Sex), sync.GetInt(PlayGameTime), Text(WonderItems));

        // Turns a missing text into an empty one, so that Import puts no null into the string
        // fields.
        string Text(Keys key) => sync.GetString(key) ?? "";
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(ProfilePicUrl);
        writer.Write(Name);
        writer.Write(CampName);
        writer.Write(Tag);
        writer.Write(ZuviviPower);
        writer.Write(ZuvivisDiscovered);
        writer.Write(Score);
        writer.Write(StarCount);
        writer.Write(BestLevelId);
        writer.Write(LintrovaId);
        writer.Write(Disabled);
        writer.Write(GuildId);
        writer.Write(GuildRole);
        // The count goes first so that Read knows how many flags follow. A null list is written as
        // 0 and comes back as an empty array, not as null.
        writer.Write(m_googleAchieveMonsterNumber?.Length ?? 0);
        foreach (bool isReported in m_googleAchieveMonsterNumber ?? [])
            writer.Write(isReported);
        writer.Write(Sex);
        writer.Write(playGameTime);
        writer.Write(wonderItems);
    }

    /// <summary>
    /// C# evaluates the elements of a tuple from left to right, so the order inside each tuple is
    /// the order in the stream and must match Write. Rearranging them for looks would mix up the
    /// fields.
    /// </summary>
    public void Read(QVBinaryReader reader)
    {
        // An older record is left after its format number, and all fields keep the values they
        // had.
        if (reader.Read<int>() < Format)
            return;
        (ProfilePicUrl, Name, CampName, Tag) = (reader.Read<string>(), reader.Read<string>(), reader.Read<string>(), reader.Read<string>());
        (ZuviviPower, ZuvivisDiscovered, Score, StarCount) = (
            reader.Read<int>(),
            reader.Read<int>(),
            reader.Read<long>(),
            reader.Read<int>()
        );
        (BestLevelId, LintrovaId, Disabled) = (reader.Read<string>(), reader.Read<string>(), reader.Read<bool>());
        (GuildId, GuildRole) = (reader.Read<string>(), reader.Read<int>());
        // The spread runs through the sequence at once, so all the flags are consumed before Sex
        // is read.
        m_googleAchieveMonsterNumber = [.. Enumerable.Range(0, reader.ReadCount()).Select(_ => reader.Read<bool>())];
        (Sex, playGameTime, wonderItems) = (reader.Read<int>(), reader.Read<int>(), reader.Read<string>());
    }
}
