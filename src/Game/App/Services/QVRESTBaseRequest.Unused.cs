namespace Zuvivi.App;

/// <summary>The common fields of backend requests.</summary>
public class QVRESTBaseRequest : IValidatable
{
    public QVRESTBaseRequest() => RequestTimestamp = TimeUtils.GetEpochTimestamp();

    public QVRESTBaseRequest(string appId, string appVersion, string userId, string platform, string segments)
        : this()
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
