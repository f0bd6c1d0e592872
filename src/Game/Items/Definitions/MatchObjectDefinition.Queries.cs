/*
 * Answers questions about an item kind from its stored fields: what it can do, what it costs, what
 * it is called and what it yields. Most members are computed at each read, so they follow later
 * changes of the fields. Loot, sounds and templates are resolved through references that may be
 * absent, which gives null. Texts go through Translated, Filled and Text, and the event variants
 * of prices and chances are picked by an isEvent argument. ParseCategories is the exception that
 * writes: it fills both the definition and the shared category index.
 */
using System.Globalization;

namespace Zuvivi.Items;

// Values derived from a definition.
public partial class MatchObjectDefinition
{
    /// <summary>How much likelier a copy is offered of something the player has never had.</summary>
    public const float k_firstTimeDupeChanceBonus = 0.1f;

    public bool HasVisibleLevel => VisibleLevel > 0;

    /// <summary>
    /// Needs a chain position of 5 or later and no visible level. A kind at position 6 with
    /// VisibleLevel 1 isn't one, nor is a kind with both defaults of -1.
    /// </summary>
    public bool IsWonder => VisibleLevel < 1 && ChainPosition > 4;

    public int AreaInTiles => WidthInTiles * HeightInTiles;

    public bool HasZuviviPower => ZuviviPower > 0;

    public bool HasDiscoveryBonus => DiscoveryRewardLevel > 0;

    public bool Matchable => MatchRecipe is not null;

    /// <summary>Merges with any group it is dropped on and gives what the group gives.</summary>
    public bool IsWildcard => (IsSoulEgg || IsSoulPowerful) && !Matchable;

    public bool CanMerge => Matchable || IsWildcard;

    /// <summary>Whether a wildcard merges as another kind: an egg only as eggs, a powerful one as anything.</summary>
    public bool CanStandFor(MatchObjectDefinition kind) => IsWildcard && (!IsSoulEgg || kind.HasCategory(CategoryID.Eggs));

    /// <summary>
    /// Zero charges mean that harvesting isn't limited by charges, not that they are used up.
    /// </summary>
    public bool HarvestIsExhaustible => HarvestCharges > 0;

    public bool SpawnsObjects => SpawnDefinition is not null;

    public bool DiesAfterTimeout => LifetimeRange is not null;

    /// <summary>
    /// Resolves the table itself, so a reference that yields no table counts as no decay.
    /// </summary>
    public bool IsDecayObject => TransformOnLevelWinLootTable is not null;

    public bool Shoots => ProjectileDef_BasicAttack is not null;

    public float MarketPrice => m_marketPrice;

    public bool SpawnCurrency => m_spawnCurrency;

    public MonsterDefinition? AsMonsterDef => this as MonsterDefinition;

    public bool IsAMonsterDef => this is MonsterDefinition;

    /// <summary>
    /// The reference is built at the first read and kept, so TemplateName must be set by then; this
    /// getter doesn't pick up a later change of the name.
    /// </summary>
    public SceneObject? Template => (template ??= new TemplateRef(TemplateName)).Template;

    public SceneObject? WinProxyTemplate => winProxy?.Template;

    public LootTable? BreaksInto => breaksInto?.LootTable;

    public LootTable? HarvestLoot => harvestLoot?.LootTable;

    public LootTable? DeathLootTable => deathLoot?.LootTable;

    public LootTable? TransformOnLevelWinLootTable => levelWinLoot?.LootTable;

    public LootTable? ChainBonusLootTable => chainBonusLoot?.LootTable;

    public LootTable? OnDefeated_Loot1 => defeatedLoot1?.LootTable;

    public LootTable? OnDefeated_Loot2 => defeatedLoot2?.LootTable;

    public Sound? SFX_UniqueAppearByMatchingSound => appearSound?.AudioClip;

    public Sound? SFX_Destroyed => destroyedSound?.AudioClip;

    /// <summary>
    /// Comes from the same reference as SFX_Destroyed: one gives its single clip, the other its
    /// bundle.
    /// </summary>
    public List<Sound>? SFX_Bundle_Destroyed => destroyedSound?.AudioBundleClip;

    public string OldName => UGameFileNames.Instance.GetOldName(TemplateName);

    public string NewName => UGameFileNames.Instance.GetNewName(TemplateName);

    /// <summary>
    /// An empty tag or exactly "Event" counts; otherwise one whole word between commas or spaces
    /// must be "Garden", in that case. "Jungle, Garden" gives true, "Event,Jungle" false.
    /// </summary>
    public bool IsGardenChain => m_chain_tag is "" or "Event" || m_chain_tag.Split(',', ' ').Contains("Garden");

    public string Name => Translated(m_locKey_Name);

    public string ChainName => Translated(m_locKey_Chain);

    public string Text2 => Translated(m_locKey_Text2);

    public string ActionText => Translated(m_locKey_Action);

    /// <summary>
    /// The two failures end differently: without a key the singular name is returned, while a key
    /// whose text is empty gives that empty text. Both are reported.
    /// </summary>
    public string NamePlural
    {
        get
        {
            if (m_locKey_NamePlural.Length == 0)
            {
                GuiManager.ErrorMessage("Trying to get plural for thing that has no plural defined: " + Name);
                return Name;
            }
            string text = LocalizedText.Get(m_locKey_NamePlural);
            if (text.Length == 0)
                GuiManager.ErrorMessage("No plural name found for object, but code is trying to use it: " + TemplateName);
            return text;
        }
    }

    public virtual string InfoPanelHeadlineText =>
        HasVisibleLevel ? NumberText.Of($"{Name} - {LocalizedText.Get("Script/ObjectLevelLabel")} {VisibleLevel}") : Name;

    /// <summary>
    /// The first case that applies wins, so a leaf activity point that is also a nest shows its
    /// points. An empty description key ends it at once, even for nests, whose text doesn't come
    /// from that key.
    /// </summary>
    public string DescriptionShort_Base
    {
        get
        {
            if (m_locKey_Description.Length == 0)
                return "";
            if (IsLeafActivityPoint)
                return Filled(m_locKey_Description, Text(LeafActivityObjPoint));
            // The points shown are those of the kind that this building creates, not its own. A
            // name that GetDefinition doesn't find shows 0.
            if (IsLeafActivityBuild)
                return Filled(m_locKey_Description, Text(GetDefinition(LeafActivityBuildCreateObjName)?.LeafActivityObjPoint ?? 0));
            if (HasCategory(CategoryID.Nests) && TemplateName != "Mystery_Egg_MegaNest")
                return Filled("Obj/Desc/Zuvivi_Life_Nest", NumTaps.ToReadableString());
            // Only the wording changes for monster houses, and only while manual waking and
            // sleeping is switched on.
            bool isHome =
                TolmiraAppConfig.MANUAL_WAKE_SLEEP_ENABLED && m_locKey_Description.Contains("Desc/MonsterHouse_", StringComparison.Ordinal);
            return LocalizedText.Get(isHome ? "Script/Home_Description_WakeTest" : m_locKey_Description);
        }
    }

    public string GetVisibleLevelText() => HasVisibleLevel ? Filled("Script/ObjectLevelLabel_WithNumber", Text(VisibleLevel)) : "";

    public string GetVisibleLevelTextShortParenthetical() =>
        HasVisibleLevel ? Filled("Script/ObjectLevelLabel_WithNumber_Short", Text(VisibleLevel)) : "";

    public bool IsSameSize(MatchObjectDefinition other) => WidthInTiles == other.WidthInTiles && HeightInTiles == other.HeightInTiles;

    /// <summary>
    /// Run this once per definition: Categories starts anew each time, but the shared lists only
    /// grow, so a second run would enter the kind there twice.
    /// </summary>
    public void ParseCategories(List<string> names)
    {
        if (names.Count == 0)
        {
            GuiManager.ErrorMessage(
                "Expected a non-empty list of category strings if this method is called. Loading match object definition for: "
                    + TemplateName
            );
            return;
        }
        Categories = [];
        foreach (string name in names)
        {
            // The definition keeps the enum value while the shared index is keyed by the name as
            // written, so lookups in CategoryObjects need the same spelling.
            Categories.Add(Globals.GetEnumValue<CategoryID>(name));
            if (!CategoryObjects.TryGetValue(name, out var members))
                CategoryObjects[name] = members = [];
            members.Add(this);
        }
    }

    /// <summary>
    /// Categories stays null until ParseCategories has accepted a list; such a kind belongs to no
    /// category.
    /// </summary>
    public bool HasCategory(CategoryID category) => Categories is not null && Categories.Contains(category);

    /// <summary>Dead things of a level can't be sold while it lasts.</summary>
    public bool GetIsSellable(bool isEvent) =>
        !(IsDeadThing && Game.CurrentLevel?.Data is { IsALevel: true }) && (isEvent ? m_eventBaseSellValue : m_baseSellValue) >= 0;

    /// <summary>
    /// A result of 0 is ambiguous: the kind may be unsellable, or sellable for nothing. Ask
    /// GetIsSellable to tell them apart.
    /// </summary>
    public int GetSellValue(bool isEvent) =>
        !GetIsSellable(isEvent) ? 0
        : isEvent ? m_eventBaseSellValue
        : m_baseSellValue;

    public bool HasDupeChance(bool isEvent) => (isEvent ? m_eventDupeChance : m_dupeChance) > 0;

    /// <summary>
    /// The first-time bonus raises an existing chance but never opens a closed one. Undiscovered,
    /// 0.2 becomes 0.3, 0.95 is capped at 1, and 0 stays 0.
    /// </summary>
    public float GetDupeChance(bool isEvent)
    {
        float chance = isEvent ? m_eventDupeChance : m_dupeChance;
        return chance <= 0 ? 0
            : m_discoveryState == DiscoveryItemStateID.Undiscovered ? Math.Min(chance + k_firstTimeDupeChanceBonus, 1)
            : chance;
    }

    /// <summary>
    /// Returned as stored, even when the chance is 0; HasDupeChance tells whether the offer exists.
    /// </summary>
    public int GetDupeCostGems(bool isEvent) => isEvent ? m_eventDupeCostGems : m_dupeCostGems;

    /// <summary>The duplicate is paid for by watching videos.</summary>
    public bool IsVideoDupe(bool isEvent) => HasDupeChance(isEvent) && m_spacePotADCount > 0;

    /// <summary>What one merge of the kind gives, rolled anew.</summary>
    public List<string?>? GetMatchOutputList()
    {
        // A wildcard has no recipe of its own, as IsWildcard requires, so it too ends with the
        // message and null.
        if (MatchRecipe is not null)
            return MatchRecipe.GetTemplatesOfOutputs();
        GuiManager.ErrorMessage("Trying to create a match output from an object that isn't matchable: " + TemplateName);
        return null;
    }

    /// <summary>
    /// An empty key means that no text was given, and is answered without a lookup.
    /// </summary>
    private static string Translated(string term) => term.Length == 0 ? "" : LocalizedText.Get(term);

    /// <summary>
    /// Replaces each "{0}" literally; no other format syntax is interpreted, and a text without the
    /// placeholder comes back unchanged.
    /// </summary>
    private static string Filled(string term, string value) => LocalizedText.Get(term).Replace("{0}", value, StringComparison.Ordinal);

    /// <summary>
    /// The invariant culture keeps the digits independent of the machine's regional settings.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
