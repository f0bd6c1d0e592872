namespace Zuvivi.Stores;

/// <summary>A card of the endless chain. Only the left one can be taken.</summary>
public sealed class UI_InfinityPackItemCard : Component
{
    private const float SingleScale = 1.25f;

    private static readonly Vector3[][] places =
    [
        [],
        [new(0, 64, 0)],
        [new(0, 178, 0), new(0, -50, 0)],
        [new(0, 178, 0), new(-87, -50, 0), new(87, -50, 0)],
    ];

    private PosInfo position;
    private bool canBeTaken;

    public enum PosInfo
    {
        Left,
        Mid,
        Right,
    }

    [Authored]
    public SpriteWidget Bought { get; private set; } = null!;

    [Authored]
    public PackPriceButton Buy { get; private set; } = null!;

    [Authored]
    private SpriteWidget background { get; set; } = null!;

    [Authored]
    private SceneObject shine { get; set; } = null!;

    [Authored]
    private SceneObject padlock { get; set; } = null!;

    [Authored]
    private SpriteWidget arrow { get; set; } = null!;

    [Authored]
    private PackContents contents { get; set; } = null!;

    public void SetState(PosInfo pos)
    {
        position = pos;
        bool isLeft = pos == PosInfo.Left;
        background.SpriteName = isLeft ? "kit_card_gold" : "kit_card_violet";
        arrow.SpriteName = isLeft ? "offer_arrow_gold" : "offer_arrow_violet";
        arrow.Object.SetActive(pos != PosInfo.Right);
        shine.SetActive(isLeft);
        padlock.SetActive(!isLeft);
    }

    public void SetItemInfo(InfinityItem item, Action take)
    {
        var rewards = OfferSave.Goods(item.reward);
        canBeTaken = rewards.Count is > 0 and <= InfinityItem.MostRewards;
        int count = contents.Show(canBeTaken ? rewards : []);
        for (int i = 0; i < count; i++)
        {
            // The holder is scaled, since a cell's own scale belongs to its press animation.
            contents.Object.Children[i].LocalPosition = count == 1 ? places[count][i] / SingleScale : places[count][i];
        }
        contents.Object.LocalScale = count == 1 ? new Vector3(SingleScale, SingleScale, 1) : Vector3.One;
        Bought.Object.SetActive(false);
        Buy.Object.SetActive(canBeTaken);
        Buy.Object.Get<Widget>()!.Alpha = 1;
        Buy.Button.SetColor(item.IsFree ? KitButtonColor.Green : KitButtonColor.Blue);
        if (item.IsFree)
        {
            Buy.HidePoints();
            Buy.Price.Show("icon_gift", LocalizedText.Get("UI/Btn/Free"));
        }
        else
        {
            Buy.Show(InfinityPackManager.GetPackDef(item));
        }
        Buy.Button.SetClick(() =>
        {
            if (position == PosInfo.Left)
                take();
        });
    }
}
