namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public partial class UberDictionary<TKey, TValue>
{
    /// <summary>Its location in error messages.</summary>
    public string? m_locationOfDictionaryForDebugging { get; } = locationOfDictionaryForDebugging;
}
