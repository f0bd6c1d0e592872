namespace Zuvivi.Engine;

/// <summary>A thing on its way in. A routine can wait for it; only the game's own thread may ask it.</summary>
public sealed class Loading<T> : IPending where T : class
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

    /// <summary>What was loaded; none until it is done, and when there is nothing of that name.</summary>
    public T? Result { get => IsDone ? field : null; private set; }

    // What was prepared beside the game is taken over here, on its thread. An error shows itself again.
    private void Finish()
    {
        isDone = true;
        Result = Resources.Load<T>(Name);
    }
}
