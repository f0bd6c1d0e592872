namespace Zuvivi.App;

public static class QVDeviceInfo
{
    public static bool IsPhoneX() => false;
}
