namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class GiftChestOrbManager
{
    public string ChestTimeLeft(string guid) => config is null ? "" : UIUtil.GetFormatTime(GetTimeLeft(guid));
}
