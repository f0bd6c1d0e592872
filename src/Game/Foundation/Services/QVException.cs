namespace Zuvivi.Foundation;

/// <summary>A fault in how the framework's services are wired or configured.</summary>
public sealed class QVException(int errorCode, string message) : Exception(message)
{
    public int ErrorCode { get; } = errorCode;
}
