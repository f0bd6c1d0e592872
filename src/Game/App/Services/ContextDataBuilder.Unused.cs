namespace Zuvivi.App;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ContextDataBuilder
{
    public ContextDataBuilder RemoveData(string key)
    {
        Context.GetInstance().RemoveData(contextName, key);
        return this;
    }
}
