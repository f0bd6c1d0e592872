namespace Zuvivi.App;

/// <summary>Writes one group of settings.</summary>
public sealed class ContextDataBuilder(ContextBuilder contextBuilder, string contextName)
{
    public ContextDataBuilder PutData(string key, object value, bool overwrite = false)
    {
        Context.GetInstance().PutData(contextName, key, value, overwrite);
        return this;
    }

    public ContextDataBuilder RemoveData(string key)
    {
        Context.GetInstance().RemoveData(contextName, key);
        return this;
    }

    public ContextBuilder EndContext() => contextBuilder;
}
