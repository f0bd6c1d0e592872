namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public partial class UberDictionary<TKey, TValue>
{
    /// <summary>Its location in error messages.</summary>
    public string? m_locationOfDictionaryForDebugging { get; } = locationOfDictionaryForDebugging;
}
