namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Context
{
    public void RemoveData(string? contextName, string? key) => Find(contextName)?.Remove(key);
}
