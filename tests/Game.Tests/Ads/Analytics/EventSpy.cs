using Zuvivi.Publisher;

namespace Zuvivi.Tests.Ads;

/// <summary>Stands in for the publisher's services and keeps what analytics sends.</summary>
internal sealed class EventSpy : IPublisherServices
{
    private readonly List<string> events = [];

    public EventSpy()
    {
        NorvikSdk.Use(this, new ScriptedHost());
        NorvikSdk.Init();
    }

    public Dictionary<string, object> Remote { get; } = [];

    public Dictionary<string, string> Properties { get; } = [];

    /// <summary>The events that an action sends, each as its name, a space and its wire text.</summary>
    public string[] During(Action action)
    {
        events.Clear();
        action();
        return [.. events];
    }

    public string[] NamesDuring(Action action) => [.. During(action).Select(sent => sent.Split(' ')[0])];

    public object? Call(string operation, params object?[] arguments)
    {
        if (operation == "trackEvent")
            events.Add($"{arguments[0]} {arguments[1]}");
        if (operation == "setUserProperty")
            Properties[(string)arguments[0]!] = (string)arguments[1]!;
        return operation.StartsWith("getRemoteConfig", StringComparison.Ordinal) ? Remote.GetValueOrDefault((string)arguments[0]!) : null;
    }

    public void Deliver(Action<string, string> message) { }
}
