namespace Zuvivi.App;

/// <summary>An error response.</summary>
public sealed class QVRESTErrorResponse(
    string? header = null,
    string? status = null,
    int errorCode = 0,
    string? errorMessage = null,
    string? additionalPayload = null
) : QVRESTBaseResponse(header, status)
{
    public int ErrorCode { get; set; } = errorCode;

    public string? ErrorMessage { get; set; } = errorMessage;

    public override bool Validate() => base.Validate() && ErrorCode >= 0 && !ErrorMessage.IsNullOrEmpty();

    public string? AdditionalPayload { get; set; } = additionalPayload;

    public string? CreateValidationString(string sharedSecret) => null;
}
