namespace Zuvivi.App;

// The game itself doesn't call these.
public static class QVDeviceInfo
{
    public static bool IsPhoneX() => false;
}
