namespace Zuvivi.Collections;

/// <summary>A card of the album, held or still missing.</summary>
public sealed class UI_CardItem : Component
{
    private readonly List<SpriteWidget> moonIconList = [];

    public CardDefinition? def { get; private set; }

    /// <summary>Its place in the card grid.</summary>
    public int originIndex { get; private set; }

    [Authored]
    private SpriteWidget background { get; set; } = null!;

    [Authored]
    private SceneObject findObj { get; set; } = null!;

    [Authored]
    private SceneObject unfindObj { get; set; } = null!;

    [Authored]
    private SpriteWidget icon { get; set; } = null!;

    [Authored]
    private Label cardName { get; set; } = null!;

    [Authored]
    private Label cardID { get; set; } = null!;

    [Authored]
    private SceneObject cardNumObj { get; set; } = null!;

    [Authored]
    private Label cardNum { get; set; } = null!;

    [Authored]
    private SceneObject new_Obj { get; set; } = null!;

    [Authored]
    private Label new_Label { get; set; } = null!;

    [Authored]
    private Grid moonGrid { get; set; } = null!;

    public void SetInfo(int index, CardDefinition cardDef, int count, bool isNew, Action<UI_CardItem> callBack)
    {
        (def, originIndex) = (cardDef, index);
        background.SpriteName = count == 0 ? "kit_card_stone" : RarityCard.LookOf(cardDef.rarity).Card;
        findObj.SetActive(count > 0);
        unfindObj.SetActive(count == 0);
        new_Obj.SetActive(isNew);
        cardNumObj.SetActive(!isNew && count > 1);
        icon.SpriteName = cardDef.cardPicName;
        (cardName.Text, cardID.Text, cardNum.Text) = (LocalizedText.Get(cardDef.cardName), cardDef.cardID, count.ToThousandthString());
        new_Label.Text = LocalizedText.Get("UI/Goal/New");
        UiEvents.Of(Object).SetClick(() => callBack(this));
        AlbumWidgets.Fill(moonIconList, "UI_CardMoonIcon", moonGrid, cardDef.moonCount, static (_, _) => { });
    }
}
