namespace Zuvivi.Worlds;

/// <summary>A mark on a bar that is lit or not.</summary>
public class Component_ProgressMeterState : Component
{
    [Authored]
    public SceneObject? ActiveMarker;

    public bool Active
    {
        get => ActiveMarker.OrNone()?.Active ?? false;
        set => ActiveMarker.TrySetActive(value);
    }

    public virtual void SetData(object value) => Active = value is true;
}
