namespace Zuvivi.Engine;

/// <summary>A thing on its way in. A routine can wait for it.</summary>
public sealed class Loading<T> : IPending where T : class
{
    internal Loading(string name, T? result)
    {
        Name = name;
        Result = result;
        IsDone = true;
    }

    public string Name { get; }

    public bool IsDone { get; private set; }

    /// <summary>What was loaded; none until it is done, and when there is nothing of that name.</summary>
    public T? Result { get; private set; }
}
