using System.Globalization;

namespace Zuvivi.Player;

/// <summary>The save record of one item: on a board, in loot, carried, or on its way home.</summary>
public sealed partial class SaveData_DrawnObject : ISyncObject, IMMKVByteStream
{
    // 2  whether it was dead
    // 3  an obsolete list is gone
    // 4  alarm bonus
    // 5  size and cell placement
    // 6  whether it was initialised as itself, not as a placeholder
    public const int Format = 6;

    // 7  leaf building and next tap recharge, which the byte form alone had lacked
    public const int ByteFormat = 7;

    private MatchObjectDefinition? _definition;

    public ulong m_guid;
    public string m_templateName = "";
    public bool m_exists_position;
    public Vector3 m_position;
    public bool m_exists_tapsLeft;
    public int m_tapsLeft;
    public int m_startingTaps;
    public bool m_onTapCostPaid;
    public bool m_exists_tapRechargeTimer;
    public SaveData_Timer? m_tapRechargeTimer;
    public bool m_exists_harvestCharges;
    public int m_harvestChargesLeft;
    public int m_startingHarvestCharges;
    public bool m_exists_deathTimer;
    public SaveData_Timer? m_deathTimerData;
    public bool m_exists_constructible;
    public SaveData_Constructible? m_constructibleData;
    public bool m_exists_customLootBundle;
    public SaveData_LootBundle? m_customLootData;
    public bool m_exists_spawnChargesLeft;
    public int m_spawnChargesLeft;
    public bool m_exists_dynamicStrength;
    public float m_dynamicStrength;
    public bool m_exists_objectLabelComponent;
    public SaveData_ObjectLabelComponent? m_objectLabelComponent;
    public bool m_exists_monsterData;
    public SaveData_Monster? m_monsterData;
    public bool m_exists_enemyNexus;
    public SaveData_EnemyNexus? m_enemyNexus;
    public bool m_exists_monsterHome;
    public SaveData_MonsterHome? m_monsterHomeComponent;
    public float m_hp;
    public bool m_isBeingCarried;
    public bool m_wasDeadWhenSaved;
    public bool m_exists_alarmBonus;
    public string m_alarmBonusId = "";
    public long m_alarmBonusStartingTime;
    public int m_widthInTiles;
    public int m_heightInTiles;
    public bool m_requiresCellPlacement;
    public bool m_isOriginalObjectInitialized;
    public SaveData_LeafConstructible? leafConstructible;
    public long m_nextTapRechargeTime;

    public SaveData_DrawnObject() { }

    public SaveData_DrawnObject(QVBinaryReader reader) => Read(reader);

    public SaveData_DrawnObject(QVSyncObject sync) => Import(sync);

    public bool HasLoot => m_exists_customLootBundle && m_customLootData is { HasLoot: true };

    /// <summary>The item's definition, also under its old or new name; null when it no longer exists.</summary>
    public MatchObjectDefinition? Definition
    {
        get
        {
            _definition ??= MatchObjectDefinition.GetDefinition(m_templateName);
            if (_definition is null)
                Session.Log.Error("Couldn't find definition for " + m_templateName);
            return _definition;
        }
        set => _definition = value;
    }

    public MatchObjectDefinition? GetDefIfValid() => Definition;

    public bool IsValid() => MatchObjectDefinition.ContainsKey(m_templateName);

    public void SetDefFromLoadedTemplateNameIfValid()
    {
        if (m_templateName.Length == 0)
            MyDebug.LogErrorSp("m_templateName is null in a SaveData_DrawnObject");
        else if (MatchObjectDefinition.TryGetValue(m_templateName, out var definition))
            _definition = definition;
    }

    /// <summary>True when the item's guid is a number, or the object is empty.</summary>
    public static bool ValidateDrawnObjectGuid(QVSyncObject sync) => sync.IsEmpty() || TryReadGuid(sync, out _);

    private static bool TryReadGuid(QVSyncObject sync, out ulong guid) =>
        ulong.TryParse(sync.GetString(SyncData_DrawnObject.Keys.Guid), NumberStyles.Integer, CultureInfo.InvariantCulture, out guid);
}
