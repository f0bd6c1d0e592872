namespace Zuvivi.Shop;

/// <summary>One area of the gem shop, with its cards in a grid.</summary>
public sealed class PremiumShopCardRoot : Component
{
    [Authored] public Grid gridRoot { get; private set; } = null!;

    /// <summary>The background follows the area's own widget.</summary>
    public void SetOutlineSize(float width, float height) => Object.Get<Widget>()!.Size = new Vector2(width, height);
}
