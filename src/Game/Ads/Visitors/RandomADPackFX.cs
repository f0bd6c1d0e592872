using System.Collections;

namespace Zuvivi.Ads;

/// <summary>An ad pack's icon rises from a place in the world to its place in the HUD, and wobbles there now and then.</summary>
public sealed class RandomADPackFX : Component
{
    private const float Speed = 300;
    private const float Pull = 20;
    private const float MoveSeconds = 0.3f;
    private const float WobbleEvery = 4;
    private const float WobbleSeconds = 1;
    private const float Wobble = 0.015f;

    private static readonly Vector3 upRight = Vector3.Normalize(new Vector3(1, 1, 0));

    private float timer;

    public bool canShake { get; private set; }

    public void SetFX(Vector3 worldPos)
    {
        Object.SetActive(true);
        Tweener.Stop(Object);
        if (CameraManager.Camera is { } world && UIManager.Instance?.CommonUI_Camera is { } ui)
            Object.Position = ui.ScreenToWorld(world.WorldToScreen(worldPos).AsVector2()) with { Z = 0 };
        Object.LocalScale = new Vector3(0.01f);
        Tween.MoveTo(Object, "Btn_RandomADPack_Icon_move", true, MoveSeconds, 0, 0, EaseKind.QuadIn);
        Tween.ScaleTo(Object, "Btn_RandomADPack_Icon_scale", MoveSeconds, 1, 1, EaseKind.QuadOut);
        canShake = true;
    }

    /// <summary>Flies up and to the right, and is pulled back to its resting place ever harder.</summary>
    public IEnumerator ShowFXTween()
    {
        canShake = false;
        float elapsed = 0;
        for (bool arrives = false; !arrives; )
        {
            float seconds = Session.Clock.FrameTime;
            elapsed += seconds;
            var way = -Object.LocalPosition;
            var pull = way.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(way) * Pull;
            Vector3 approach = Speed * seconds * way;
            Vector3 flight = (upRight + pull * elapsed) * seconds * Speed;
            // The approach step overshoots at any usual frame rate, so arriving is judged by the way that is left.
            arrives = Math.Min(approach.Length(), way.Length()) <= flight.Length();
            Object.LocalPosition += arrives ? way : flight;
            yield return null;
        }
        Object.LocalPosition = Vector3.Zero;
        canShake = true;
    }

    protected override void OnFrame()
    {
        if (!canShake || (timer += Session.Clock.FrameTime) <= WobbleEvery)
            return;
        timer = 0;
        Tween.Shake(Object, upRight.X * Wobble, upRight.Y * Wobble, WobbleSeconds);
    }
}
