namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    [Pending] public static Bounds GetTotalBounds(SceneObject obj) => new(obj.Position, new Vector3(0.5f));
    [Pending] public static Bounds GetTotalColliderBounds(SceneObject obj) => GetTotalBounds(obj);
    [Pending] public static Bounds GetUITotalBounds(SceneObject superAnchor) => new(default, new Vector3(0.5f));
    [Pending] public static void SetLocalScaleToXOnLargestSide(SceneObject obj, float largestSideTargetSize) { }
    [Pending] public static float DistanceBetween(SceneObject obj1, SceneObject obj2) => 0;
    [Pending] public static List<SceneObject>? GetChildren(SceneObject? parent) => null;
    [Pending] public static Vector3 GetScreenCenter_WorldSpace() => default;
    [Pending] public static Vector3 GetScreenCenter_Screenpace() => default;
    [Pending] public static void SetVisibility(SceneObject obj, VisibilityID visibility) { }
    [Pending] public static void SetLayerOnAll(SceneObject obj, int layer) { }
    [Pending] public static void SetSortingLayerOnAll(SceneObject root, string sortingLayerName, SortOrderTransferTypeID sortOrderRemapType) { }
    [Pending] public static Material? SetMaterialOnAll(SceneObject replaceOn, Material targetMaterial, MaterialTypeID materialTypeToReturn, MaterialTypeID materialTypeToSet) => null;
    [Pending] public static void RemoveAllParticleSystemsFrom(SceneObject obj) { }
    [Pending] public static void RemoveShadows(DrawnObject obj) { }
    [Pending] public static void SetDrawnIconColor(DrawnObject? drawnObject, bool isGray = true) { }
    [Pending] public static void SetFogAlpha(SceneObject obj) { }
    [Pending] public static void ShowLeafActivityFinishTip(Vector3 tipWorldPos) { }
    [Pending] public static void ShowLeafActivityNoOpenTip(Vector3 tipWorldPos) { }
    [Pending] public static bool CheckServerTimeForLeafConstructible(DrawnObject leafBuildObj) => true;
    [Pending] public void Specific_ThrowZuviviPowerFloatingText(DrawnObject? zuviviPowerOwnerToShowOver, int deltaToShow) { }
    [Pending] public void WaitThenDo(float seconds, Action actionOnComplete, bool abortIfSceneChanges = true) { }
}
