namespace Zuvivi.Ui;

/// <summary>Gives its renderer a fixed render queue.</summary>
public sealed class Component_SetRenderQueue : Component
{
    public const int k_DEFAULT_RENDER_QUEUE = Material.DefaultQueue;

    [Authored]
    public int m_renderQueue { get; set; } = k_DEFAULT_RENDER_QUEUE;

    public void Init(int renderQueue) => m_renderQueue = renderQueue;

    protected override void OnStarted()
    {
        if (Object.Get<Renderer>() is { } renderer)
            renderer.Queue = m_renderQueue;
    }
}
