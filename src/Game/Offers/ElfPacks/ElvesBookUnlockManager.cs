namespace Zuvivi.Offers;

/// <summary>The offer that opens pages of the creature book. The book does the selling.</summary>
public sealed class ElvesBookUnlockManager()
    : RemoteOffer<ElvesBookUnlockManager, ElvesBookUnlockConfig>(RemoteConfig.ElvesBookUnlockConfig)
{
    public bool IsEBUOpen => Config is { IsOpen: true };

    public string showIconType => Config?.showIconType ?? "";

    public void OnUpdatePer1s()
    {
        TryGetConfig();
        FollowCalendar(IsEBUOpen);
    }
}
