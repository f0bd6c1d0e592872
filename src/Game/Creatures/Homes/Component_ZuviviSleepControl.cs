namespace Zuvivi.Creatures;

/// <summary>The buttons over a home that wake its sleepers or send all to bed.</summary>
public sealed partial class Component_ZuviviSleepControl : Component
{
    private Component_MonsterHome? _target;

    /// <summary>Where it stands, from the home.</summary>
    public Vector3 PositionOffset { get; set; } = new(0, 0.6f, -1);

    public void AttachTo(Component_MonsterHome home)
    {
        _target = home;
        Object.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
    }

    protected override void OnLateFrame()
    {
        if (_target.Exists())
            Object.Position = _target.Position + PositionOffset;
    }
}
