namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public static partial class GameBackend
{
    public static bool AuthenticationModuleEnabled => My.Modules.ContainsKey(typeof(AuthenticationGBSModule));

    public static bool CommonModuleEnabled => My.Modules.ContainsKey(typeof(CommonGBSModule));

    public static bool PersistencyModuleEnabled => My.Modules.ContainsKey(typeof(PersistencyGBSModule));
}
