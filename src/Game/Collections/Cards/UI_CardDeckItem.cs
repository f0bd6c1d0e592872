namespace Zuvivi.Collections;

/// <summary>A deck in the album: locked behind its moons, or open with its progress.</summary>
public sealed class UI_CardDeckItem : Component
{
    [Authored]
    private Label deckName { get; set; } = null!;

    [Authored]
    private SpriteWidget background { get; set; } = null!;

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private SceneObject LockSlider { get; set; } = null!;

    [Authored]
    private Label moonCount { get; set; } = null!;

    [Authored]
    private KitBar UnlockSlider { get; set; } = null!;

    public void SetInfo(DeckDefinition deckDef, int currentMoonCount, bool isBlue, Action<DeckDefinition> clickCallBack)
    {
        bool isLocked = currentMoonCount < deckDef.deckMoonCount;
        deckName.Text = LocalizedText.Get(deckDef.deckName);
        (background.SpriteName, picture.SpriteName) = (isBlue ? "kit_card_sky" : "kit_card_leaf", deckDef.deckPicName);
        LockSlider.SetActive(isLocked);
        moonCount.Text = NumberText.Of($"{currentMoonCount} / {deckDef.deckMoonCount}");
        UnlockSlider.Object.SetActive(!isLocked);
        UnlockSlider.Show(CardManager.Instance.GetCardCollectNumByDeck(deckDef), deckDef.cardList.Count);
        UiEvents.Of(Object).SetClick(() => clickCallBack(deckDef));
    }
}
