using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>One feature of the services: it adds what it answers to the table.</summary>
internal interface IServiceFeature
{
    void AddTo(ServiceTable table);

    /// <summary>Called once in each frame, after the messages were handed over.</summary>
    void Tick()
    {
    }
}

/// <summary>Everything that the services answer, by name.</summary>
internal sealed class ServiceTable
{
    /// <summary>The bridge's operations.</summary>
    public Dictionary<string, Func<Arguments, object?>> Operations { get; } = [];

    /// <summary>Cloud functions; no reply means silence.</summary>
    public Dictionary<string, Func<JsonObject, JsonObject?>> Functions { get; } = [];

    /// <summary>What joins a document in the moment before the game reads it, by collection.</summary>
    public Dictionary<string, Action> BeforeRead { get; } = [];

    /// <summary>Adds an operation without a result.</summary>
    public void Do(string operation, Action<Arguments> action) => Operations[operation] = arguments =>
    {
        action(arguments);
        return null;
    };
}

/// <summary>The arguments of one call, in the bridge's order.</summary>
internal readonly struct Arguments(object?[] values)
{
    public int Count => values.Length;

    public object? this[int index] => index < values.Length ? values[index] : null;

    public string Text(int index) => this[index] as string ?? "";

    public int Int(int index) => Convert.ToInt32(this[index]);
}
