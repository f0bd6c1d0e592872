namespace Zuvivi.Engine;

/// <summary>The game can't run here, with a reason that a player understands.</summary>
public sealed class HostFailure(string message, string details = "") : Exception(message)
{
    /// <summary>What the system said, for the log.</summary>
    public string Details { get; } = details;
}
