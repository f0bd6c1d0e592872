namespace Zuvivi.Presentation;

/// <summary>Flies from the world to a widget, and goes there.</summary>
public sealed partial class WorldSceneObjectFlyToUI : Component
{
    [Pending]
    public void SetFlyToUI(SceneObject target, Action? onFinished, float destroyDelay = 0)
    {
        onFinished?.Invoke();
        Object.DestroyAfter(destroyDelay);
    }
}
