namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public abstract partial class RemotePackManager
{
    /// <returns>Whether a pack is offered.</returns>
    public bool UpdatePackState(bool isRequestPackConfig)
    {
        if (!Game.InAHomeArea || !IsUnlocked)
            return false;
        if (isRequestPackConfig)
            RequsetPackConfig();
        return GetPackDefinition(-1) is not null;
    }

    public void RequsetPackConfig() => ReadConfig(RemoteValue);
}
