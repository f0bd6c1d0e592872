namespace Zuvivi.App;

// The game itself doesn't call these.
public sealed partial class QVRESTErrorResponse
{
    public string? AdditionalPayload { get; set; } = additionalPayload;

    public string? CreateValidationString(string sharedSecret) => null;
}
