namespace Zuvivi.Content;

// The game itself doesn't call these.
public sealed partial class Context
{
    public void RemoveData(string? contextName, string? key) => Find(contextName)?.Remove(key);
}
