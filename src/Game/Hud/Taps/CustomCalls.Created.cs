/*
 * Runs the effects an item has when it comes into being: more currency storage, a configured enemy
 * nexus, a creature called through a portal, a filled loot bundle, a tip. The public `Created_`
 * methods have the one signature that the table behind `FindHook` needs, and most of them only
 * pass the item on with fixed arguments. `SetNexus` and `Summon` do the shared work for the
 * nexuses and portals. Storage is the one case that can finish later: under fog, `CountWhenClear`
 * waits and then calls `Created_CurrencyStorage` again.
 */
namespace Zuvivi.Hud;

// Hooks that run when an item is created.
public static partial class CustomCalls
{
    private const string StarterPackBundle = "starter_pack_bundle";

    /// <summary>Raises its currency's storage limit, once.</summary>
    public static void Created_CurrencyStorage(DrawnObject item)
    {
        // `&&` binds tighter than `||`, so the last part is one condition: an item from a save is
        // skipped unless it dropped from instance loot. Zero strength adds no room, and icons
        // don't count.
        if (item.Strength == 0 || item.IsIcon || item.LoadedFromSave && !item.DroppedFromInstanceLoot)
            return;
        // Items under fog aren't saved, and every load makes them from the map again: they count once the fog has lifted.
        if (item.InFog)
        {
            // The routine calls this same method again, so nothing may be added to the limit
            // before this return, or the item would count twice.
            SceneAttachment.StartRoutine(CountWhenClear(item));
            return;
        }
        var currency = item.Definition?.CurrencyTypeStored ?? CurrencyID.NONE;
        // This decides only whether the text shows. The limit below rises in either case.
        if (item.Chain.IsOutput || item.m_justBuilt)
            FloatingText.CreateCurrencyFloatingText(
                item.Definition?.Text2 ?? "",
                currency,
                item.DrawnObjectPosition,
                item.Definition?.ItemLevel ?? 1
            );
        // The cast drops the fraction: a strength of 50.9 adds 50. `Destroyed_CurrencyStorage`
        // casts in the same way, so both must change together for the limit to come out even.
        Currencies.UpdateCurrencyCap(currency, (int)item.Strength, decreaseCurrencyIfCapSinksBelowIt: false);
    }

    /// <summary>
    /// The ten nexus hooks differ only in the enemy's template name, which `SetNexus` hands to the
    /// component.
    /// </summary>
    public static void Created_EnemyNexus_Grimling1(DrawnObject item) => SetNexus(item, "Grimling_1_Root");

    public static void Created_EnemyNexus_Grimling2(DrawnObject item) => SetNexus(item, "Grimling_2_Root");

    public static void Created_EnemyNexus_Grimling3(DrawnObject item) => SetNexus(item, "Grimling_3_Root");

    public static void Created_EnemyNexus_Grimling4(DrawnObject item) => SetNexus(item, "Grimling_4_Root");

    public static void Created_EnemyNexus_Grimling5(DrawnObject item) => SetNexus(item, "Grimling_5_Root");

    public static void Created_EnemyNexus_Grimling6(DrawnObject item) => SetNexus(item, "Grimling_6_Root");

    public static void Created_EnemyNexus_Grimling7(DrawnObject item) => SetNexus(item, "Grimling_7_Root");

    public static void Created_EnemyNexus_Grimling8(DrawnObject item) => SetNexus(item, "Grimling_8_Root");

    public static void Created_EnemyNexus_Grimling9(DrawnObject item) => SetNexus(item, "Grimling_9_Root");

    public static void Created_EnemyNexus_Grimling10(DrawnObject item) => SetNexus(item, "Grimling_10_Root");

    public static void Created_ZuviviPortal_Random(DrawnObject item) => Summon(item, MonsterTypeID.RANDOM, isBackup: false);

    public static void Created_ZuviviPortal_Harvester(DrawnObject item) => Summon(item, MonsterTypeID.Harvester, isBackup: false);

    public static void Created_ZuviviPortal_Trophy(DrawnObject item) => Summon(item, MonsterTypeID.Trophy, isBackup: false);

    public static void Created_ZuviviPortal_Defender(DrawnObject item) => Summon(item, MonsterTypeID.Defender, isBackup: false);

    public static void Created_ZuviviPortal_Zoomer(DrawnObject item) => Summon(item, MonsterTypeID.Zoomer, isBackup: false);

    public static void Created_PlayFireworks_1(DrawnObject item) { }

    public static void Created_Home(DrawnObject item) { }

    public static void Created_ZuviviGrass_1_Root(DrawnObject item)
    {
        // Whoever had the first lessons knows it.
        if (
            !UI_TutorManager.Instance.IsNewPlayer
            && Game.GameState == GameStateID.InLevel
            && Game.CurrentLevelID == "Level_1_3"
            && (IsOnBoard("Dreamflower_4") || IsOnBoard("Dreamflower_3"))
        )
            TomeTip.ShowGameTip(GameTipTypeID.Tip_DoubleTap);

        // The pattern fails for null as well as for an empty collection, so both mean that none is
        // there.
        static bool IsOnBoard(string name) => DrawnObject.GetDefObject(name) is { Count: > 0 };
    }

    public static void Created_ProgressionDupe_Case(DrawnObject item) =>
        QVProgressionDupeController.Instance.OnProgressionDupeCaseCreation(item);

    public static void Created_ProgressionDupe_Case_Purchased(DrawnObject item) =>
        QVProgressionDupeController.Instance.OnProgressionDupeCasePurchasedCreation(item);

    public static void Created_TimeChest(DrawnObject item) => TimeChestManager.TimeChestCreate(item);

    public static void Created_TimeChoiceChest(DrawnObject item) => MassifAutoChooseManager.Instance.TimeChoiceChestCreated(item);

    public static void Created_GoldChest_SetCustomLootContents(DrawnObject item)
    {
        // Cleared first, so that the chest ends up with the bundle's items and nothing from
        // before. If the bundle is missing, the loop runs over an empty list and the chest's
        // custom loot stays empty.
        item.CustomLootBundle.Clear();
        foreach (var thing in BundleService.Instance.GetBundle("starter_pack_goldchest_bundle")?.BundleItems ?? [])
            if (thing is { Type: BundleItemType.IN_GAME_ITEM, BundleItemID: { } id })
                item.CustomLootBundle.AddLoot(id);
    }

    public static void Created_GoldVault_SetCustomLootContents(DrawnObject item) =>
        AddBundleCountdown(StarterPackBundle, "starter_pack", item);

    public static void Created_TimeBundleChest(DrawnObject item) =>
        AddBundleCountdown(item.GetTemplateName.ToLowerInvariant(), item.GetTemplateName, item);

    private static void SetNexus(DrawnObject item, string enemy)
    {
        // The nexus is expected on the item already. Without one the hook reports it and the item
        // stays as it is.
        if (item.Get<EnemySpawnNexus>() is { } nexus)
            nexus.InitGrimlingType_NoPositionChange(enemy);
        else
            GuiManager.ErrorMessage($"Enemy Spawn Nexus is null on an object that should have one: {item} -- a nexus for {enemy}");
    }

    // Calls a creature from the camp through a portal that was just merged.
    private static void Summon(DrawnObject portal, MonsterTypeID type, bool isBackup)
    {
        // Only the result of a merge calls a creature; a portal that came about in another way
        // leaves here without a message.
        if (!portal.Chain.IsOutput)
            return;
        // Creatures that carry something are passed over. If no Harvester is free, for instance,
        // the method calls itself once with `RANDOM`; if that finds none either, the red text
        // shows. The `RANDOM` branch never calls again, so the recursion ends there.
        if (OwnedMonsterManager.GetMonsterOfTypeFromHomeArea(type, allowMonstersThatAreCarryingSomething: false) is not { } record)
        {
            if (type == MonsterTypeID.RANDOM)
                FloatingText.CreateInfoText(LocalizedText.NoZuvivisToSummon, InfoTextColorID.Red, portal);
            else
                Summon(portal, MonsterTypeID.RANDOM, isBackup: true);
            return;
        }
        // The record only describes the creature; this makes the item from it. Without an item
        // there is nothing to place or announce.
        if (DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false) is not { } called)
            return;
        // The creature moves to the portal before the animation and the particles are started for
        // it.
        called.SetRootPosition(portal.Position3D);
        (called as Monster)?.InitLevelIDs();
        ObjectAnim.PlayNewObjectAppear(called);
        DrawnObject.CreateMatchParticlesFor(called);
        // A creature that came in place of the wanted type appears without the green text.
        if (!isBackup)
            FloatingText.CreateInfoText(LocalizedText.SummonedFromCamp, InfoTextColorID.Green, called);
    }

    private static System.Collections.IEnumerator CountWhenClear(DrawnObject storage)
    {
        // The pattern also holds the loop while the cell or its anchor is null, not just while
        // there is fog. An item that no longer exists ends the wait.
        while (storage.Exists() && storage.m_metaCell?.Anchor is not { Fogged: false })
            yield return null;
        // The loop ends for a cleared cell or a vanished item, so existence is checked again. The
        // call then repeats all the conditions of the hook.
        if (storage.Exists())
            Created_CurrencyStorage(storage);
    }
}
