namespace Zuvivi.App;

/// <summary>The common fields of backend responses.</summary>
public class QVRESTBaseResponse(string? header = null, string? status = null) : IValidatable
{
    public string? Header { get; set; } = header;

    public string? Status { get; set; } = status;

    public virtual bool Validate() => !Status.IsNullOrEmpty();

    public long ResponseTimestamp { get; set; }
}
