namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class Element_GiftChestOrb
{
    public static int KeepingTime => GetKeepTime();
}
