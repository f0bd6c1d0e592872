/*
 * The course of a merge: finding partners, claiming them, activating the match, updating it and
 * celebrating the output. In this class the methods are empty or return false, so none of them
 * touches the partner list or the match state. A false from the checks and Try methods means that
 * no merge is under way. TryClaimForMatch alone is virtual and may be answered by a subclass.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void CheckForMatchPartners() { }
    [Pending] public void CheckForMatchPartners_CellBased() { }
    [Pending] public void CheckForMatchPartners_OffGrid() { }
    [Pending] public void CheckForMatchPartners_OffGridSubroutine() { }
    [Pending] public bool CheckForEnoughMatchPartnersWithRespectToCell(MetaCell block) => false;
    /// <summary>
    /// Takes the caller's list and returns nothing, so the list itself is the only place for
    /// results; here it stays as it was passed.
    /// </summary>
    [Pending] public void CheckForMatchPartnersInCell(MetaCell block, List<DrawnObject> partners) { }
    [Pending] public bool EnoughMatchPartners() => false;
    [Pending] public bool CheckPartnersOnlyOneSoulEgg(List<DrawnObject> partners, bool showTip) => false;
    [Pending] public bool IsValidInputCategoryMatch(DrawnObject other) => false;
    /// <summary>
    /// Accepts null as the claimer. On false the item is not claimed, and the claimer must not
    /// count it as a partner.
    /// </summary>
    [Pending] public virtual bool TryClaimForMatch(DrawnObject? claimer) => false;
    [Pending] public void ReleaseMatchReservation() { }
    /// <summary>
    /// A call without an argument passes true; name false to ask for the wildcard to be kept.
    /// </summary>
    [Pending] public void ClearMatchPartners(bool resetWildcard = true) { }
    [Pending] public void ResetSoulMasterMatchFirstDef() { }
    /// <summary>
    /// False means that no match began, so the caller should not go on as if the item were merging.
    /// </summary>
    [Pending] public bool TryActivateMatch() => false;
    [Pending] public void SetToMatchingState(DrawnObject leader) { }
    [Pending] public void TryActivateMatch_TallyMergeOutputs_NormalLevel(int numberOfInputs) { }
    [Pending] public void Update_Matching() { }
    [Pending] public void Update_Matching_MatchSlaveUpdate() { }
    [Pending] public void Update_Matching_CheckForFinaleReadiness() { }
    [Pending] public void HandletZuviviPowerDeltaForCurrentMatch(DrawnObject firstOutput) { }
    [Pending] public void MatchCreated_HandleSpecialCelebrations(DrawnObject created) { }
    [Pending] public void MatchCreated_CelebrateSpecialObject(DrawnObject created) { }
    [Pending] public void CheckIfLeafBuild(DrawnObject item) { }
    [Pending] public void CreateMatchParticlesFor(DrawnObject item) { }
    [Pending] public void PlayMatchCreatedSound(DrawnObject item) { }
    [Pending] public void TryPlayUniqueAppearSound(DrawnObject item) { }
    [Pending] public void TreatAsBonusDrop(DrawnObject item) { }
    [Pending] public void AddVisualsToPotentialMatchPartners() { }
    [Pending] public void AddVisualsAsAMatchPartner(DrawnObject leader, MetaCell? leadersTargetBlock) { }
    [Pending] public void CheckForMatchSameObjects_CellBased() { }
    [Pending] public void ClearMatchSameObjects() { }
}
