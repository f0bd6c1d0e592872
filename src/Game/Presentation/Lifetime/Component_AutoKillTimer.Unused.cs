namespace Zuvivi.Presentation;

/// <summary>Destroys its object after a time.</summary>
public sealed class Component_AutoKillTimer : Component
{
    [Authored]
    public float SecondsLeftToLive { get; set; } = 10;

    public void Init(float secondsToLive) => SecondsLeftToLive = secondsToLive;

    protected override void OnFrame()
    {
        SecondsLeftToLive -= Session.Clock.FrameTime;
        if (SecondsLeftToLive <= 0)
            Object.Destroy();
    }
}
