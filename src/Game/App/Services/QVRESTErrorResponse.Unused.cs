namespace Zuvivi.App;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class QVRESTErrorResponse
{
    public string? AdditionalPayload { get; set; } = additionalPayload;

    public string? CreateValidationString(string sharedSecret) => null;
}
