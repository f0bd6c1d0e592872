namespace Zuvivi.Publisher;

/// <summary>The thread that writes the store, and does other work with files in between.</summary>
internal sealed class StoreWriter : IDisposable
{
    private const int RetryMilliseconds = 2000;

    private readonly StoreFile file;
    private readonly Lock gate = new();
    private readonly SemaphoreSlim wake = new(0);
    private readonly Queue<Action> errands = new();
    private Dictionary<RowKey, object?[]?> rows = [];
    private Thread? thread;
    private Exception? failure;
    private bool isFailing;
    private volatile bool ended;

    public StoreWriter(StoreFile file) => this.file = file;

    /// <summary>Rows to write together. Those of several batches are joined, the newest state of a row counts.</summary>
    public void Write(Dictionary<RowKey, object?[]?> batch)
    {
        lock (gate)
        {
            if (rows.Count == 0)
                rows = batch;
            else
                foreach (var (key, columns) in batch)
                    rows[key] = columns;
        }
        Wake();
    }

    public void Do(Action errand)
    {
        lock (gate)
            errands.Enqueue(errand);
        Wake();
    }

    /// <summary>Waits until all queued work is done. False when rows failed to write.</summary>
    public bool Finish()
    {
        if (thread is null)
            return true;
        using var done = new ManualResetEventSlim();
        bool isWritten = false;
        Do(() =>
        {
            // Checked on the writer thread: a moment later it has dequeued the failed rows to retry them.
            lock (gate)
                isWritten = rows.Count == 0;
            done.Set();
        });
        done.Wait();
        return isWritten;
    }

    /// <summary>Returns the last failure and clears it.</summary>
    public Exception? TakeFailure() => failure is null ? null : Interlocked.Exchange(ref failure, null);

    public void Dispose()
    {
        ended = true;
        wake.Release();
        thread?.Join();
        file.Dispose();
        wake.Dispose();
    }

    private void Wake()
    {
        if (thread is null)
        {
            thread = new Thread(Run) { Name = "services' store", IsBackground = true };
            thread.Start();
        }
        wake.Release();
    }

    private void Run()
    {
        while (true)
        {
            wake.Wait(isFailing ? RetryMilliseconds : Timeout.Infinite);
            bool last = ended;
            Work();
            if (last)
                return;
        }
    }

    // One batch is taken as a whole, so a queued action runs after all rows that were queued before it.
    private void Work()
    {
        while (true)
        {
            Dictionary<RowKey, object?[]?> taken;
            Action? errand;
            lock (gate)
            {
                taken = rows;
                rows = [];
                errands.TryDequeue(out errand);
            }
            if (taken.Count > 0)
                WriteToFile(taken);
            if (errand is null)
                return;
            try
            {
                errand();
            }
            catch (Exception error)
            {
                failure = error;
            }
        }
    }

    private void WriteToFile(Dictionary<RowKey, object?[]?> taken)
    {
        try
        {
            file.Write(taken);
            isFailing = false;
        }
        catch (Exception error)
        {
            // Reported once, however often it is tried again.
            if (!isFailing)
                failure = error;
            isFailing = true;
            lock (gate)
                foreach (var (key, columns) in taken)
                    rows.TryAdd(key, columns);
        }
    }
}
