namespace Zuvivi.Presentation;

/// <summary>The player's hands in the world.</summary>
public static partial class InputManager
{
    [Pending] public static bool allowDrag { get => Session.Of<State>().MayDrag; set => Session.Of<State>().MayDrag = value; }
    [Pending] public static void LateUpdate_PlayingState() { }
    [Pending] public static void FinalUpdate() { }

    private sealed class State
    {
        public bool MayDrag = true;
    }

    [Pending] public static Vector3 MouseFingerPositionWorldSpace => CameraManager.Camera.OrNone()?.ScreenToWorld(Input.Pointer) ?? default;
}
