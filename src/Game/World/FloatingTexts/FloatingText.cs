namespace Zuvivi.Worlds;

/// <summary>A text that grows, climbs with a little drift, and after some seconds squashes away.</summary>
public sealed partial class FloatingText : Component
{
    private const float k_secondsToLive = 2;
    private const float k_fadeOverSeconds = 0.15f;

    private Timer? m_lifetime;
    private bool m_startedToMoveToPosition;
    private bool m_startedScaleOut;
    private bool m_initialized;
    private Vector2 _targetPosition;
    private float _additionalTravelTime;
    private Action? _callback;
    private Action? _customDestroyFunc;

    /// <summary>True when its time is over, or after a reset.</summary>
    public bool Done => m_lifetime?.Done ?? true;

    /// <summary>Starts its life.</summary>
    /// <param name="drift">How far it may stray to a side.</param>
    /// <param name="tilt">How far it may turn, in degrees.</param>
    public void Init(float climb, float drift, float tilt, float finalSize, float seconds = k_secondsToLive)
    {
        m_lifetime = new Timer(seconds);
        Object.LocalRotation *= Angles.FromDegrees(new Vector3(0, 0, Globals.Random(-tilt, tilt)));
        Object.LocalScale = Vector3.UnitZ;
        Tween.ScaleTo(Object, "Floating Text - Scale Up", 0.5f, finalSize, finalSize, TweenLoop.None);
        Tween.MoveBy(Object, "Floating Text - Move Up", seconds, Globals.Random(-drift, drift), climb, TweenLoop.None, EaseKind.QuintOut);
        m_initialized = true;
    }

    public void StopAndResetParams()
    {
        Tweener.Stop(Object);
        m_startedScaleOut = m_initialized = false;
        m_lifetime = null;
    }

    /// <summary>What happens at its end in place of its destruction.</summary>
    public void AddCustonmDestroyFunc(Action? destroy) => _customDestroyFunc = destroy;

    protected override void OnFrame()
    {
        if (!m_initialized || m_lifetime is null)
        {
            GuiManager.ErrorMessage("Somehow floating text was made without being initialized.");
            Destroy();
            return;
        }
        m_lifetime.Update(Session.Clock.FrameTime);
        if (!m_startedToMoveToPosition && m_lifetime.TimeLeft <= _additionalTravelTime && _targetPosition.LengthSquared() >= 1e-10f)
        {
            m_startedToMoveToPosition = true;
            Tween.MoveTo(Object, "Floating Text - Move To", false, _additionalTravelTime, _targetPosition.X, _targetPosition.Y);
        }
        if (!m_startedScaleOut && m_lifetime.TimeLeft <= k_fadeOverSeconds)
        {
            m_startedScaleOut = true;
            Tween.ScaleTo(Object, "Floating Text - Scale Out", k_fadeOverSeconds, 1, 0, TweenLoop.None);
        }
        if (m_lifetime.Done)
            End();
    }

    private void End()
    {
        _callback?.Invoke();
        if (_customDestroyFunc is not null)
        {
            StopAndResetParams();
            _customDestroyFunc();
            return;
        }
        Tweener.Stop(Object);
        Object.Destroy();
        Object.SetActive(false);
    }
}
