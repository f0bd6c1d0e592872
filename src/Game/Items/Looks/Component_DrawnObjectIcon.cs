namespace Zuvivi.Items;

/// <summary>Shows a live item inside a box of the interface: fitted, in its place in the order, and with its particles.</summary>
public sealed partial class Component_DrawnObjectIcon : Component
{
    private DrawnObject? m_drawnObject;
    private bool m_alignToBottom = true;
    private bool m_initializedVisibility;
    private bool m_started;
    private RenderQueueModifierID m_renderQueueModifier;

    /// <summary>The widget that the item lies on.</summary>
    [Authored]
    public Widget? m_drawInFrontOf { get; set; }

    [Authored]
    public float m_scale { get; set; } = 1;

    /// <summary>The first ones of a chain look smaller.</summary>
    [Authored]
    public bool IsAdjustScaleByChainSize { get; set; }

    /// <summary>Room that the item takes, in the space of what holds it.</summary>
    public Bounds m_drawnObjectBounds { get; private set; }

    public DrawnObject? DrawnObj => m_drawnObject.OrNone();

    public bool HasDrawnObject => m_drawnObject.Exists();

    public string TemplateNameOfDrawnObject => DrawnObj?.Definition?.TemplateName ?? "";

    /// <summary>Takes an item in place of the one before.</summary>
    public void AttachDrawnObject(
        DrawnObject drawnObject,
        bool alignToBottom,
        RenderQueueModifierID renderQueueModifier = RenderQueueModifierID.FRONT,
        bool IsAdjustScaleByChainSize = false
    )
    {
        if (m_drawnObject != drawnObject)
            DestroyDrawnObject();
        (m_drawnObject, m_alignToBottom, m_renderQueueModifier, this.IsAdjustScaleByChainSize) = (
            drawnObject,
            alignToBottom,
            renderQueueModifier,
            IsAdjustScaleByChainSize
        );
        m_initializedVisibility = m_started = false;
        Enabled = true;
    }

    public void DestroyDrawnObject()
    {
        DrawnObj?.DestroyDrawnObject_UI_Icon();
        m_drawnObject = null;
    }

    public void SetIconScale(float scale)
    {
        if (m_scale == scale)
            return;
        m_scale = scale;
        ResetIcon();
    }

    /// <summary>Lays the item out anew.</summary>
    public void ResetIcon() => m_started = false;

    public void ResetRenderQueue()
    {
        if (m_drawInFrontOf.Exists() && DrawnObj?.m_root is { } root)
            root.GetOrAdd<Component_RenderQueueModifier>().Init(m_drawInFrontOf, m_renderQueueModifier);
    }

    public void Punch()
    {
        if (m_started && DrawnObj?.Icon_SuperRootForAnchor is { } anchor)
            ObjectAnim.PlayNewUIIconObjectAppear(anchor);
    }

    protected override void OnEnabled()
    {
        if (m_started)
            ResetRenderQueue();
        Punch();
    }

    protected override void OnPhysicsStep()
    {
        if (!HasDrawnObject)
            return;
        if (!m_started)
            Init();
        if (m_initializedVisibility || DrawnObj is not { } item)
            return;
        Globals.SetVisibility(item.m_root, VisibilityID.Visible);
        m_initializedVisibility = true;
    }
}
