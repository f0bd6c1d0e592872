namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public static partial class Tween
{
    /// <summary>Covers the picture at once and uncovers it to what it was before.</summary>
    public static void FadeCameraIn(float seconds)
    {
        TryAddCameraFadeObject();
        Fade.Overlay.FadeFrom(1, seconds);
    }

    public static float GetRelativeScaleFactor(DrawnObject drawnObject, float xyGrowth) =>
        (drawnObject.m_restingScale.X + drawnObject.m_restingScale.Y) * 0.5f * xyGrowth;

    public static void ScaleToZero(DrawnObject drawnObject, string animationName, float time) =>
        ScaleTo(drawnObject, animationName, time, 0, 0, TweenLoop.None);
}
