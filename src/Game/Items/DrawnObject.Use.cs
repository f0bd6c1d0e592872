/*
 * Declares how others use an item: asking whether it is free, reserving and releasing it,
 * harvesting, carrying and damaging it. The reserving calls answer with a bool, so a caller must
 * look at the result before it acts on the item.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public bool AvailableForGeneralUse() => false;
    [Pending] public bool EnemeyCanTargetForUse() => false;
    /// <summary>
    /// The autonomy level comes with each call and is not kept on the item, so pass the same one
    /// when asking and when reserving.
    /// </summary>
    [Pending] public bool Harvest_IsAvailable(AutonomyLevelID autonomyLevel) => false;
    [Pending] public bool HarvestSlotsAvailable(AutonomyLevelID autonomyLevel) => false;
    [Pending] public bool Build_IsAvailable() => false;
    [Pending] public bool LeafBuildNeedActivate() => false;
    [Pending] public bool WorkOnIsAvailable() => false;
    [Pending] public bool HasActionsAvailable(AutonomyLevelID autonomyLevel) => false;
    [Pending] public bool TryReserveForGeneralUse(DrawnObject reserver) => false;
    [Pending] public bool TryReserveForBuild(DrawnObject reserver) => false;
    [Pending] public void ReleaseFromUse(DrawnObject user) { }
    [Pending] public bool TryReserveForHarvest(Monster monster, AutonomyLevelID autonomyLevel) => false;
    [Pending] public void AddReserverToHarvestList(Monster monster, AutonomyLevelID autonomyLevel) { }
    [Pending] public void ReleaseFromHarvestReservation(Monster monster) { }
    [Pending] public DrawnObject? Harvest() => null;
    [Pending] public void HarvestExhausted() { }
    [Pending] public void ActivateHarvestVFX() { }
    [Pending] public void ActivateBuildVFX() { }
    [Pending] public void YouAreBeingCarried(DrawnObject carrier) { }
    /// <summary>
    /// The cell may be null, so a drop without a target cell is a valid call.
    /// </summary>
    [Pending] public void BeDroppedFromCarry(MetaCell? block) { }
    [Pending] public void YouAreGoingToBeDroppedIntoLootOrbFromCarry() { }
    [Pending] public bool DoDamage(float amount) => false;
    /// <summary>
    /// HitPoints.Left starts at the definition's StartingHP in BeginLifeAs, which is skipped for an
    /// item loaded from a save.
    /// </summary>
    [Pending] public bool UpdateHP(float delta) => false;
    [Pending] public virtual void DieFromNoHP() { }
    [Pending] public void TryShowHealthMeter() { }
    [Pending] public void UpdateHealthMeter() { }
    /// <summary>
    /// The result may be null, so check it before setting progress. A call with only the path
    /// searches for a label, with offset 0 and no other anchor.
    /// </summary>
    [Pending] public Component_ProgressMeter? AttachProgressBar(string uiTemplatePath, bool searchLabel = true, float verticalOffset = 0, SceneObject? anchorOverride = null) => null;
    [Pending] public void TryExchangeLootMeter() { }
    [Pending] public bool InRangeToAttack(DrawnObject target) => false;
    [Pending] public bool TryClaimForEnemyAction() => false;
    [Pending] public void UnclaimByEnemy() { }
    [Pending] public static List<int> GetLootTreasuresList(CategoryID category) => [];
}
