namespace Zuvivi.Presentation;

/// <summary>A text that pops up, climbs and goes.</summary>
[Pending]
public sealed partial class FloatingText : Component
{
    public bool Done => true;

    public void Init(float climb, float drift, float tilt, float finalSize)
    {
    }

    public void StopAndResetParams()
    {
    }

    /// <summary>What happens at its end in place of its destruction.</summary>
    public void AddCustonmDestroyFunc(Action? destroy)
    {
    }
}
