namespace Zuvivi.App;

// Members of the agreed interface that the game itself doesn't use.
public partial class QVRESTBaseResponse
{
    public long ResponseTimestamp { get; set; }
}
