namespace Zuvivi.Offers;

// The game itself doesn't call these.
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
