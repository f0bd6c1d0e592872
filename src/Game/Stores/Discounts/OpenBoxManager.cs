namespace Zuvivi.Stores;

/// <summary>The boxes that come with purchases.</summary>
public sealed partial class OpenBoxManager : SingletonClass<OpenBoxManager>
{
    [Pending] public void OnUpdatePer1s() { }

    [Pending] public static bool IsOBOpen() => false;
    [Pending] public static float GetTakeOff() => 1;
}
