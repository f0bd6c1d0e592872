namespace Zuvivi.Events;

/// <summary>The corn event.</summary>
[Pending]
public static partial class CornEventManager
{
    public static void OnUnlockFog(FogGroupID group, Vector3 position)
    {
    }

    [Pending] public static void OnCreateItemAround(DrawnObject item) { }

    [Pending] public static bool IsRunning() => false;
}
