namespace Zuvivi.Worlds;

/// <summary>The shadow on the ground under an item. It stays there while the item hops.</summary>
public sealed class ShadowCompanion : Component
{
    public void TurnOffShadow() => Object.SetActive(false);

    public void TurnOnShadow() => Object.SetActive(true);
}
