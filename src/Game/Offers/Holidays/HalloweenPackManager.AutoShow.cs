namespace Zuvivi.Offers;

public sealed partial class HalloweenPackManager
{
    [Pending] public void TryAutoShow() { }
}
