/*
 * Turns the name of a tap operation, as written in item data, into a delegate that can be run on a
 * tapped component. FindCall looks the name up in a fixed table and returns the delegate without
 * running it; the caller then invokes it with the component that was tapped. Since the names come
 * from data, the table also sets the limit on what data can start: a method that is missing here
 * cannot be reached by its name, even if it exists in the class. A new operation therefore needs
 * both its method and an entry in the table.
 */
using System.Collections.Frozen;

namespace Zuvivi.Creatures;

// The methods that item rows may name in "On Tap: Custom Script", and no others.
public partial class Component_OnTapBehavior
{
    /// <summary>
    /// Built once for the class and read-only afterwards. The lambdas are static and receive the
    /// component as their argument, so one table serves all components and holds on to none of
    /// them. The keys come from nameof, which means that renaming a method also changes the name
    /// item rows must use; rows with the old name would then find nothing. The comparison is
    /// ordinal, so case counts: "customcall_stonetapped" does not find CustomCall_StoneTapped. If a
    /// key is entered twice, the later entry silently replaces the earlier one, because the
    /// initializer assigns through the indexer.
    /// </summary>
    private static readonly FrozenDictionary<string, Action<Component_OnTapBehavior>> calls = new Dictionary<string, Action<Component_OnTapBehavior>>
    {
        [nameof(CustomCall_EmblemTapped)] = static tap => tap.CustomCall_EmblemTapped(),
        [nameof(CustomCall_StoneTapped)] = static tap => tap.CustomCall_StoneTapped(),
        [nameof(CustomCall_PremiumTapped)] = static tap => tap.CustomCall_PremiumTapped(),
        [nameof(CustomCall_EnergyTapped)] = static tap => tap.CustomCall_EnergyTapped(),
        [nameof(CustomCall_PointsTapped)] = static tap => tap.CustomCall_PointsTapped(),
        [nameof(CustomCall_EggNestTapped)] = static tap => tap.CustomCall_EggNestTapped(),
        [nameof(CustomCall_MonsterHomeTapped)] = static tap => tap.CustomCall_MonsterHomeTapped(),
        [nameof(CustomCall_NeighborHealerActivate)] = static tap => tap.CustomCall_NeighborHealerActivate(),
        [nameof(CustomCall_FogAreaTapped)] = static tap => tap.CustomCall_FogAreaTapped(),
        [nameof(CustomCall_FogAreaTapped_CloudDungeon)] = static tap => tap.CustomCall_FogAreaTapped_CloudDungeon(),
        [nameof(CustomCall_KeyTapped_CloudDungeon)] = static tap => tap.CustomCall_KeyTapped_CloudDungeon(),
        [nameof(CustomCall_PortalFogTapped)] = static tap => tap.CustomCall_PortalFogTapped(),
        [nameof(CustomCall_TomeTipTapped)] = static tap => tap.CustomCall_TomeTipTapped(),
        [nameof(CustomCall_TapTemporaryObject)] = static tap => tap.CustomCall_TapTemporaryObject(),
        [nameof(CustomCall_MysteryEggTapped)] = static tap => tap.CustomCall_MysteryEggTapped(),
        [nameof(CustomCall_ShakeCamera)] = static tap => tap.CustomCall_ShakeCamera(),
        [nameof(CustomCall_DirectUpgrade)] = static tap => tap.CustomCall_DirectUpgrade(),
        [nameof(CustomCall_TapMonument)] = static tap => tap.CustomCall_TapMonument(),
        [nameof(CustomCall_InfiniteEnergy)] = static tap => tap.CustomCall_InfiniteEnergy(),
        [nameof(CustomCall_ElfInfinityEnergy)] = static tap => tap.CustomCall_ElfInfinityEnergy(),
        [nameof(CustomCall_OnDailyChestPlinthTapped)] = static tap => tap.CustomCall_OnDailyChestPlinthTapped(),
        [nameof(CustomCall_OnTapZeviShip)] = static tap => tap.CustomCall_OnTapZeviShip(),
        [nameof(CustomCall_OnTapAlarmBonus)] = static tap => tap.CustomCall_OnTapAlarmBonus(),
        [nameof(CustomCall_ProgressionDupeDialogOpen)] = static tap => tap.CustomCall_ProgressionDupeDialogOpen(),
        [nameof(CustomCall_ProgressionDupePurchasedTap)] = static tap => tap.CustomCall_ProgressionDupePurchasedTap(),
        [nameof(CustomCall_StarterPackGoldChestOpen)] = static tap => tap.CustomCall_StarterPackGoldChestOpen(),
        [nameof(CustomCall_StarterPackDialogOpen)] = static tap => tap.CustomCall_StarterPackDialogOpen(),
        [nameof(CustomCall_TimedBundleDialogOpen)] = static tap => tap.CustomCall_TimedBundleDialogOpen(),
        [nameof(CustomCall_TimeChestOpen)] = static tap => tap.CustomCall_TimeChestOpen(),
        [nameof(CustomCall_MassifAutoChooseChest)] = static tap => tap.CustomCall_MassifAutoChooseChest(),
        [nameof(CustomCall_GiftChestOrbTapped)] = static tap => tap.CustomCall_GiftChestOrbTapped(),
        [nameof(CustomCall_TapCardBox)] = static tap => tap.CustomCall_TapCardBox(),
        [nameof(CustomCall_FlyADTapped)] = static tap => tap.CustomCall_FlyADTapped(),
        [nameof(CustomCall_LeafBuildTapped)] = static tap => tap.CustomCall_LeafBuildTapped(),
        [nameof(CustomCall_LeafPointTapped)] = static tap => tap.CustomCall_LeafPointTapped(),
        [nameof(CustomCall_EventCurrencyTapped)] = static tap => tap.CustomCall_EventCurrencyTapped(),
        [nameof(CustomCall_EventShipCurrencyTapped)] = static tap => tap.CustomCall_EventShipCurrencyTapped(),
        [nameof(CustomCall_HalloweenPointItemTapped)] = static tap => tap.CustomCall_HalloweenPointItemTapped(),
        [nameof(CustomCall_WitchHouseTapped)] = static tap => tap.CustomCall_WitchHouseTapped(),
        [nameof(CustomCall_CornTapped)] = static tap => tap.CustomCall_CornTapped(),
        [nameof(CustomCall_LevelNumPackage)] = static tap => tap.CustomCall_LevelNumPackage(),
        [nameof(CustomCall_ScorePuzzle_Generator)] = static tap => tap.CustomCall_ScorePuzzle_Generator(),
        [nameof(CustomCall_JeweledEggTapped)] = static tap => tap.CustomCall_JeweledEggTapped(),
        [nameof(Drop_Loot_CustomLootOnly)] = static tap => tap.Drop_Loot_CustomLootOnly(),
    }.ToFrozenDictionary(StringComparer.Ordinal);

    /// <summary>The operation that a cell names. A name that isn't one of them is reported and gives none.</summary>
    public static Action<Component_OnTapBehavior>? FindCall(string name)
    {
        // Only the delegate is handed out here; nothing has run yet, so errors inside the
        // operation surface at the caller's invocation.
        if (calls.TryGetValue(name, out var call))
            return call;
        // A wrong name in the data is reported instead of thrown, so one bad row does not stop the
        // caller. The caller must still handle the null that follows.
        GuiManager.ErrorMessage($"No tap operation has the name [{name}].");
        return null;
    }
}
