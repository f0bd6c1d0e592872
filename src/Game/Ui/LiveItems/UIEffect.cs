namespace Zuvivi.Ui;

/// <summary>A widget that shows nothing itself: it hands its place in the order to the renderer beside it.</summary>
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
