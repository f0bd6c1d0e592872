/*
 * Reads the tap settings of an item kind from its sheet row and carries out taps with them.
 * CreateIfHasBehaviors decides whether a row deserves a behaviour at all, and the constructor then
 * reads the columns, some only when the column they depend on is filled. The settings don't change
 * afterwards; ActivateTapBehavior keeps the count of taps left on the item. Loot tables, particles
 * and sound are held as references and resolved when their properties are read.
 */
namespace Zuvivi.Items;

/// <summary>What a tap on an item does, as its row tells.</summary>
public sealed partial class OnTapBehaviorDefinition
{
    /// <summary>
    /// One of these must be filled. A row with only a gem cost, bonus loot, a recharge time or an
    /// auto tap gets no behaviour.
    /// </summary>
    private static readonly string[] columnsThatMakeOne =
    [
        "On Tap: Create",
        "On Tap: Die",
        "On Tap: Particles",
        "On Tap: Custom Script",
        "On Tap: Audio",
    ];

    private readonly LootTableRef? createOnTap;
    private readonly LootTableRef? bonusLoot;
    private readonly LootTableRef? bonusLoot_2;
    private readonly TemplateRef? onTapParticles;
    private readonly AudioClipRef? audioClip;

    public OnTapBehaviorDefinition(ExcelRow row)
    {
        createOnTap = LootTableRef.Of(row["On Tap: Create"]);
        // Count and orb setting are read only with a loot table; otherwise they stay at 0 to 0 and
        // false.
        if (createOnTap is not null)
        {
            CreationCount_Range = RangeOf(row["On Tap: Creation Count"]);
            UseLootOrb = row["On Tap: Use Loot Orb"];
        }
        // Resolved right here, unlike the loot references, so the loot lists must be loaded before
        // this row.
        if (row["OT: Bonus List"] is { HasValue: true } list)
            BonusLootList = LootListDefinition.Definitions[list];
        bonusLoot = LootTableRef.Of(row["OT: Bonus Loot"]);
        if (bonusLoot is not null)
            BonusLootCount_Range = RangeOf(row["OT: Bonus Loot Count"]);
        bonusLoot_2 = LootTableRef.Of(row["OT: BL2"]);
        if (bonusLoot_2 is not null)
        {
            BonusLoot_2_CountRange = RangeOf(row["OT: BL2 Count"]);
            // An empty cell keeps the default chance of 1.
            if (row["OT: BL2 Chance"] is { HasValue: true } chance)
                BonusLoot_2_Chance = chance;
        }
        DieOnTap = row["On Tap: Die"];
        CustomTapName = row["On Tap: Custom Script"];
        // Without a name the function stays null, so test it before calling.
        if (CustomTapName.Length > 0)
            Event_CustomTapFunction = Component_OnTapBehavior.FindCall(CustomTapName);
        ShrinkOnTap = row["On Tap: Shrink"];
        if (row["On Tap: Particles"] is { HasValue: true } particles)
            onTapParticles = new TemplateRef(particles);
        audioClip = AudioClipRef.Of(row["On Tap: Audio"]);
        // Both are set together; AutoTap_Seconds is -1 when there is no auto tap.
        if (row["Auto Tap After Num Seconds"] is { HasValue: true } autoTap)
            (Has_AutoTap, AutoTap_Seconds) = (true, autoTap);
        if (row["On Tap: Recharge Every N Seconds"] is { HasValue: true } recharge)
        {
            RechargeTapEveryNSeconds = recharge;
            // A time of 0 or less is reported and switches recharging off, but the number stays in
            // RechargeTapEveryNSeconds. Check RechargesTaps before using it.
            RechargesTaps = RechargeTapEveryNSeconds > 0;
            if (!RechargesTaps)
                GuiManager.ErrorMessage("Found an invalid On Tap Recharge Time: " + recharge);
        }
        OnTapGemCost = row["On Tap: Gem Cost"];
    }

    public RangeI CreationCount_Range { get; } = new(0, 0);

    /// <summary>What is found comes in loot orbs.</summary>
    public bool UseLootOrb { get; }

    /// <summary>What each tap gives besides.</summary>
    public LootListDefinition? BonusLootList { get; }

    public RangeI BonusLootCount_Range { get; } = new(0, 0);

    public RangeI BonusLoot_2_CountRange { get; } = new(0, 0);

    public float BonusLoot_2_Chance { get; } = 1;

    /// <summary>The item goes with its last tap.</summary>
    public bool DieOnTap { get; }

    /// <summary>The name of the custom call that each tap also runs.</summary>
    public string CustomTapName { get; }

    /// <summary>Answers whether it used the tap.</summary>
    public Func<Component_OnTapBehavior, bool>? Event_CustomTapFunction { get; }

    public bool ShrinkOnTap { get; }

    /// <summary>It taps itself after some time.</summary>
    public bool Has_AutoTap { get; }

    public float AutoTap_Seconds { get; } = -1;

    public bool RechargesTaps { get; }

    public float RechargeTapEveryNSeconds { get; }

    /// <summary>Gems to pay at home before the first tap.</summary>
    public int OnTapGemCost { get; }

    public bool HasOnTapGemCost => OnTapGemCost > 0;

    /// <summary>
    /// Gives the reference itself, where CreateOnTap gives the table it resolves to.
    /// </summary>
    public LootTableRef? CreateOnTapRef => createOnTap;

    public LootTable? CreateOnTap => createOnTap?.LootTable;

    public LootTable? BonusLoot => bonusLoot?.LootTable;

    public LootTable? BonusLoot_2 => bonusLoot_2?.LootTable;

    public SceneObject? OnTapParticles => onTapParticles?.Template;

    public Sound? AudioClip => audioClip?.AudioClip;

    /// <summary>The behaviour that a row describes; null when nothing would happen at all.</summary>
    public static OnTapBehaviorDefinition? CreateIfHasBehaviors(ExcelRow row) =>
        Array.Exists(columnsThatMakeOne, row.HasColumnAndHasValue) ? new OnTapBehaviorDefinition(row) : null;

    /// <summary>
    /// A cell that yields no range counts as 0 to 0.
    /// </summary>
    private static RangeI RangeOf(ExcelCell cell) => cell.RangeI() ?? new RangeI(0, 0);
}
