/*
 * Saves items as compact bytes in WriteStream and ReadStream, and as messages in GetMessage and
 * Parse. The byte form replaces the name with a 16-bit number where it can and narrows counts and
 * sizes. Its version depends on the item: WriteStream picks the lowest one that holds what the
 * item needs, and each higher version contains the blocks of those below it. Both readers take hit
 * points from the item's definition, since neither form has them. Position is cut to X and Y, and
 * SetPosition rebuilds the depth.
 */
using System.Globalization;

namespace Zuvivi.Player;

// The two short forms in cloud copies. Timers, hit points and the like aren't in them: such an item starts afresh.
public sealed partial class SaveData_DrawnObject
{
    // 7  followed by the paid price, the item's own strength and its label; written only for items that have one of the first two
    private const int OwnWorthStreamVersion = 7;

    // 8  followed by the item's name as well; written only for items that this game doesn't know, which have no number
    private const int NamedStreamVersion = 8;

    // 9  followed by the season building's progress and the moment of the next tap; written only for items that have one of them.
    //    The item's name is empty here if it has a number.
    private const int InProgressStreamVersion = 9;

    // Live records are written as well as fresh ones, so the record itself stays as it is.
    public void WriteStream(QVBinaryWriter writer) => WriteStream(writer, MatchObjectDefinition.GetDefinition(m_templateName)?.Code ?? 0);

    /// <param name="code">The item's number, for tools that have no definitions loaded.</param>
    public void WriteStream(QVBinaryWriter writer, int code)
    {
        // A strength of 0 counts as none, so it doesn't call for the longer version; ReadStream
        // applies the same rule.
        bool hasOwnWorth = m_onTapCostPaid || m_exists_dynamicStrength && m_dynamicStrength != 0;
        // Number 0 means that no definition was found. An item without a name has nothing to add,
        // so it doesn't count as unknown.
        bool isUnknown = code == 0 && m_templateName.Length > 0;
        bool isInProgress = leafConstructible is not null || m_nextTapRechargeTime != 0;
        // The order matters, as the highest version needed has to win. An unknown item with a next
        // tap time gets 9, which also has room for its name; if 8 were tested first, the time
        // would be lost. Format has to stay below 7, or plain items would be taken to have the
        // later blocks.
        int version =
            isInProgress ? InProgressStreamVersion
            : isUnknown ? NamedStreamVersion
            : hasOwnWorth ? OwnWorthStreamVersion
            : Format;
        writer.Write((sbyte)version);
        writer.Write(m_guid);
        writer.Write((ushort)code);
        // Monsters get a position even if their own flag is false, and ReadStream then sets that
        // flag to true.
        bool hasPosition = m_exists_monsterData || m_exists_position;
        writer.Write(hasPosition);
        if (hasPosition)
        {
            // Kept in a local, unlike in Write, because live records pass through here and must
            // not change.
            var position = UExt.Finite(m_position);
            writer.Write(new Vector2(position.X, position.Y));
        }
        writer.Write(m_exists_tapsLeft);
        if (m_exists_tapsLeft)
        {
            // Counts are cut to 16 bits here and for the harvest charges, so only values from
            // -32768 to 32767 come back unchanged.
            writer.Write((short)m_tapsLeft);
            writer.Write((short)m_startingTaps);
        }
        writer.Write(m_exists_harvestCharges);
        if (m_exists_harvestCharges)
        {
            writer.Write((short)m_harvestChargesLeft);
            writer.Write((short)m_startingHarvestCharges);
        }
        writer.Write(m_exists_constructible);
        if (m_exists_constructible)
            m_constructibleData!.Backup(writer);
        writer.Write(m_exists_customLootBundle);
        if (m_exists_customLootBundle)
            m_customLootData!.Backup(writer);
        writer.Write(m_exists_monsterData);
        if (m_exists_monsterData)
            m_monsterData!.WriteStream(writer);
        writer.Write(m_exists_monsterHome);
        if (m_exists_monsterHome)
            m_monsterHomeComponent!.Backup(writer);
        writer.Write(m_wasDeadWhenSaved);
        writer.Write(m_exists_alarmBonus);
        if (m_exists_alarmBonus)
        {
            writer.Write(m_alarmBonusId);
            writer.Write(m_alarmBonusStartingTime);
        }
        // A size of 1 by 1 is left out, and the reader puts it back when the flag is false. A
        // monster's size isn't written at all, so a monster reads back as 1 by 1.
        bool hasSize = !m_exists_monsterData && (m_widthInTiles, m_heightInTiles) != (1, 1);
        writer.Write(hasSize);
        if (hasSize)
        {
            writer.Write((sbyte)m_widthInTiles);
            writer.Write((sbyte)m_heightInTiles);
        }
        writer.Write(m_requiresCellPlacement);
        writer.Write(m_isOriginalObjectInitialized);
        // ReadStream makes the same comparisons with the version, so the blocks from here on must
        // stay in rising order of version.
        if (version < OwnWorthStreamVersion)
            return;
        writer.Write(m_onTapCostPaid);
        writer.Write(m_exists_dynamicStrength ? m_dynamicStrength : 0);
        writer.Write(m_objectLabelComponent?.m_labelText ?? "");
        // The string is present from version 8 on even if it is empty. A known item in version 9
        // writes "" because its number already names it.
        if (version >= NamedStreamVersion)
            writer.Write(isUnknown ? m_templateName : "");
        if (version < InProgressStreamVersion)
            return;
        writer.Write(leafConstructible is not null);
        leafConstructible?.Write(writer);
        writer.Write(m_nextTapRechargeTime);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        reader.Enter();
        sbyte version = reader.Read<sbyte>();
        m_guid = reader.Read<ulong>();
        ushort code = reader.Read<ushort>();
        // A number that isn't in the table leaves the name empty for now; the name stored further
        // on gets its chance after the other fields.
        if (code != 0 && MatchObjectDefinition.ObjCodeDict.TryGetValue(code, out string? name))
            SetKind(name);
        m_exists_position = reader.Read<bool>();
        if (m_exists_position)
            SetPosition(reader.Read<Vector2>());
        m_exists_tapsLeft = reader.Read<bool>();
        if (m_exists_tapsLeft)
        {
            m_tapsLeft = reader.Read<short>();
            m_startingTaps = reader.Read<short>();
        }
        m_exists_harvestCharges = reader.Read<bool>();
        if (m_exists_harvestCharges)
        {
            m_harvestChargesLeft = reader.Read<short>();
            m_startingHarvestCharges = reader.Read<short>();
        }
        m_exists_constructible = reader.Read<bool>();
        if (m_exists_constructible)
            (m_constructibleData = new SaveData_Constructible()).Restore(reader);
        m_exists_customLootBundle = reader.Read<bool>();
        if (m_exists_customLootBundle)
            (m_customLootData = new SaveData_LootBundle()).Restore(reader);
        m_exists_monsterData = reader.Read<bool>();
        if (m_exists_monsterData)
            (m_monsterData = new SaveData_Monster()).ReadStream(reader);
        m_exists_monsterHome = reader.Read<bool>();
        if (m_exists_monsterHome)
            (m_monsterHomeComponent = new SaveData_MonsterHome()).Restore(reader);
        m_wasDeadWhenSaved = reader.Read<bool>();
        // Versions up to 3 have no flag for the bonus, and reading one would take the first byte
        // of the size instead.
        if (version > 3)
            ReadAlarmBonus(reader);
        (m_widthInTiles, m_heightInTiles) = reader.Read<bool>() ? (reader.Read<sbyte>(), reader.Read<sbyte>()) : (1, 1);
        m_requiresCellPlacement = reader.Read<bool>();
        m_isOriginalObjectInitialized = reader.Read<bool>();
        if (version >= OwnWorthStreamVersion)
        {
            m_onTapCostPaid = reader.Read<bool>();
            m_dynamicStrength = reader.Read<float>();
            // The writer puts 0 for a missing strength, so the flag is worked out from the value.
            // The label below is treated the same way, with an empty text for none.
            m_exists_dynamicStrength = m_dynamicStrength != 0;
            m_objectLabelComponent = new SaveData_ObjectLabelComponent { m_labelText = reader.Read<string>() };
            m_exists_objectLabelComponent = m_objectLabelComponent.m_labelText.Length > 0;
        }
        string ownName = version >= NamedStreamVersion ? reader.Read<string>() : "";
        // Only an item that its number didn't name gets here. Below version 8 ownName is "", so
        // such an item ends up without a name.
        if (m_templateName.Length == 0)
            SetKind(ownName);
        if (version >= InProgressStreamVersion)
        {
            // This part uses the same bytes as in save files, so a change to its Write affects
            // both forms.
            if (reader.Read<bool>())
                leafConstructible = new SaveData_LeafConstructible(reader);
            m_nextTapRechargeTime = reader.Read<long>();
        }
        reader.Leave();
    }

    private void SetKind(string name)
    {
        m_templateName = name;
        SetDefFromLoadedTemplateNameIfValid();
        // Neither short form holds hit points, so an item starts with those of its definition, or
        // 0 if it has none.
        m_hp = _definition?.StartingHP ?? 0;
    }

    // On the board, depth goes by height.
    private void SetPosition(Vector2 place) => m_position = UExt.Finite(new Vector3(place.X, place.Y, place.Y));

    public Dictionary<string, object?> GetMessage()
    {
        // Guid and alarm time go as text because many JSON readers keep numbers as doubles, which
        // are exact only up to 2^53. The invariant culture keeps the digits the same on each
        // device.
        var dict = new Dictionary<string, object?> { ["guid"] = m_guid.ToString(CultureInfo.InvariantCulture) };
        ServerUtils.SendString(dict, "name", m_templateName);
        if (m_exists_tapsLeft)
        {
            // Set even at 0, because Parse tells from the key alone whether the item has taps.
            dict["taps"] = m_tapsLeft;
            ServerUtils.SendInt(dict, "start_taps", m_startingTaps);
        }
        ServerUtils.SendBool(dict, "paid", m_onTapCostPaid);
        if (m_exists_constructible)
            dict["constructible"] = m_constructibleData!.GetMessage();
        if (m_exists_customLootBundle)
            dict["custom_loot"] = m_customLootData!.GetMessage();
        if (m_exists_monsterData)
            dict["monster_data"] = m_monsterData!.GetMessage();
        if (m_exists_monsterData || m_exists_position)
        {
            var position = UExt.Finite(m_position);
            dict["pos"] = ServerUtils.ToDict(new Vector2(position.X, position.Y));
        }
        if (m_exists_monsterHome)
            dict["monster_home"] = m_monsterHomeComponent!.GetMessage();
        if (m_exists_alarmBonus)
        {
            dict["alarm_id"] = m_alarmBonusId;
            dict["alarm_time"] = m_alarmBonusStartingTime.ToString(CultureInfo.InvariantCulture);
        }
        ServerUtils.SendBool(dict, "placement", m_requiresCellPlacement);
        // Only a side other than 1 is sent, and Parse fills in 1 for a missing one: an item of 2
        // by 1 sends "w" alone.
        if (m_widthInTiles != 1)
            dict["w"] = m_widthInTiles;
        if (m_heightInTiles != 1)
            dict["h"] = m_heightInTiles;
        ServerUtils.SendBool(dict, "save_dead", m_wasDeadWhenSaved);
        ServerUtils.SendBool(dict, "original", m_isOriginalObjectInitialized);
        dict["nextTapRechargeTime"] = m_nextTapRechargeTime;
        return dict;
    }

    public static SaveData_DrawnObject? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        // A damaged message costs only this item: the caller gets null, just as for an empty text.
        // The log has the text's length, not its content.
        try
        {
            return ParseDict(SaveRecord.Dict(text));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "SaveData_DrawnObject parse error,jsonstr:" + $"{text.Length} characters");
            return null;
        }
    }

    private static SaveData_DrawnObject ParseDict(Dictionary<string, object?> dict)
    {
        // Nested parts are fetched as text and parsed by their own types. Those return null for a
        // missing part, and the flags further down are set from that, so flag and part agree.
        var item = new SaveData_DrawnObject
        {
            m_guid = ServerUtils.GetUlong(dict, "guid"),
            m_templateName = ServerUtils.GetString(dict, "name"),
            m_exists_tapsLeft = dict.ContainsKey("taps"),
            m_tapsLeft = ServerUtils.GetInt(dict, "taps"),
            m_startingTaps = ServerUtils.GetInt(dict, "start_taps"),
            m_onTapCostPaid = ServerUtils.GetBool(dict, "paid"),
            m_constructibleData = SaveData_Constructible.Parse(ServerUtils.GetString(dict, "constructible")),
            m_customLootData = SaveData_LootBundle.Parse(ServerUtils.GetString(dict, "custom_loot")),
            m_monsterData = SaveData_Monster.Parse(ServerUtils.GetString(dict, "monster_data")),
            m_monsterHomeComponent = SaveData_MonsterHome.Parse(ServerUtils.GetString(dict, "monster_home")),
            m_exists_position = dict.ContainsKey("pos"),
            m_exists_alarmBonus = dict.ContainsKey("alarm_id"),
            m_alarmBonusId = ServerUtils.GetString(dict, "alarm_id"),
            m_alarmBonusStartingTime = ServerUtils.GetLong(dict, "alarm_time"),
            m_requiresCellPlacement = ServerUtils.GetBool(dict, "placement"),
            m_widthInTiles = ServerUtils.GetInt(dict, "w", 1),
            m_heightInTiles = ServerUtils.GetInt(dict, "h", 1),
            m_wasDeadWhenSaved = ServerUtils.GetBool(dict, "save_dead"),
            m_isOriginalObjectInitialized = ServerUtils.GetBool(dict, "original"),
            m_nextTapRechargeTime = ServerUtils.GetLong(dict, "nextTapRechargeTime"),
        };
        item.m_hp = MatchObjectDefinition.TryGetValue(item.m_templateName, out var definition) ? definition.StartingHP : 0;
        item.m_exists_constructible = item.m_constructibleData is not null;
        item.m_exists_customLootBundle = item.m_customLootData is not null;
        item.m_exists_monsterData = item.m_monsterData is not null;
        item.m_exists_monsterHome = item.m_monsterHomeComponent is not null;
        // Done after the initializer because the position has to pass through SetPosition, which
        // derives the depth from Y.
        if (item.m_exists_position)
            item.SetPosition(ServerUtils.ToVector2(ServerUtils.GetString(dict, "pos")));
        return item;
    }
}
