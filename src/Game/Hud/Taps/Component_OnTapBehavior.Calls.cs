/*
 * Turns an operation name from item data into a delegate that can be run on a tapped item's
 * behavior. FindCall looks the name up in one shared table, and the caller runs the result with
 * the Component_OnTapBehavior concerned. Methods that decide for themselves whether the tap was
 * used return a bool and stand in the table directly. The others return nothing and are wrapped by
 * Uses or Asks, which fix the answer.
 */
using System.Collections.Frozen;

namespace Zuvivi.Hud;

// The methods that item rows may name in "On Tap: Custom Script", and no others. Each answers whether it used the tap: one that only
// asked or refused leaves it to the item.
public partial class Component_OnTapBehavior
{
    /// <summary>
    /// The keys are the method names themselves, so renaming a method here also changes the name
    /// that item data must carry. Names are compared by exact case: "customcall_shakecamera" would
    /// not find CustomCall_ShakeCamera. A key entered twice would raise no error, as the later
    /// entry replaces the earlier one. The delegates capture nothing and receive the behavior as an
    /// argument, so one table serves all items.
    /// </summary>
    private static readonly FrozenDictionary<string, Func<Component_OnTapBehavior, bool>> calls = new Dictionary<
        string,
        Func<Component_OnTapBehavior, bool>
    >
    {
        [nameof(CustomCall_EmblemTapped)] = static tap => tap.CustomCall_EmblemTapped(),
        [nameof(CustomCall_StoneTapped)] = static tap => tap.CustomCall_StoneTapped(),
        [nameof(CustomCall_PremiumTapped)] = static tap => tap.CustomCall_PremiumTapped(),
        [nameof(CustomCall_EnergyTapped)] = static tap => tap.CustomCall_EnergyTapped(),
        [nameof(CustomCall_PointsTapped)] = static tap => tap.CustomCall_PointsTapped(),
        [nameof(CustomCall_EggNestTapped)] = Uses(static tap => tap.CustomCall_EggNestTapped()),
        [nameof(CustomCall_MonsterHomeTapped)] = Uses(static tap => tap.CustomCall_MonsterHomeTapped()),
        [nameof(CustomCall_NeighborHealerActivate)] = Uses(static tap => tap.CustomCall_NeighborHealerActivate()),
        [nameof(CustomCall_FogAreaTapped)] = Uses(static tap => tap.CustomCall_FogAreaTapped()),
        [nameof(CustomCall_FogAreaTapped_CloudDungeon)] = Asks(static tap => tap.CustomCall_FogAreaTapped_CloudDungeon()),
        [nameof(CustomCall_KeyTapped_CloudDungeon)] = Asks(static tap => tap.CustomCall_KeyTapped_CloudDungeon()),
        [nameof(CustomCall_PortalFogTapped)] = Asks(static tap => tap.CustomCall_PortalFogTapped()),
        [nameof(CustomCall_TomeTipTapped)] = Asks(static tap => tap.CustomCall_TomeTipTapped()),
        [nameof(CustomCall_TapTemporaryObject)] = Asks(static tap => tap.CustomCall_TapTemporaryObject()),
        [nameof(CustomCall_MysteryEggTapped)] = Uses(static tap => tap.CustomCall_MysteryEggTapped()),
        [nameof(CustomCall_ShakeCamera)] = Uses(static tap => tap.CustomCall_ShakeCamera()),
        [nameof(CustomCall_DirectUpgrade)] = Asks(static tap => tap.CustomCall_DirectUpgrade()),
        [nameof(CustomCall_TapMonument)] = Uses(static tap => tap.CustomCall_TapMonument()),
        [nameof(CustomCall_InfiniteEnergy)] = Asks(static tap => tap.CustomCall_InfiniteEnergy()),
        [nameof(CustomCall_ElfInfinityEnergy)] = Asks(static tap => tap.CustomCall_ElfInfinityEnergy()),
        [nameof(CustomCall_OnDailyChestPlinthTapped)] = Uses(static tap => tap.CustomCall_OnDailyChestPlinthTapped()),
        [nameof(CustomCall_OnTapZeviShip)] = Asks(static tap => tap.CustomCall_OnTapZeviShip()),
        [nameof(CustomCall_OnTapAlarmBonus)] = Asks(static tap => tap.CustomCall_OnTapAlarmBonus()),
        [nameof(CustomCall_ProgressionDupeDialogOpen)] = Asks(static tap => tap.CustomCall_ProgressionDupeDialogOpen()),
        [nameof(CustomCall_ProgressionDupePurchasedTap)] = Uses(static tap => tap.CustomCall_ProgressionDupePurchasedTap()),
        [nameof(CustomCall_StarterPackGoldChestOpen)] = Uses(static tap => tap.CustomCall_StarterPackGoldChestOpen()),
        [nameof(CustomCall_StarterPackDialogOpen)] = static tap => tap.CustomCall_StarterPackDialogOpen(),
        [nameof(CustomCall_TimedBundleDialogOpen)] = static tap => tap.CustomCall_TimedBundleDialogOpen(),
        [nameof(CustomCall_TimeChestOpen)] = Asks(static tap => tap.CustomCall_TimeChestOpen()),
        [nameof(CustomCall_MassifAutoChooseChest)] = Asks(static tap => tap.CustomCall_MassifAutoChooseChest()),
        [nameof(CustomCall_GiftChestOrbTapped)] = Asks(static tap => tap.CustomCall_GiftChestOrbTapped()),
        [nameof(CustomCall_TapCardBox)] = Uses(static tap => tap.CustomCall_TapCardBox()),
        [nameof(CustomCall_FlyADTapped)] = Asks(static tap => tap.CustomCall_FlyADTapped()),
        [nameof(CustomCall_LeafBuildTapped)] = Asks(static tap => tap.CustomCall_LeafBuildTapped()),
        [nameof(CustomCall_LeafPointTapped)] = Uses(static tap => tap.CustomCall_LeafPointTapped()),
        [nameof(CustomCall_EventCurrencyTapped)] = static tap => tap.CustomCall_EventCurrencyTapped(),
        [nameof(CustomCall_EventShipCurrencyTapped)] = static tap => tap.CustomCall_EventShipCurrencyTapped(),
        [nameof(CustomCall_HalloweenPointItemTapped)] = static tap => tap.CustomCall_HalloweenPointItemTapped(),
        [nameof(CustomCall_WitchHouseTapped)] = Asks(static tap => tap.CustomCall_WitchHouseTapped()),
        [nameof(CustomCall_CornTapped)] = Asks(static tap => tap.CustomCall_CornTapped()),
        [nameof(CustomCall_LevelNumPackage)] = Asks(static tap => tap.CustomCall_LevelNumPackage()),
        [nameof(CustomCall_ScorePuzzle_Generator)] = Asks(static tap => tap.CustomCall_ScorePuzzle_Generator()),
        [nameof(CustomCall_JeweledEggTapped)] = Asks(static tap => tap.CustomCall_JeweledEggTapped()),
        [nameof(Drop_Loot_CustomLootOnly)] = Uses(static tap => tap.Drop_Loot_CustomLootOnly()),
    }.ToFrozenDictionary(StringComparer.Ordinal);

    /// <summary>The operation that a cell names. A name that isn't one of them is reported and gives none.</summary>
    public static Func<Component_OnTapBehavior, bool>? FindCall(string name)
    {
        // The delegate is only handed out here. Nothing runs until the caller invokes it with a
        // behavior.
        if (calls.TryGetValue(name, out var call))
            return call;
        // A misspelt cell shows up as a message and doesn't throw, so the caller has to be ready
        // for null.
        GuiManager.ErrorMessage($"No tap operation has the name [{name}].");
        return null;
    }

    /// <summary>
    /// For methods after which the tap counts as used, whatever happened inside them.
    /// CustomCall_EggNestTapped, for example, answers true even if it returned early. A method
    /// whose answer depends on its outcome should return a bool and be entered without a wrapper,
    /// as CustomCall_EnergyTapped is.
    /// </summary>
    private static Func<Component_OnTapBehavior, bool> Uses(Action<Component_OnTapBehavior> call) =>
        tap =>
        {
            // An exception from the method passes through, and then there is no answer at all.
            call(tap);
            return true;
        };

    /// <summary>
    /// For methods that leave the tap to the item. The method runs in full all the same:
    /// CustomCall_TimeChestOpen does its work first, and only then comes false. Swapping Asks for
    /// Uses therefore changes nothing in the method itself, only what the caller is told about the
    /// tap.
    /// </summary>
    private static Func<Component_OnTapBehavior, bool> Asks(Action<Component_OnTapBehavior> call) =>
        tap =>
        {
            call(tap);
            return false;
        };
}
