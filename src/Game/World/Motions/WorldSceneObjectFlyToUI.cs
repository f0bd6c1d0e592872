namespace Zuvivi.Worlds;

/// <summary>Flies from the world to a widget, and is destroyed there.</summary>
public sealed class WorldSceneObjectFlyToUI : Component
{
    private const float Speed = 1.5f;
    private const float LongestFlight = 10;
    private const float Arrival = 0.1f;

    private SceneObject? uiTarget;
    private Vector2 targetScreenPos;
    private Action? finishCB;
    private float destoryDelay;
    private float timer;
    private bool startFly;

    public void SetFlyToUI(SceneObject? target, Action? onFinished, float destroyDelay = 0)
    {
        if (!target.Exists() || UIManager.Instance?.CommonUI_Camera is not { } camera)
            return;
        (uiTarget, finishCB, destoryDelay, timer, startFly) = (target, onFinished, destroyDelay, 0, true);
        targetScreenPos = Globals.Vec2(camera.WorldToScreen(target.Position));
    }

    protected override void OnFrame()
    {
        if (!startFly || !uiTarget.Exists())
            return;
        if (!UIManager.HasUI && CameraManager.Camera.OrNone() is { } camera)
        {
            timer += Session.Clock.FrameTime;
            // Both cameras show the same screen, so the widget lies over this place of the world.
            var way = Globals.Vec2(camera.ScreenToWorld(targetScreenPos) - Position);
            if (way.Length() >= Arrival && timer < LongestFlight)
            {
                Position += new Vector3(Vector2.Normalize(way) * (Speed * Session.Clock.FrameTime), 0);
                return;
            }
        }
        startFly = false;
        finishCB?.Invoke();
        Object.DestroyAfter(destoryDelay);
    }
}
