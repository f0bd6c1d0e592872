using System.Collections.Concurrent;
using System.Threading;

namespace Zuvivi.Persistence;

/// <summary>Does the database's work beside the frames, always on the same thread: each further one would keep buffers for a whole save.</summary>
internal sealed class WriterThread : IDisposable
{
    private readonly BlockingCollection<Task> queue = [];
    private Thread? thread;

    public Task<T> Do<T>(Func<T> work)
    {
        if (thread is null)
        {
            thread = new Thread(Run) { IsBackground = true, Name = "Saves" };
            thread.Start();
        }
        var task = new Task<T>(work);
        queue.Add(task);
        return task;
    }

    public void Dispose()
    {
        queue.CompleteAdding();
        thread?.Join();
    }

    private void Run()
    {
        foreach (var task in queue.GetConsumingEnumerable())
            task.RunSynchronously();
    }
}
