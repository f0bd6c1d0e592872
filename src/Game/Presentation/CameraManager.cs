namespace Zuvivi.Presentation;

/// <summary>Moves the camera over the world.</summary>
[Pending]
public sealed partial class CameraManager : Singleton<CameraManager>
{
    /// <summary>The world's camera.</summary>
    public static Camera? Camera => Engine.Camera.Main;

    /// <summary>What may be shaken without holding the camera up.</summary>
    public static Component_ShakeWatcher? ShakeHandler => null;
}
