namespace Zuvivi.Items;

/// <summary>What a tap on an item does.</summary>
public partial class OnTapBehaviorDefinition
{
    public RangeI CreationCount_Range = new(0, 0);
    public bool UseLootOrb;
    public LootListDefinition? BonusLootList;
    public RangeI BonusLootCount_Range = new(0, 0);
    public RangeI BonusLoot_2_CountRange = new(0, 0);
    public float BonusLoot_2_Chance = 1;
    public bool DieOnTap;
    public bool ShrinkOnTap;
    public bool Has_AutoTap;
    public float AutoTap_Seconds = -1;
    public bool RechargesTaps;
    public float RechargeTapEveryNSeconds;
    public int OnTapGemCost;

    public bool HasOnTapGemCost => OnTapGemCost > 0;

    [Pending] public LootTable? CreateOnTap => null;
    [Pending] public LootTable? BonusLoot => null;
    [Pending] public LootTable? BonusLoot_2 => null;
    [Pending] public SceneObject? OnTapParticles => null;
    [Pending] public Sound? AudioClip => null;
    [Pending] public static OnTapBehaviorDefinition? CreateIfHasBehaviors(ExcelRow row) => null;
    [Pending] public void ActivateTapBehavior(DrawnObject item) { }
    [Pending] public void TryCollectTapPayment(DrawnObject item) { }
}
