namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public static partial class GameBackend
{
    public static bool AuthenticationModuleEnabled => My.Modules.ContainsKey(typeof(AuthenticationGBSModule));

    public static bool CommonModuleEnabled => My.Modules.ContainsKey(typeof(CommonGBSModule));

    public static bool PersistencyModuleEnabled => My.Modules.ContainsKey(typeof(PersistencyGBSModule));
}
