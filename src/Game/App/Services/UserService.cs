namespace Zuvivi.App;

/// <summary>Keeps the user's id in the persistency store.</summary>
public sealed class UserService : AbstractService, IUserService, IService
{
    private const string userIdKey = "userService_UserId";

    // An id that was given to many installations at once.
    private const string knownDuplicate = "521214d453fe36d20ac094dec9916bbd";

    private IPersistencyService? dataStoreProvider;
    private string userID = "";
    private bool firstInstallFlag;

    protected override IEnumerable<(Type Dependency, Action<IService> Take)> Dependencies =>
        [(typeof(IPersistencyService), service => dataStoreProvider = (IPersistencyService)service)];

    public void Start()
    {
        if (dataStoreProvider is not { } store)
            return;
        firstInstallFlag = !store.HasKey(userIdKey);
        userID = store.GetString(userIdKey);
        if (userID is "" or knownDuplicate)
            userID = MakeId();
        store.SetString(userIdKey, userID, flush: true);
        Context.GetInstance().PutData("ctx/coreapp", "userid", userID);
    }

    public string GetUserID() => userID != "" ? userID : userID = MakeId();

    /// <summary>There is no advertising id here.</summary>
    public string GetIDFA() => "";

    public bool IsFirstInstall() => firstInstallFlag;

    /// <summary>The same text on every device.</summary>
    public string GetDeviceID() => "device";

    private static string MakeId() => MD5Tool.CalculateMD5Hash(Guid.NewGuid().ToString());
}
