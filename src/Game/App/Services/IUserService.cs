namespace Zuvivi.App;

/// <summary>Who plays here: an id that is made once and stays.</summary>
public interface IUserService
{
    string GetUserID();

    string GetIDFA();

    bool IsFirstInstall();

    string GetDeviceID();
}
