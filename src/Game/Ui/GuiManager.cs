namespace Zuvivi.Ui;

/// <summary>The UI's roots, cameras and conversions between screen and world.</summary>
[Pending]
public sealed partial class GuiManager : Singleton<GuiManager>
{
    /// <summary>Reports an error text.</summary>
    public static void ErrorMessage(string message) => MyDebug.LogErrorSp(message, true);

    /// <summary>Reports a caught exception.</summary>
    public static void ErrorMessage(Exception e, string message) => MyDebug.LogErrorSp(e, $"{e.GetType().Name} {message}");

    /// <summary>Reports an error text with details.</summary>
    public static void ErrorMessage(string message, string[] desc) => MyDebug.LogErrorSp(message, desc);

    public static void ErrorMessage(Exception e, string message, string[] desc) => MyDebug.LogErrorSp(e, message, desc);

    /// <summary>The world place in the middle of the screen.</summary>
    public static Vector3 GetScreenCenterInWorldSpace() => CameraManager.Camera is { } camera ? camera.Object.Position : default;

    /// <summary>Where particles seem to lie on a widget.</summary>
    public static Vector3 GetUIParticleWorldSpacePositionOfGUI(SceneObject? widget) => widget?.Position ?? default;

    /// <summary>The screen is nearly square.</summary>
    public static bool Aspect4x3 => false;

    public static void SwapToBonusPointSoundAndVFX()
    {
    }
}
