namespace Zuvivi.Publisher;

/// <summary>The interface of the publisher's services that the bridge calls.</summary>
public interface IPublisherServices
{
    /// <summary>Runs one operation by its method name, with the arguments in the bridge's order.</summary>
    object? Call(string operation, params object?[] arguments);

    /// <summary>Hands over the messages that are due, oldest first. Called once, at the start of a frame.</summary>
    void Deliver(Action<string, string> message);
}
