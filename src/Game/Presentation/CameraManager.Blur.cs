namespace Zuvivi.Presentation;

public sealed partial class CameraManager
{
    /// <summary>The camera for effects over the interface, where there is one.</summary>
    [Pending] public static Camera? UIVFX_Camera => null;

    /// <summary>Blurs the world behind panels, if the camera can.</summary>
    public static void SetGaussianBlur(bool on) => Camera.OrNone()?.Get<GaussianBlurEffect>()?.SetBlurValue(on);
}
