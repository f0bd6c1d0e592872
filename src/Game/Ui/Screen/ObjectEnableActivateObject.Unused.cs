namespace Zuvivi.Ui;

/// <summary>Activates another object whenever its own becomes active.</summary>
public sealed class ObjectEnableActivateObject : Component
{
    [Authored]
    private SceneObject? needActivateObj { get; set; }

    protected override void OnEnabled() => needActivateObj.TrySetActive(true);
}
