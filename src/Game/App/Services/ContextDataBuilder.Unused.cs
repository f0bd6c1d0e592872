namespace Zuvivi.App;

// The game itself doesn't call these.
public sealed partial class ContextDataBuilder
{
    public ContextDataBuilder RemoveData(string key)
    {
        Context.GetInstance().RemoveData(contextName, key);
        return this;
    }
}
