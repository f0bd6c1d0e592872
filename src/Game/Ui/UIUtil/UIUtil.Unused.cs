namespace Zuvivi.Ui;

// The game itself doesn't call these.
public static partial class UIUtil
{
    public static SpriteRenderer? GetSpriteRender(DrawnObject item) => item.Object.GetBelow<SpriteRenderer>();

    public static void RemoveAnimTween(DrawnObject item) => item.Get<Component_BaseAnimTween>()?.DisableAnim();

    /// <summary>How far a row of cards must be scrolled, from 0 to 1, to show one of them in the middle.</summary>
    public static float CalculateScrollX_ForSortByGrid(
        ScrollView scrollView,
        int currentCardIndex,
        float cardCount,
        float cardWidth,
        float cardEmpty
    )
    {
        if (currentCardIndex < 0 || cardCount <= 0 || cardWidth <= 0)
            return 0;
        float half = scrollView.Panel.ClipRegion.Z / 2;
        float center = (currentCardIndex + 0.5f) * cardWidth + currentCardIndex * cardEmpty;
        float total = cardCount * cardWidth + (cardCount - 1) * cardEmpty;
        return center <= half || total <= 2 * half ? 0
            : half >= total - center ? 1
            : (center - half) / (total - 2 * half);
    }

    /// <summary>Sets what a panel shows, by its lower left corner and size.</summary>
    public static void ResetPanelSize(ClipPanel? panel, float x, float y, float width, float height) =>
        panel.OrNone()?.SetRect(x + width / 2, y + height / 2, width, height);

    public static Sprite TextureToSprite(Texture texture) => Sprite.Whole(texture, 100);
}
