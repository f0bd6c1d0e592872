namespace Zuvivi.Creatures;

/// <summary>A reward that explains itself under the pointer.</summary>
public sealed class Component_RewardObject : Component
{
    [Authored]
    public SceneObject? tooltip;

    public void OnHover(bool isOver) => tooltip.TrySetActive(isOver);

    protected override void OnStarted() => UiEvents.Of(Object).Hovered += OnHover;
}
