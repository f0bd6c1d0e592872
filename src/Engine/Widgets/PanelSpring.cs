namespace Zuvivi.Engine;

/// <summary>Brings a scrolled panel to a place, its clip area staying where it is.</summary>
public sealed class PanelSpring : Component
{
    private Action? finished;

    public Vector3 Target { get; private set; }

    public float Strength { get; private set; } = 10;

    /// <summary>Starts towards a local position; one under way changes its goal.</summary>
    /// <param name="finished">Called on arrival; it replaces the listener before.</param>
    public static PanelSpring Begin(ClipPanel panel, Vector3 target, float strength, Action? finished = null)
    {
        var spring = panel.Object.GetOrAdd<PanelSpring>();
        (spring.Target, spring.Strength, spring.finished) = (target, strength, finished);
        spring.Enabled = true;
        return spring;
    }

    public void Stop() => Enabled = false;

    protected override void OnFrame()
    {
        var before = Object.LocalPosition;
        bool arrives = Spring.Step(Object, Target, Strength);
        if (Object.Get<ClipPanel>() is { } panel)
        {
            var way = Object.LocalPosition - before;
            panel.ClipOffset -= new Vector2(way.X, way.Y);
        }
        if (!arrives)
            return;
        Enabled = false;
        finished?.Invoke();
    }
}
