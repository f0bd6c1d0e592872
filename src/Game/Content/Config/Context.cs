namespace Zuvivi.Content;

/// <summary>The app's start-up settings, in named groups.</summary>
public sealed partial class Context
{
    private readonly Dictionary<string, KeyValueContainer<string, object>> contextMap = [];

    public static Context GetInstance() => Session.Of<Context>();

    /// <summary>Forgets all groups.</summary>
    public static void Destroy() => Session.Forget<Context>();

    /// <summary>Makes a group. One that exists stays as it is, unless it shall be replaced.</summary>
    public bool CreateContext(string? name, bool overwrite = false)
    {
        if (!name.IsNullOrEmpty() && (overwrite || !contextMap.ContainsKey(name)))
            contextMap[name] = new KeyValueContainer<string, object>(name);
        return true;
    }

    public bool HasContext(string? name) => Find(name) is not null;

    public object? GetData(string? contextName, string? key) => key.IsNullOrEmpty() ? null : Find(contextName)?.Get(key);

    public void PutData(string? contextName, string? key, object value, bool overwrite = false)
    {
        if (!key.IsNullOrEmpty())
            Find(contextName)?.Put(key, value, overwrite);
    }

    public bool ContainsData(string? contextName, string? key) => Find(contextName)?.Contains(key) == true;

    private KeyValueContainer<string, object>? Find(string? name) => name.IsNullOrEmpty() ? null : contextMap.GetValueOrDefault(name);
}
