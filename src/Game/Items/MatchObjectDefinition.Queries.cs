/*
 * Answers questions about a kind of item from the fields of its definition, so that callers
 * needn't know which null or zero carries the answer. Nothing is cached: each property works out
 * its result when it is read. The members marked Pending give a constant, an empty result or a
 * neighbouring property, whatever their arguments are.
 */
namespace Zuvivi.Items;

public partial class MatchObjectDefinition
{
    public bool HasVisibleLevel => VisibleLevel > 0;

    /// <summary>
    /// Both conditions must hold: position 5 without a visible level passes, position 4 or a level
    /// of 1 doesn't.
    /// </summary>
    public bool IsWonder => VisibleLevel < 1 && ChainPosition > 4;

    public int AreaInTiles => WidthInTiles * HeightInTiles;

    public bool HasZuviviPower => ZuviviPower > 0;

    public bool HasDiscoveryBonus => DiscoveryRewardLevel > 0;

    /// <summary>
    /// Having a recipe is enough; its contents aren't looked at. Chain reactions wait only for
    /// outputs that pass this.
    /// </summary>
    public bool Matchable => MatchRecipe is not null;

    /// <summary>
    /// Zero charges mean that harvesting has no limit to run out of, not that it is used up.
    /// </summary>
    public bool HarvestIsExhaustible => HarvestCharges > 0;

    public bool SpawnsObjects => SpawnDefinition is not null;

    public bool DiesAfterTimeout => LifetimeRange is not null;

    public bool HasHP => StartingHP > 0;

    public bool Shoots => ProjectileDef_BasicAttack is not null;

    public float MarketPrice => m_marketPrice;

    public bool SpawnCurrency => m_spawnCurrency;

    public MonsterDefinition? AsMonsterDef => this as MonsterDefinition;

    public bool IsAMonsterDef => this is MonsterDefinition;

    public string ChainTag => m_chain_tag;

    /// <summary>
    /// No chain is an empty tag, not null, which would throw here.
    /// </summary>
    public bool HasEventChain => m_chain_tag.Length > 0;

    public string ChainLocID => m_locKey_Chain;

    /// <summary>
    /// Compares side by side, so 1 by 2 and 2 by 1 differ although both cover 2 tiles.
    /// </summary>
    public bool IsSameSize(MatchObjectDefinition other) => WidthInTiles == other.WidthInTiles && HeightInTiles == other.HeightInTiles;

    /// <summary>
    /// A kind without a category list is in no category, rather than an error.
    /// </summary>
    public bool HasCategory(CategoryID category) => Categories is not null && Categories.Contains(category);

    [Pending] public void ParseCategories(List<string> names) { }
    [Pending] public static List<MatchObjectDefinition> GetDefinitionsForCategories(List<string> names) => [];
    [Pending] public string Name => EnglishName;
    [Pending] public string NamePlural => EnglishName;
    [Pending] public string ChainName => EnglishChainName;
    [Pending] public string Text2 => "";
    [Pending] public string ActionText => "";
    [Pending] public string DescriptionShort_Base => "";
    [Pending] public virtual string InfoPanelHeadlineText => Name;
    [Pending] public string GetVisibleLevelText() => "";
    [Pending] public string GetVisibleLevelTextShortParenthetical() => "";
    [Pending] public string OldName => TemplateName;
    [Pending] public string NewName => TemplateName;
    /// <summary>
    /// Null, like the loot tables and sounds below, so callers have to check before use.
    /// </summary>
    [Pending] public SceneObject? Template => null;
    [Pending] public SceneObject? WinProxyTemplate => null;
    [Pending] public LootTable? BreaksInto => null;
    [Pending] public LootTable? HarvestLoot => null;
    [Pending] public LootTable? DeathLootTable => null;
    [Pending] public LootTable? TransformOnLevelWinLootTable => null;
    [Pending] public LootTable? ChainBonusLootTable => null;
    [Pending] public LootTable? OnDefeated_Loot1 => null;
    [Pending] public LootTable? OnDefeated_Loot2 => null;
    [Pending] public bool IsDecayObject => false;
    [Pending] public Sound? SFX_UniqueAppearByMatchingSound => null;
    [Pending] public Sound? SFX_Destroyed => null;
    [Pending] public AudioBundle? SFX_Bundle_Destroyed => null;
    /// <summary>
    /// Here and in the dupe members below isEvent changes nothing: the answers are false or 0.
    /// </summary>
    [Pending] public bool GetIsSellable(bool isEvent) => false;
    [Pending] public int GetSellValue(bool isEvent) => 0;
    [Pending] public bool HasDupeChance(bool isEvent) => false;
    [Pending] public float GetDupeChance(bool isEvent) => 0;
    [Pending] public int GetDupeCostGems(bool isEvent) => 0;
    [Pending] public bool IsVideoDupe(bool isEvent) => false;
    [Pending] public bool IsEventChain => false;
    [Pending] public bool IsGardenChain => true;
    [Pending] public List<string>? GetMatchOutputList() => null;
    /// <summary>
    /// Creates nothing, and neither do the two methods below, so callers must cope with null.
    /// </summary>
    [Pending] public DrawnObject? CreateInstance() => null;
    [Pending] public DrawnObject? CreateInMetaCell(MetaCell block, bool isLevelLoad = false, bool isFromFreshMapData = false) => null;
    [Pending] public DrawnObject? CreateInMetaCell_SwoopFrom(MetaCell block, bool isLevelLoad, float fromX, float fromY) => null;
}
