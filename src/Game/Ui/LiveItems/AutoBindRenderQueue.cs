namespace Zuvivi.Ui;

/// <summary>Sets the render queue of its descendants, relative to a widget or to a fixed number.</summary>
public sealed class AutoBindRenderQueue : Component
{
    private readonly List<Renderer> _renderers = [];
    private int _lastRelativeQueue = int.MinValue;

    [Authored]
    public Widget? m_relativeWidget { get; set; }

    [Authored]
    public RenderQueueModifierID m_renderModifierType { get; set; }

    [Authored]
    public int customAddRenderQueue { get; set; }

    [Authored]
    public int customRenderQueue { get; set; } = Material.DefaultQueue;

    public int renderQueue { get; private set; }

    protected override void OnEnabled()
    {
        _lastRelativeQueue = int.MinValue;
        _renderers.Clear();
        _renderers.AddRange(Object.GetAllBelow<Renderer>(includeInactive: true));
    }

    protected override void OnFrame()
    {
        if (!m_relativeWidget.Exists() || m_relativeWidget.Queue == _lastRelativeQueue)
            return;
        _lastRelativeQueue = m_relativeWidget.Queue;
        renderQueue = m_renderModifierType switch
        {
            RenderQueueModifierID.FRONT => _lastRelativeQueue + 1,
            RenderQueueModifierID.BACK => _lastRelativeQueue - 1,
            RenderQueueModifierID.CustomAdd => _lastRelativeQueue + customAddRenderQueue,
            _ => customRenderQueue,
        };
        foreach (var renderer in _renderers)
            if (renderer.Exists())
                renderer.Queue = renderQueue;
    }
}
