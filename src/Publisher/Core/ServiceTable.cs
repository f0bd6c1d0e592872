using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The services' handlers, by name.</summary>
internal sealed class ServiceTable
{
    /// <summary>The bridge's operations.</summary>
    public Dictionary<string, Func<Arguments, object?>> Operations { get; } = [];

    /// <summary>Cloud functions; a handler that returns no reply sends no message.</summary>
    public Dictionary<string, Func<JsonObject, JsonObject?>> Functions { get; } = [];

    /// <summary>Hooks that add to a document just before the game reads it, by collection.</summary>
    public Dictionary<string, Action> BeforeRead { get; } = [];

    /// <summary>Adds an operation without a result.</summary>
    public void Do(string operation, Action<Arguments> action) =>
        Operations[operation] = arguments =>
        {
            action(arguments);
            return null;
        };
}
