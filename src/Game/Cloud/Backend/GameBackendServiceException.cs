namespace Zuvivi.Cloud;

/// <summary>An error of the backend, with its raw reply when there is one.</summary>
public sealed class GameBackendServiceException(string message, string? rawAsJSON = null) : Exception(message)
{
    public string? rawAsJSON { get; } = rawAsJSON;
}
