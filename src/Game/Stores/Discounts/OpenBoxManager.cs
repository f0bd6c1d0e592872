namespace Zuvivi.Stores;

/// <summary>The boxes that come with purchases.</summary>
public sealed partial class OpenBoxManager : SingletonClass<OpenBoxManager>
{
    [Pending] public void OnUpdatePer1s() { }

    [Pending] public static bool IsOBOpen() => false;
    [Pending] public static float GetTakeOff() => 1;
    [Pending] public static void CreateOBLogo(SceneObject button, bool isShow, Vector3 offset) { }
    [Pending] public static void CreateOriginPriceIcon(SceneObject label, bool isShow, string originPrice, string newPrice, Vector3 offset) { }
}
