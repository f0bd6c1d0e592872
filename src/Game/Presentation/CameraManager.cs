namespace Zuvivi.Presentation;

/// <summary>Moves the camera over the world.</summary>
[Pending]
public sealed partial class CameraManager : Singleton<CameraManager>
{
    /// <summary>The world's camera.</summary>
    public static Camera? Camera => Engine.Camera.Main;

    /// <summary>What may be shaken without holding the camera up.</summary>
    public static Component_ShakeWatcher? ShakeHandler => null;

    /// <summary>The camp is entered with rewards of a level.</summary>
    public static bool isFirstComeToHomeHaveAward { get => My.HasRewards; set => My.HasRewards = value; }

    /// <summary>What the camera may show of the world.</summary>
    public Bounds bounds { get; set; }

    /// <summary>Half the height of what is seen.</summary>
    public float OrthographicSize
    {
        get => Camera?.Size ?? 0;
        set
        {
            if (Camera is { } camera)
                camera.Size = value;
        }
    }

    private static State My => Session.Of<State>();

    /// <summary>Moves to a place at once.</summary>
    public void CenterAt(float x, float y) => Position = new Vector3(x, y, Position.Z);

    public SaveData_Camera GetSaveDataObject() => new();

    public void InitFromSaveData(SaveData_Camera record)
    {
    }

    private sealed class State
    {
        public bool HasRewards;
    }

    [Pending] public static Vector2 ScreenCenterWorldCoords => Camera.OrNone() is { } camera ? Globals.Vec2(camera.Position) : default;
    [Pending] public static float ScreenWidthHeightFactorInWorldCoords => Camera.OrNone() is { } camera ? camera.Size * (1 + camera.Aspect) : 10;
    [Pending] public void ClearFollowTarget() { }
    [Pending] public void TryFocusOn(DrawnObject item) { }
    [Pending] public void SetCameraCenterOffset(Vector4 offset) { }
    [Pending] public void LateUpdate_Custom() { }
    [Pending] public void SetUpForLevel(float zoomMin, float zoomMax, bool isLocked) { }
}
