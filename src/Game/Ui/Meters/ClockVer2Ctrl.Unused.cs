namespace Zuvivi.Ui;

/// <summary>A clock whose hands turn from when it appears.</summary>
public sealed class ClockVer2Ctrl : Component
{
    private const float SecondHand = -6;
    private const float MinuteHand = -0.1f;

    private float sz;
    private float mz;

    [Authored]
    private SceneObject? pointSecond { get; set; }

    [Authored]
    private SceneObject? pointMinute { get; set; }

    protected override void OnStarted() => (sz, mz) = (pointSecond.OrNone()?.LocalAngles.Z ?? 0, pointMinute.OrNone()?.LocalAngles.Z ?? 0);

    protected override void OnFrame()
    {
        float time = Session.Clock.FrameTime;
        sz = (sz + time * SecondHand) % 360;
        mz = (mz + time * MinuteHand) % 360;
        if (pointSecond.Exists())
            pointSecond.LocalAngles = new Vector3(0, 0, sz);
        if (pointMinute.Exists())
            pointMinute.LocalAngles = new Vector3(0, 0, mz);
    }
}
