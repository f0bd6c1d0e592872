namespace Zuvivi.Creatures;

/// <summary>The parts of a level's chest in the world.</summary>
public sealed class Component_LevelLootChest_InWorld : Component
{
    [Authored]
    public SceneObject? fx;
}
