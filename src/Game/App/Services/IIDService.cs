namespace Zuvivi.App;

/// <summary>The ids of this device and of the player's accounts elsewhere.</summary>
public interface IIDService
{
    string GetLintrovaUserID();

    string GetQVDeviceID();

    bool AssignGameCenterID(string id);

    string GetGameCenterID();

    bool AssignGooglePlayID(string id);

    string GetGooglePlayID();

    bool AssignFacebookID(string id);

    string GetFacebookID();

    bool AssignAmazonID(string id);

    string GetAmazonID();

    string GetNativeDeviceID();

    string GetIDFA();

    void RegisterIDProvider(object provider);

    string? GetID(string key);
}
