namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GiftChestOrbManager
{
    public string ChestTimeLeft(string guid) => config is null ? "" : UIUtil.GetFormatTime(GetTimeLeft(guid));
}
