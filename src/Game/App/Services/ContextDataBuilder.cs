namespace Zuvivi.App;

/// <summary>Writes one group of settings.</summary>
public sealed partial class ContextDataBuilder(ContextBuilder contextBuilder, string contextName)
{
    public ContextDataBuilder PutData(string key, object value, bool overwrite = false)
    {
        Context.GetInstance().PutData(contextName, key, value, overwrite);
        return this;
    }

    public ContextBuilder EndContext() => contextBuilder;
}
