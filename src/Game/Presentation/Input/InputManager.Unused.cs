namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public static partial class InputManager
{
    public static float MouseFingerX_WorldSpace => MouseFingerPositionWorldSpace.X;

    public static float MouseFingerY_WorldSpace => MouseFingerPositionWorldSpace.Y;

    public static Vector2 Touch0Position => My.Touch0.Position;

    public static Vector2 Touch1Position => My.Touch1.Position;

    public static int LastMouseX => (int)My.LastPosition.X;

    public static int LastMouseY => (int)My.LastPosition.Y;

    public static Vector2 LastMouseFingerPosition => My.LastPosition;

    public static Vector3 LastMousePositionWorldSpace => My.LastWorldPosition;

    public static Vector2 MouseFingerFrameDisplacement => MouseFingerPosition - My.LastPosition;

    public static float TouchZoomChange => ZoomTouch_IsZooming ? My.ZoomChange : 0;

    public static Vector2 ZoomTouchCenter => My.PinchCenter;

    public static bool SpacebarDown => IsDown(KeyInputID.Spacebar);

    public static bool InCullingMask(int layer, int mask) => (mask & 1 << layer) != 0;

    public static void LateUpdate_WorldMap()
    {
        UpdateTouches();
        UpdateSceneObjectTaps();
    }
}
