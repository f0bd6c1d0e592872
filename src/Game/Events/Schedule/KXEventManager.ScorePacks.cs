namespace Zuvivi.Events;

public static partial class KXEventManager
{
    [Pending] public static string GetMainSetting_String(string eventName, string key) => "";
}
