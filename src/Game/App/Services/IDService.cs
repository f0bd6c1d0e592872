using System.Text.Json;

namespace Zuvivi.App;

/// <summary>Keeps the ids as one map in the persistency store. An id that was assigned once stays.</summary>
public sealed class IDService : AbstractService, IIDService, IService
{
    private const string idMapKey = "sttg/id/idmap";
    private const string deviceId = "qvdevice_id";
    private const string gameCenterId = "apple_gamecenter_id";
    private const string googlePlayId = "google_play_id";
    private const string facebookId = "facebook_id";
    private const string amazonId = "amazon_id";

    private IPersistencyService persistencyService = null!;
    private IUserService userService = null!;
    private Dictionary<string, string> idMap = [];
    private bool initialized;

    protected override IEnumerable<(Type Dependency, Action<IService> Take)> Dependencies =>
        [
            (typeof(IPersistencyService), service => persistencyService = (IPersistencyService)service),
            (typeof(IUserService), service => userService = (IUserService)service),
        ];

    public void Start()
    {
        idMap = ReadMap();
        if (idMap.GetValueOrDefault(deviceId).IsNullOrEmpty())
        {
            idMap[deviceId] = MakeDeviceId();
            WriteMap();
        }
        Context.GetInstance().PutData("ctx/idservice", "qvdeviceid", idMap[deviceId]);
        initialized = true;
    }

    public string GetLintrovaUserID() => userService.GetUserID();

    public string GetQVDeviceID() => idMap[deviceId];

    public bool AssignGameCenterID(string id) => Assign(gameCenterId, id);

    public string GetGameCenterID() => idMap[gameCenterId];

    public bool AssignGooglePlayID(string id) => Assign(googlePlayId, id);

    public string GetGooglePlayID() => idMap[googlePlayId];

    public bool AssignFacebookID(string id) => Assign(facebookId, id);

    public string GetFacebookID() => idMap[facebookId];

    public bool AssignAmazonID(string id) => Assign(amazonId, id);

    public string GetAmazonID() => idMap[amazonId];

    public string GetNativeDeviceID() => userService.GetDeviceID();

    public string GetIDFA() => userService.GetIDFA();

    public void RegisterIDProvider(object provider) { }

    public string? GetID(string key) => null;

    // A damaged map must not keep the game from starting.
    private Dictionary<string, string> ReadMap()
    {
        string text = persistencyService.GetString(idMapKey);
        if (text == "")
            return [];
        try
        {
            return Json.Read<Dictionary<string, string>>(text) ?? [];
        }
        catch (JsonException)
        {
            MyDebug.LogErrorSp("The map of ids can't be read and starts empty.");
            return [];
        }
    }

    private string MakeDeviceId() =>
        MD5Tool.CalculateMD5Hash(
            string.Join(
                '-',
                userService.GetDeviceID(),
                userService.GetUserID(),
                userService.GetIDFA(),
                TimeUtils.GetEpochTimestamp(),
                Guid.NewGuid()
            )
        );

    private bool Assign(string type, string id)
    {
        if (!initialized || !idMap.GetValueOrDefault(type).IsNullOrEmpty())
            return false;
        idMap[type] = id;
        WriteMap();
        return true;
    }

    private void WriteMap() => persistencyService.SetString(idMapKey, Json.Write(idMap), flush: true);
}
