namespace Zuvivi.App;

// The game itself doesn't call these.
public partial class QVRESTBaseResponse
{
    public long ResponseTimestamp { get; set; }
}
