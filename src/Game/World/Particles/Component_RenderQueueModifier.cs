namespace Zuvivi.Worlds;

/// <summary>Draws its descendants just in front of or behind a widget, following that widget's render queue.</summary>
public sealed class Component_RenderQueueModifier : Component
{
    private readonly List<Renderer> _renderers = [];
    private RenderQueueModifierID m_renderModifierType;

    public Widget? m_relativeWidget { get; private set; }

    /// <summary>The number given last.</summary>
    public int RenderQueue { get; private set; }

    /// <summary>Collects the current descendants. Later ones aren't sorted until this is called again.</summary>
    public void Init(Widget? widgetToSortRelativeTo, RenderQueueModifierID renderModifier)
    {
        if (!widgetToSortRelativeTo.Exists())
        {
            Session.Log.Error("widgetToSortRelativeTo is null");
            return;
        }
        Leave();
        (m_relativeWidget, m_renderModifierType) = (widgetToSortRelativeTo, renderModifier);
        _renderers.Clear();
        _renderers.AddRange(Object.GetAllBelow<Renderer>(includeInactive: true));
        widgetToSortRelativeTo.QueueChanged += Refresh;
        Refresh(widgetToSortRelativeTo.Queue);
    }

    protected override void OnDestroyed() => Leave();

    private void Leave()
    {
        if (m_relativeWidget.Exists())
            m_relativeWidget.QueueChanged -= Refresh;
    }

    private void Refresh(int queue)
    {
        RenderQueue = queue + (m_renderModifierType == RenderQueueModifierID.FRONT ? 1 : -1);
        foreach (var renderer in _renderers)
            if (renderer.Exists())
                renderer.Queue = RenderQueue;
    }
}
