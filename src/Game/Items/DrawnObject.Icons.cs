namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void InitAsIcon(IconOptions options) { }
    [Pending] public void InitAsKeyhole() { }
    [Pending] public void InitAsDrawOnly() { }
    /// <summary>
    /// The overloads are told apart by their arguments: a container with one flag picks this one,
    /// an IconOptions the next, and a container with at least six more values the long one. Each
    /// returns null, so check before use.
    /// </summary>
    [Pending] public static DrawnObject? CreateIcon_ForUI(string templateName, Component_DrawnObjectIcon container, bool anchorToBottomOfBounds) => null;
    [Pending] public static DrawnObject? CreateIcon_ForUI(string templateName, IconOptions options) => null;
    [Pending] public static DrawnObject? CreateIcon_ForUI(string templateName, Component_DrawnObjectIcon container, bool anchorToBottomOfBounds, bool removeParticleSystems, RenderQueueModifierID renderQueueModifier, bool changeSortingLayer, SortOrderTransferTypeID sortOrderRemapType, bool IsAdjustScaleByChainSize = false) => null;
    [Pending] public static DrawnObject? CreateIcon_ForInWorld(string templateName) => null;
    [Pending] public static DrawnObject? CreateIcon_ForInWorld(string templateName, Vector3 worldPosition) => null;
    [Pending] public void DestroyDrawnObject_UI_Icon() { }
    /// <summary>
    /// Hands out the field itself, without building options when none were set.
    /// </summary>
    [Pending] public IconOptions GetIconOptions() => _iconOptions;
    [Pending] public void CopyDrawnObjectInTutor(DrawnObject origin) { }
    /// <summary>
    /// Width comes first: 2 and 3 give "2x3", while 3 and 2 give "3x2".
    /// </summary>
    [Pending] public static string GetDimensionSuffix(int width, int height) => $"{width}x{height}";
    [Pending] public static MatchObjectDefinition? GetTemporaryObjectDef(int width, int height) => null;
    [Pending] public static DrawnObject? CreateTemporaryObject(string templateName, int width, int height, MatchObjectDefinition? originalDef) => null;
    [Pending] public void SetAsTemporary(string templateName, MatchObjectDefinition temporaryDef, MatchObjectDefinition? originalDef) { }
    /// <summary>
    /// True for every name, even an empty one, so it does not promise that a creating method
    /// returns an item.
    /// </summary>
    [Pending] public static bool CanCreateObjectTemplate(string templateName) => true;
    /// <summary>
    /// The callback is not invoked, here or in the two variants below, so no step that must happen
    /// should wait for it.
    /// </summary>
    [Pending] public void TryFlyToUIAtScreenLocation(SceneObject uiTarget, Action? hitUICallback) { }
    [Pending] public void TryFlyToUIAtScreenLocationByDrawnOnly(SceneObject uiTarget, Action? hitUICallback) { }
    [Pending] public void TryFlyToUIAtWorldLocation(SceneObject worldTarget, Action? hitUICallback) { }
    [Pending] public static void DelayFlyToUI(DrawnObject item, float delayTime, SceneObject targetObj) { }
    [Pending] public static void CreateScoreObj(Vector3 spawnPos, string templateName, SceneObject icon) { }
    [Pending] public static DrawnObject? CreateLeafPointObj(string leafObjName, Vector3 leafBuildPos, int type) => null;
    [Pending] public void SetToAutoSortState(MetaCell anchorCellTarget) { }
    [Pending] public virtual bool CanBringHome() => false;
    /// <summary>
    /// Returns a new empty list on each call, never null, so callers can loop over it without a
    /// check.
    /// </summary>
    [Pending] public static List<DrawnObject> GetCanBringHomeList() => [];
    [Pending] public virtual bool IsMergeableFromZuviviBookUI() => false;
    [Pending] public static bool IsTypeMergeableFromZuviviBook(MatchObjectDefinition definition) => false;
    [Pending] public static int CountMergesForZuviviBookPIP() => 0;
    [Pending] public static DrawnObject? TrySearch(string templateName) => null;
    [Pending] public static DrawnObject? TrySearch(CategoryID category) => null;
    [Pending] public void AddFlashToPotentialMatchObject() { }
    [Pending] public void RemoveFlashFromPotentialMatchObject() { }
    /// <summary>
    /// False means not reserved; the reserver must not treat the item as its own.
    /// </summary>
    [Pending] public bool TryReserveForLeafBuild(DrawnObject reserver) => false;
    [Pending] public bool HarvestAvailableButFull(AutonomyLevelID autonomyLevel) => false;
}
