namespace Zuvivi.Hud;

/// <summary>One star under a level's marker in the world, filled or not.</summary>
public sealed class Component_MapStarPair : Component
{
    [Authored]
    public SpriteRenderer Star_Unfilled { get; private set; } = null!;

    [Authored]
    private SceneObject Star_Filled { get; set; } = null!;

    public void SetStarFill(bool filled)
    {
        Star_Unfilled.SetActive(!filled);
        Star_Filled.SetActive(filled);
    }
}
