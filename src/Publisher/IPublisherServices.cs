namespace Zuvivi.Publisher;

/// <summary>The interface of the publisher's services that the bridge calls.</summary>
public interface IPublisherServices
{
    /// <summary>Runs one operation by its method name, with the arguments in the bridge's order.</summary>
    object? Call(string operation, params object?[] arguments);

    /// <summary>Hands over the messages that are due, oldest first. Called once, at the start of a frame.</summary>
    void Deliver(Action<string, string> message);

    /// <summary>Hands over the replies that give the player goods without waiting for the next frame: the game is about to end.</summary>
    void DeliverGoods(Action<string, string> message) { }
}
