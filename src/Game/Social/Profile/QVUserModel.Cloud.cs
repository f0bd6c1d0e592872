namespace Zuvivi.Social;

// What the cloud copy needs.
public partial class QVUserModel
{
    [Pending] public int Sex { get; set; }
}
