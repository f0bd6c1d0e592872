namespace Zuvivi.App;

public interface IValidatable
{
    bool Validate();
}

/// <summary>What every request to a backend says.</summary>
public class QVRESTBaseRequest : IValidatable
{
    public QVRESTBaseRequest() => RequestTimestamp = TimeUtils.GetEpochTimestamp();

    public QVRESTBaseRequest(string appId, string appVersion, string userId, string platform, string segments) : this()
    {
        AppID = appId;
        AppVersion = appVersion;
        UserID = userId;
        Platform = platform;
        Segments = segments;
    }

    public long RequestTimestamp { get; set; }

    public string? Header { get; set; }

    public string? AppID { get; set; }

    public string? AppVersion { get; set; }

    public string? UserID { get; set; }

    public string? Platform { get; set; }

    public string? Segments { get; set; }

    public string? SDKVersion { get; set; }

    public bool Validate() => !((string?[])[AppID, AppVersion, UserID, Platform, SDKVersion]).Any(string.IsNullOrEmpty);
}

/// <summary>What every answer of a backend says.</summary>
public class QVRESTBaseResponse(string? header = null, string? status = null) : IValidatable
{
    public long ResponseTimestamp { get; set; }

    public string? Header { get; set; } = header;

    public string? Status { get; set; } = status;

    public virtual bool Validate() => !Status.IsNullOrEmpty();
}

/// <summary>An answer that says what went wrong.</summary>
public sealed class QVRESTErrorResponse(
    string? header = null, string? status = null, int errorCode = 0, string? errorMessage = null, string? additionalPayload = null)
    : QVRESTBaseResponse(header, status)
{
    public int ErrorCode { get; set; } = errorCode;

    public string? ErrorMessage { get; set; } = errorMessage;

    public string? AdditionalPayload { get; set; } = additionalPayload;

    public override bool Validate() => base.Validate() && ErrorCode >= 0 && !ErrorMessage.IsNullOrEmpty();

    public string? CreateValidationString(string sharedSecret) => null;
}
