namespace Zuvivi.Worlds;

// Shaking the camera and covering its picture.
public static partial class Tween
{
    private const float CameraShake = 0.05f;
    private const float CameraShakeTime = 0.5f;

    private static CameraFade Fade => Session.Of<CameraFade>();

    public static void ShakeCamera(float amount, float seconds) => Shake(CameraManager.Camera.OrNone()?.Object, amount, amount, seconds);

    public static void ShakeCamera(float scale = 1) => ShakeCamera(CameraShake * scale, CameraShakeTime * scale);

    public static void ShakeCamera_LandKilled() => ShakeCamera(CameraShake, 1);

    public static void ShakeCamera_Defeated() => ShakeCamera(0.12f, 5);

    /// <summary>Shakes only what is meant for shaking, so that the camera goes on moving.</summary>
    public static void ShakeCamera_VerticalImpact(float amount = 0.075f)
    {
        if (CameraManager.ShakeHandler is { IsDestroyed: false } handler)
        {
            Shake(handler.Object, 0, amount, CameraShakeTime);
            return;
        }
        Shake(CameraManager.Camera.OrNone()?.Object, 0, amount, CameraShakeTime);
        MyDebug.LogErrorSp(
            "Trying to shake a camera that doesn't have a shake handler. It's best to only shake a camera's shake target, otherwise the shake will stop all normal camera movement."
        );
    }

    public static void TryAddCameraFadeObject()
    {
        if (Fade.Object.Exists())
            return;
        Fade.Object = FadeOverlay.Create();
        Fade.Overlay.Depth = -9;
    }

    public static void FadeCameraOut(float seconds)
    {
        TryAddCameraFadeObject();
        Fade.Overlay.FadeTo(1, seconds);
    }

    /// <summary>Uncovers the picture at once. A cover belongs to the place that the player leaves, but outlives the scene change.</summary>
    public static void UncoverCamera()
    {
        if (Fade.Object.Exists())
            Fade.Overlay.FadeTo(0, 0);
    }

    public static void Shake(SceneObject? target, float x, float y, float seconds) =>
        Run(target, "", TweenKind.ShakePosition, seconds, x, y, isLocal: false);

    private sealed class CameraFade
    {
        public SceneObject? Object;

        public FadeOverlay Overlay => Object!.GetOrAdd<FadeOverlay>();
    }
}
