namespace Zuvivi.Items;

public sealed partial class OnTapBehaviorDefinition
{
    private const double FewestSecondsToConfirm = 0.7;

    // The question can be read for two seconds. Whoever reads slowly needs more, and whoever is asked before each use answers twice.
    private static double MostSecondsToConfirm => Game.TapConfirmSettingOn ? 10 : 4;

    /// <summary>Runs one tap of an item, or asks for the price of the first.</summary>
    public void ActivateTapBehavior(DrawnObject item)
    {
        if (item.Price.IsDue)
        {
            TryCollectTapPayment(item);
            return;
        }
        // A season's wonder has a gift of its own. While it is unfinished or recharges, it answers like the smaller buildings.
        if (item.Definition is { IsLeafActivityBuild: true } && (item.leafConstructible.Exists() || !item.HasTapsAvailable))
        {
            item.Object.GetOrAdd<Component_OnTapBehavior>().CustomCall_LeafBuildTapped();
            return;
        }
        if (!item.HasTapsAvailable || !item.Exists())
            return;
        if (item.HasCategory(CategoryID.LifeOrbs) && HealsNothing(item) && !IsConfirmed(item))
            return;
        var component = item.Object.GetOrAdd<Component_OnTapBehavior>();
        if (item.Definition is { InfiniteTaps: false })
        {
            item.m_tapsLeft--;
            item.CheckHarvest();
            item.RefreshShrinkScaleFromTapOrHarvest();
            if (RechargesTaps)
                item.TryRechargeTap();
        }
        component.Tap();
        Component_ObjectInfoBar.UpdateActionButtonState();
    }

    // All land lives, or the land around refuses life orbs, and there is no enemy for them either.
    private static bool HealsNothing(DrawnObject lantern) =>
        Enemy.Enemies.Count == 0
        && (
            Board.Instance?.GetDeadCellsClosestTo(
                lantern.Position2D,
                Component_LifeParticle.CellsToChooseFrom,
                DeadCellSearchID.NeedsHealing
            )
                is { Count: > 0 } cells
                ? cells.TrueForAll(static cell => cell.DeathComponent is { IsImmune: true })
                : Game.InAHomeArea
        );

    // A lantern that has nothing to heal would be lost for some points. A double click isn't an answer.
    private static bool IsConfirmed(DrawnObject item)
    {
        var asked = Session.Of<WasteAsked>();
        var lantern = (item, item.m_metaCell?.Anchor);
        double seconds = Session.Clock.UnscaledTime - asked.At;
        if (asked.Lantern == lantern && seconds > FewestSecondsToConfirm && seconds < MostSecondsToConfirm)
            return true;
        if (asked.Lantern != lantern || seconds >= MostSecondsToConfirm)
        {
            (asked.Lantern, asked.At) = (lantern, Session.Clock.UnscaledTime);
            FloatingText.CreateInfoText(LocalizedText.Info_HealsNothing, InfoTextColorID.Green, item);
        }
        return false;
    }

    public void TryCollectTapPayment(DrawnObject item)
    {
        bool isChest = item.HasCategory(CategoryID.TreasureChests);
        var definition = ModalDialogDefinition.Presets.PurchaseConfirmation(
            LocalizedText.Get("Script/UnlockAsk"),
            LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", item.Definition?.Name, StringComparison.Ordinal),
            CurrencyID.Premium,
            OnTapGemCost,
            obscureScreen: true,
            item.Definition,
            showSpinningRaysForFocalObject: true,
            item.Price.Pay,
            null,
            showAdButton: true,
            isChest ? ADRewardType.ReduceOpenChestCost : ADRewardType.WaitForSet,
            item.GUID_String
        );
        UIManager.Instance?.OpenUIPanel(definition);
    }

    private sealed class WasteAsked
    {
        public (DrawnObject? Item, Cell? Place) Lantern;
        public double At;
    }
}
