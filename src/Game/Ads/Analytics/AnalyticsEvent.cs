using System.Globalization;

namespace Zuvivi.Ads;

/// <summary>The keys and value texts of an analytics event while it is built, in the order of their first insertion.</summary>
internal sealed class AnalyticsEvent
{
    public Dictionary<string, string> Data { get; } = [];

    /// <summary>Formats a value for events: invariant culture, floats with 7 or 15 digits, booleans as "True" and "False".</summary>
    public static string Text(object? value) =>
        value switch
        {
            null => throw new ArgumentNullException(nameof(value), "An analytics event can't carry an absent value."),
            float real => real.ToString("G7", CultureInfo.InvariantCulture),
            double real => real.ToString("G15", CultureInfo.InvariantCulture),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };

    /// <summary>Adds a key; one that is there already fails the event.</summary>
    public AnalyticsEvent Add(string key, object? value)
    {
        Data.Add(key, Text(value));
        return this;
    }

    public AnalyticsEvent AddIf(bool condition, string key, object? value) => condition ? Add(key, value) : this;

    public AnalyticsEvent AddAll(Dictionary<string, string>? pairs)
    {
        foreach (var (key, value) in pairs ?? [])
            Add(key, value);
        return this;
    }

    /// <summary>Lets each element add its keys; the number is its index.</summary>
    public AnalyticsEvent AddEach<T>(IEnumerable<T>? elements, Action<T, int> add)
    {
        foreach (var (index, element) in (elements ?? []).Index())
            add(element, index);
        return this;
    }

    /// <summary>Adds a key, or replaces its value in place.</summary>
    public AnalyticsEvent Set(string key, object? value)
    {
        Data[key] = Text(value);
        return this;
    }

    /// <summary>Sets the fields that describe the player.</summary>
    public AnalyticsEvent Common()
    {
        QVAnalyticsHelper.AddCommonFields(Data);
        return this;
    }
}
