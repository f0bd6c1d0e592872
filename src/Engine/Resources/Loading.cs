namespace Zuvivi.Engine;

/// <summary>An asynchronous resource load. A routine can wait for it; use it only on the game's thread.</summary>
public sealed class Loading<T> : IPending
    where T : class
{
    private readonly Task? preparing;
    private bool isDone;

    internal Loading(string name, Task? preparing)
    {
        Name = name;
        this.preparing = preparing;
        if (preparing is null)
            Finish();
    }

    public string Name { get; }

    public bool IsDone
    {
        get
        {
            if (!isDone && preparing!.IsCompleted)
                Finish();
            return isDone;
        }
    }

    /// <summary>What was loaded; null until it is done, and when there is nothing of that name.</summary>
    public T? Result
    {
        get => IsDone ? field : null;
        private set;
    }

    // Takes over the background task's result on the game's thread, and rethrows its exception.
    private void Finish()
    {
        isDone = true;
        Result = Resources.Load<T>(Name);
    }
}
