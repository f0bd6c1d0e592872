namespace Zuvivi.App;

/// <summary>The small wheel that turns while something loads.</summary>
public sealed class LoadingIndicator : Component
{
    [Authored]
    internal float speed = 200;

    protected override void OnFrame() => Object.LocalRotation *= Angles.FromDegrees(new Vector3(0, 0, -speed * Session.Clock.FrameTime));
}
