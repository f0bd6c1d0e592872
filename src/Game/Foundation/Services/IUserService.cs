namespace Zuvivi.Foundation;

/// <summary>The user's id, which is generated once and then kept.</summary>
public interface IUserService
{
    string GetUserID();

    string GetIDFA();

    bool IsFirstInstall();

    string GetDeviceID();
}
