/*
 * Makes items that serve only as pictures. For panels, CreateIcon_ForUI reuses the icon under a
 * container or replaces it: MakePicture creates the item, InitAsIcon stores the options, and
 * MoveInto strips it and hangs it under an extra anchor object. CreateIcon_ForInWorld does without
 * container and anchor. Icons in panels should go through DestroyDrawnObject_UI_Icon, which takes
 * the anchor along.
 */
using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// An item is also its own picture: in panels, over widgets, and in loot orbs.
public partial class DrawnObject
{
    private const string SuperRootName = "SuperRootForAnchor";

    /// <summary>
    /// Read by MoveInto, so InitAsIcon has to run before it.
    /// </summary>
    private IconOptions _iconOptions;

    /// <summary>
    /// Stands between the container and m_root, and is set by MoveInto. World icons have none, so
    /// destruction falls back to m_root.
    /// </summary>
    [SharesLife]
    public SceneObject? Icon_SuperRootForAnchor { get; private set; }

    public void InitAsIcon(IconOptions options)
    {
        BecomePicture(Icon);
        _iconOptions = options;
    }

    /// <summary>
    /// Changes the state only: unlike the other two, a keyhole isn't made an icon here and isn't
    /// taken out of Newborn.
    /// </summary>
    public void InitAsKeyhole() => SetMatchState(Keyhole);

    public void InitAsDrawOnly() => BecomePicture(DrawOnly);

    public static DrawnObject? CreateIcon_ForUI(string templateName, Component_DrawnObjectIcon container, bool anchorToBottomOfBounds) =>
        CreateIcon_ForUI(
            templateName,
            container,
            anchorToBottomOfBounds,
            removeParticleSystems: false,
            RenderQueueModifierID.FRONT,
            changeSortingLayer: true,
            SortOrderTransferTypeID.CollapseToZ
        );

    /// <summary>
    /// When the container is gone there is nowhere to put the icon, and the result is null.
    /// </summary>
    public static DrawnObject? CreateIcon_ForUI(string templateName, IconOptions options) =>
        options.container.OrNone() is { } container
            ? CreateIcon_ForUI(
                templateName,
                container,
                options.anchorToBottomOfBounds,
                options.removeParticleSystems,
                options.renderQueueModifier,
                options.changeSortingLayer,
                options.sortOrderRemapType
            )
            : null;

    /// <summary>
    /// The other panel overloads end here. Any exception is logged and turned into null, so one
    /// broken icon doesn't stop the code that fills the panel.
    /// </summary>
    public static DrawnObject? CreateIcon_ForUI(
        string templateName,
        Component_DrawnObjectIcon container,
        bool anchorToBottomOfBounds,
        bool removeParticleSystems,
        RenderQueueModifierID renderQueueModifier,
        bool changeSortingLayer,
        SortOrderTransferTypeID sortOrderRemapType,
        bool IsAdjustScaleByChainSize = false
    )
    {
        try
        {
            // The name that comes out, not templateName, is used for comparing, creating and
            // storing below.
            UIUtil.IsRewardNameTemplate(templateName, out string name);
            var there = container.Object.GetAllBelow<DrawnObject>(includeInactive: true);
            // Inactive ones are searched too, so a hidden icon is found and not doubled. With
            // several, the first decides and the error is only logged.
            if (there.Count > 1)
                GuiManager.ErrorMessage("Several items are under one icon container, first " + there[0]);
            if (there is [var first, ..] && first.Exists())
            {
                // The same picture is kept and only its render queue is reset; the other options
                // of this call aren't applied to it.
                if (first.GetTemplateName == name)
                {
                    container.ResetRenderQueue();
                    return first;
                }
                first.DestroyDrawnObject_UI_Icon();
            }
            if (MakePicture(name, usePool: false) is not { } icon)
                return null;
            icon.InitAsIcon(
                new IconOptions
                {
                    container = container,
                    anchorToBottomOfBounds = anchorToBottomOfBounds,
                    removeParticleSystems = removeParticleSystems,
                    renderQueueModifier = renderQueueModifier,
                    changeSortingLayer = changeSortingLayer,
                    sortOrderRemapType = sortOrderRemapType,
                }
            );
            icon.MoveInto(container, IsAdjustScaleByChainSize);
            icon.TemplateName = name;
            return icon;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, nameof(CreateIcon_ForUI));
            return null;
        }
    }

    /// <summary>A picture of an item that stands in the world.</summary>
    public static DrawnObject? CreateIcon_ForInWorld(string templateName)
    {
        // May come from the pool, and keeps its shadows and base animations. The overload with a
        // position makes an unpooled one and removes both.
        var icon = MakePicture(templateName, usePool: true);
        icon?.InitAsIcon(default);
        return icon;
    }

    public static DrawnObject? CreateIcon_ForInWorld(string templateName, Vector3 worldPosition)
    {
        if (MakePicture(templateName, usePool: false) is not { } icon)
            return null;
        icon.InitAsIcon(default);
        // A temporary item is returned before worldPosition is applied.
        if (icon.IsTemporary)
            return icon;
        Globals.RemoveShadows(icon);
        Tween.DisableBaseAnims(icon);
        icon.Object.Position = worldPosition;
        return icon;
    }

    public void DestroyDrawnObject_UI_Icon()
    {
        if (IsDestroyed)
            return;
        Tween.StopTweensOn(this);
        // The entry is removed only if it is this very item, so another one registered under the
        // same id stays.
        if (GuidMap[m_guid] == this)
            GuidMap.Remove(m_guid);
        m_destroyedProperly = true;
        // Takes the anchor if there is one, so that no empty object is left in the container. It
        // is detached before Destroy, so a new search under the container no longer finds this
        // icon.
        var top = Icon_SuperRootForAnchor.OrNone() ?? m_root;
        top.SetParent(null);
        top.SetActive(false);
        top.Destroy();
    }

    // Icon copies aren't saved, so they needn't be initialised before a save.
    private void BecomePicture(MatchStateID state)
    {
        SetMatchState(state);
        IsIcon = true;
        My.Newborn.Remove(this);
    }

    /// <summary>
    /// A name without a definition still gets a picture, as a temporary item of 1 by 1.
    /// </summary>
    private static DrawnObject? MakePicture(string name, bool usePool) =>
        MatchObjectDefinition.ContainsKey(name) ? Create(name, usePool: usePool) : CreateTemporaryObject(name, 1, 1, null);

    private void MoveInto(Component_DrawnObjectIcon container, bool scaleByChainSize)
    {
        if (_iconOptions.removeParticleSystems)
            Globals.RemoveAllParticleSystemsFrom(m_root);
        Globals.RemoveShadows(this);
        foreach (var group in m_root.GetAllBelow<SortGroup>(includeInactive: true))
            group.Destroy();
        Globals.SetLayerOnAll(m_root, container.Object.Layer);
        if (_iconOptions.changeSortingLayer)
            Globals.SetSortingLayerOnAll(m_root, "Default", _iconOptions.sortOrderRemapType);
        Globals.SetVisibility(m_root, VisibilityID.Invisible);
        // Container, anchor and root are nested with zero offset and scale one, so
        // AttachDrawnObject starts from a neutral placement.
        Icon_SuperRootForAnchor = new SceneObject(SuperRootName);
        PutInto(Icon_SuperRootForAnchor, container.Object);
        PutInto(m_root, Icon_SuperRootForAnchor);
        container.AttachDrawnObject(this, _iconOptions.anchorToBottomOfBounds, _iconOptions.renderQueueModifier, scaleByChainSize);
        // Has to follow the nesting, which has just changed the root's scale.
        m_baseAnimComponent.OrNone()?.TakeMovementScaleFromRoot();
        // Tap counters, springs and the scale container are switched off, not destroyed.
        foreach (var taps in m_root.GetAllBelow<TapsLeft_Visualizer>(includeInactive: true))
            taps.SetActive(false);
        foreach (var spring in m_root.GetAllBelow<Component_DoubleSpring>(includeInactive: true))
            spring.SetActive(false);
        m_root.Find("ScaleContainer")?.SetActive(false);

        static void PutInto(SceneObject part, SceneObject parent)
        {
            part.SetParent(parent, keepWorldPlace: false);
            part.LocalPosition = Vector3.Zero;
            part.LocalScale = Vector3.One;
        }
    }
}
