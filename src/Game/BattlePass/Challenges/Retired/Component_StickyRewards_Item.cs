namespace Zuvivi.BattlePass;

/// <summary>A reward of a retired competition that can be highlighted.</summary>
public sealed partial class Component_StickyRewards_Item : Component
{
    [Authored]
    private SceneObject highlight { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon icon { get; set; } = null!;
}
