/*
 * Sets up an item's scene objects as a chain of root, animation target and Object, and notes the
 * transform to which animations return. OnCreated does this and fills the fields that
 * RestoreLocalPositionScaleRotation and the position properties read later. SetDefinition then
 * ties the item to its kind, and DestroyDrawnObject takes it down from the root. The other methods
 * have empty bodies or return null.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>Builds the objects that carry an item: the root on the board, and below it what animations move.</summary>
    protected override void OnCreated()
    {
        m_renderer = Object.Get<Renderer>();
        m_baseAnimComponent = Object.Get<Component_BaseAnimTween>();
        sortGroup = Object.Get<SortGroup>();
        // Read before any parent changes, so that the new objects are placed where the item
        // already stands.
        var at = Object.Position;
        // A root that exists already is kept where it is; only a new one is moved to the item.
        if (!m_root.Exists())
        {
            m_root = Globals.CreateNewRoot();
            m_root.Position = at;
        }
        // This extra level lets an animation shift the item while the root keeps its place on the
        // board.
        var moved = m_localPositionAnimTarget = Globals.CreateNewRoot();
        moved.Name = "PosAnimTarget";
        moved.Position = at;
        moved.SetParent(m_root);
        Object.SetParent(moved);
        // Read after SetParent, because the local position is relative to the root. Restoring
        // writes this value back to the animation target.
        m_originalPosition = moved.LocalPosition;
        // Likewise read under the new parent. The three scales start equal, but restoring uses
        // m_restingScale.
        m_restingScale = m_originalScale = defaultScale = Object.LocalScale;
        m_originalRotation = Object.LocalRotation;
        m_originalSortingLayerID = m_renderer?.SortingLayer ?? "";
        // The layer of the sort group goes before that of the renderer, which serves only when
        // there is no group.
        defaultSortLayerId = sortGroup?.SortingLayer ?? m_originalSortingLayerID;
    }

    [Pending] public virtual void MainInitialization() { }
    /// <summary>
    /// Sets both definitions at once, and null clears both. RequiresCellPlacement and
    /// GetTemplateName go by OriginalDefinition, and fall back to the item's own values when it is
    /// null.
    /// </summary>
    public void SetDefinition(MatchObjectDefinition? definition) => Definition = OriginalDefinition = definition;

    [Pending] public void SetDefinition(string templateName) { }
    [Pending] public void InitLocalDataFromDefinition_Universal() { }
    [Pending] public void InitLocalDataFromDefinition_InLevelOnly() { }
    [Pending] public void Init_TrySatisfyGoals() { }
    [Pending] public void TryInitTapVisualizer() { }
    [Pending] public void TryAddWinObjectParticles() { }
    [Pending] public void TryShowCreationDialog() { }
    [Pending] public void TryDetectEventScore() { }
    [Pending] public void UpdateZ(bool force) { }
    [Pending] public void CheckHarvest() { }
    [Pending] public void CorrectionOrbLootPos() { }
    [Pending] public void AttachParticles(SceneObject? particlesTemplate, float particleZPush) { }
    [Pending] public static DrawnObject? CreateInFreeCell(string templateName, SceneObject? particlesTemplate, bool shakeCameraVerticalImpact, bool allowLootOrb, bool specifySearchCenter = false, Vector2 searchCenterOverride = default, float particleZPush = -0.5f, bool forceLootOrb = false) => null;
    [Pending] public static DrawnObject? AddItemToFreeCell(string templateName, string particleTemplateName, bool showTip, bool allowLootOrb, bool followTarget) => null;
    [Pending] public static DrawnObject? CreateAndSwoopAndSetCustomLootBundle(string templateName, Vector3 creationPoint, LootBundle loot, SceneObject? particlesTemplate, bool shakeCameraVerticalImpact, float particleZPush) => null;
    [Pending] public void TryAddDeathComponents() { }
    [Pending] public void TryRemoveDeathComponents() { }
    [Pending] public void TryAddFillDeathColor() { }
    [Pending] public void TryRemoveFillDeathColor() { }
    [Pending]
    public virtual void DestroyDrawnObject(DeathReasonID reason)
    {
        // Noted before the root goes, so that the reason is already there when destruction begins.
        m_deathReason = reason;
        // Starts at the root, because OnCreated hung the animation target and Object below it.
        // OrNone lets a root that is already gone pass without a call.
        m_root.OrNone()?.Destroy();
    }

    [Pending] public void DestroyDrawnObject_Immediate(DeathReasonID reason = DeathReasonID.None) { }
    [Pending] public void DestroyComponent() { }
    [Pending] public void CleanUpProjectiles() { }
    [Pending] public virtual void OnCacheInit() { }
    [Pending] public virtual void OnCacheReuse() { }
    [Pending] public virtual void OnCacheRecycle() { }
    [Pending] public void RecycleDefaultScale() { }
}
