namespace Zuvivi.App;

// Members of the agreed interface that the game itself doesn't use.
public static class QVDeviceInfo
{
    public static bool IsPhoneX() => false;
}
