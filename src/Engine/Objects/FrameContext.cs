namespace Zuvivi.Engine;

/// <summary>The synchronization context that resumes an "await" on the game's thread, inside the frame.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly Queue<(SendOrPostCallback Call, object? State)> waiting = new();

    public static FrameContext OfGame => Session.Of<FrameContext>();

    public override void Post(SendOrPostCallback call, object? state)
    {
        lock (waiting)
            waiting.Enqueue((call, state));
    }

    public void Run()
    {
        SetSynchronizationContext(this);
        int count;
        lock (waiting)
            count = waiting.Count;
        for (; count > 0; count--)
        {
            (SendOrPostCallback Call, object? State) next;
            lock (waiting)
                next = waiting.Dequeue();
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                World.Current.Report(error, "what followed an await");
            }
        }
    }
}
