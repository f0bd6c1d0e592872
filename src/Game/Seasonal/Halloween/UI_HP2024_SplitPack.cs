/*
 * Draws one pack as a page and moves it into or out of the centre. SetInfo puts the page straight
 * into its final scale and alpha, while Turn reaches the same two states by motion. Both call
 * StopTurn first, so that no older motion goes on writing over them. Arrow clicks go up to the
 * UIPanel_HalloweenPack2024 above, which decides whether to turn and then calls Turn on its pages.
 */
namespace Zuvivi.Seasonal;

/// <summary>The page of one pack.</summary>
public sealed class UI_HP2024_SplitPack : Component
{
    private const float ScaleSeconds = 0.8f;
    private const float FadeSeconds = 0.2f;

    private static readonly Vector3 smallScale = new(0.7f, 0.7f, 1);

    private readonly List<UI_H2024_PackItem> items = [];
    private Motion? scaling;
    private Motion? fading;

    [Authored]
    private Widget back { get; set; } = null!;

    [Authored]
    private Widget leftArrow { get; set; } = null!;

    [Authored]
    private Widget rightArrow { get; set; } = null!;

    [Authored]
    private SpriteWidget background { get; set; } = null!;

    [Authored]
    private UI_DiscountPanel discount { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private Grid contents { get; set; } = null!;

    [Authored]
    private Label limitLabel { get; set; } = null!;

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    [Authored]
    private Label soldOutLabel { get; set; } = null!;

    /// <param name="left">It is the first page.</param>
    /// <param name="right">It is the last page.</param>
    public void SetInfo(Halloween2024PackData pack, bool isCenter, string picture, bool left, bool right)
    {
        StopTurn();
        Fade(isCenter ? 1 : 0);
        leftArrow.Object.SetActive(!left);
        rightArrow.Object.SetActive(!right);
        Object.LocalScale = isCenter ? Vector3.One : smallScale;
        background.SpriteName = picture;
        discount.SetEnable(pack.Discount.Length > 0);
        discount.SetDiscount(NumberText.Percent($"{pack.Discount}"));
        descLabel.Text = LocalizedText.Get(pack.DescKey);
        // A limit under 1 leaves the text empty. Otherwise it gets what is left and the total: a
        // limit of 5 with 2 bought fills in 3 and 5.
        limitLabel.Text =
            pack.Limit < 1
                ? ""
                : string.Format(
                    null,
                    LanguageConsts.Direct.Quota_0,
                    (pack.Limit - pack.BuyTimes).ToThousandthString(),
                    pack.Limit.ToThousandthString()
                );
        // The buy button and the sold-out sign follow the same test in opposite senses, so one of
        // them shows.
        buyBtn.Object.SetActive(pack.HasBuyTimes());
        buyBtn.Show(pack.GetPackDef());
        // The click holds this pack, so a page reused for another pack needs SetInfo to replace
        // it.
        buyBtn.Button.SetClick(() => Halloween2024Manager.StartBuyPack(pack));
        soldOutLabel.Object.Parent!.SetActive(!pack.HasBuyTimes());
        soldOutLabel.Text = LanguageConsts.Direct.SellOut;
        contents.Fill(items, "UI_H2024_PackItem", pack.Goods.Count, (item, i) => item.SetInfo(pack.Goods[i].name!, pack.Goods[i].num));
    }

    /// <summary>Grows into the centre, or shrinks away from it.</summary>
    public void Turn(bool isCenter)
    {
        StopTurn();
        scaling = Motion.ScaleTo(Object, isCenter ? Vector3.One : smallScale, ScaleSeconds);
        // The page coming in waits 0.6 seconds and appears in the last 0.2 of its growth; the one
        // leaving fades at once. Starting from the present alpha avoids a jump.
        fading = Motion.Value(back.Alpha, isCenter ? 1 : 0, FadeSeconds, Fade).SetDelay(isCenter ? ScaleSeconds - FadeSeconds : 0);
    }

    /// <summary>
    /// The page must stand somewhere below the panel, since the result is used without a null
    /// check.
    /// </summary>
    [Authored]
    public void ClickLeft() => Object.GetAbove<UIPanel_HalloweenPack2024>()!.TurnLeft();

    [Authored]
    public void ClickRight() => Object.GetAbove<UIPanel_HalloweenPack2024>()!.TurnRight();

    /// <summary>
    /// This may leave the scale and alpha halfway; the next SetInfo puts them right.
    /// </summary>
    protected override void OnDisabled() => StopTurn();

    /// <summary>
    /// The arrows share the page's alpha, so those of a page off the centre are not seen.
    /// </summary>
    private void Fade(float alpha) => back.Alpha = leftArrow.Alpha = rightArrow.Alpha = alpha;

    private void StopTurn()
    {
        scaling?.Kill();
        fading?.Kill();
    }
}
