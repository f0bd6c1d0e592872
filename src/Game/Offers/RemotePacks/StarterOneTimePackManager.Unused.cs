namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class StarterOneTimePackManager
{
    public void UpdateUIInfoPerSecond() => UpdatePackState(false);
}
