namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class StarterOneTimePackManager
{
    public void UpdateUIInfoPerSecond() => UpdatePackState(false);
}
