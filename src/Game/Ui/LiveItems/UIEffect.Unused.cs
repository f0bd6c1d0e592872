namespace Zuvivi.Ui;

/// <summary>An invisible widget that passes its render queue to the renderer on its object.</summary>
public sealed class UIEffect : Widget
{
    protected override void OnCreated()
    {
        QueueChanged += HandOver;
        HandOver(Queue);
    }

    private void HandOver(int queue)
    {
        if (Object.Get<Renderer>() is { } renderer)
            renderer.Queue = queue;
    }
}
