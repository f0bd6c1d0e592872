namespace Zuvivi.App;

/// <summary>Writes several groups of settings in one expression.</summary>
public sealed class ContextBuilder
{
    public static ContextBuilder Create() => new();

    public ContextDataBuilder BeginContext(string name)
    {
        Context.GetInstance().CreateContext(name);
        return new ContextDataBuilder(this, name);
    }
}
