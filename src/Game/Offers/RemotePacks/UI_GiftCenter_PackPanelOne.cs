using static Zuvivi.Offers.PackManager;

namespace Zuvivi.Offers;

/// <summary>One remote pack at a time, with arrows and dots that lead through its sequence.</summary>
public sealed class UI_GiftCenter_PackPanelOne : GiftCenterPage
{
    private const float SlideTime = 1;
    private const float SwipeDistance = 100;

    [Names(ContentKind.Template)]
    private const string DotTemplate = "UI_GiftCenter_PointSprite";

    private PackKind curPackKind;
    private int curPackIndex;
    private PremiumCurrencyPackDefinition? packDef;
    private float dragged;

    [Authored]
    private PackSlide cards { get; set; } = null!;

    [Authored]
    private PackPriceButton btnNoGet { get; set; } = null!;

    [Authored]
    private SceneObject btnAlreadyGet { get; set; } = null!;

    [Authored]
    private PackWorthBadge salePercent { get; set; } = null!;

    // The pages of a theme's pair have no description and no paging of their own.
    [Authored(Optional = true)]
    private Label? descriptionLabel { get; set; }

    [Authored(Optional = true)]
    private Grid? pointGrid { get; set; }

    [Authored(Optional = true)]
    private SceneObject? leftBtn { get; set; }

    [Authored(Optional = true)]
    private SceneObject? rightBtn { get; set; }

    public static int CheckIndex(int index, PackKind packKind) => Math.Max(0, Math.Min(index, GetMaxPackIndex(packKind) - 1));

    public override void OnStart(PackKind kind) => SetInfo(kind, GetCurPackProcessIndex(kind), 0);

    /// <param name="slideFunc">1 slides in from the right, -1 from the left, 0 shows at once.</param>
    public void SetInfo(PackKind packKind, int index, int slideFunc)
    {
        (curPackKind, curPackIndex) = (packKind, CheckIndex(index, packKind));
        packDef = GetPackDef(packKind, curPackIndex);
        if (packDef is null)
            return;
        cards.Show(PackUtil.WithGems(packDef.Contents, packDef.NumberOfGems), slideFunc, SlideTime);
        btnNoGet.Show(packDef);
        btnNoGet.Button.SetClick(() => PackUtil.BuyFromCard(packDef));
        salePercent.Show(GetPackSalePercent(packKind, curPackIndex));
        descriptionLabel?.Text = GetPackDescription(packKind);
        if (pointGrid is null)
            return;
        SetPoints(pointGrid);
        SetBtnState(isGet: curPackIndex != GetCurPackProcessIndex(packKind));
        leftBtn.TrySetActive(curPackIndex > 0);
        rightBtn.TrySetActive(curPackIndex < GetMaxPackIndex(packKind) - 1);
    }

    public void SetBtnState(bool isGet)
    {
        btnNoGet.Object.SetActive(!isGet);
        btnAlreadyGet.SetActive(isGet);
    }

    [Authored]
    public void ClickLeftBtn() => Turn(-1);

    [Authored]
    public void ClickRightBtn()
    {
        if (curPackIndex < GetCurPackProcessIndex(curPackKind))
            Turn(1);
        else
            PackUtil.ShowUnlockTip("Script/UnlockTips_1");
    }

    protected override void OnStarted()
    {
        if (pointGrid is null)
            return;
        foreach (var area in cards.Object.GetAllBelow<HitArea>(includeInactive: true))
        {
            var events = UiEvents.Of(area.Object);
            events.DragBegun += () => dragged = 0;
            events.Dragged += way => dragged += way.X;
            events.DragEnded += EndSwipe;
        }
    }

    private void EndSwipe()
    {
        if (dragged < -SwipeDistance)
            ClickRightBtn();
        else if (dragged > SwipeDistance)
            ClickLeftBtn();
    }

    private void Turn(int step)
    {
        if (!cards.IsSliding && CheckIndex(curPackIndex + step, curPackKind) != curPackIndex)
            SetInfo(curPackKind, curPackIndex + step, step);
    }

    private void SetPoints(Grid grid)
    {
        int count = GetMaxPackIndex(curPackKind);
        int progress = GetCurPackProcessIndex(curPackKind);
        while (grid.Object.Children.Count < count)
            UIPoolManager.Instance!.Spawn(DotTemplate, grid.Object);
        foreach (var (i, dot) in grid.Object.Children.Index())
        {
            dot.SetActive(i < count);
            dot.Get<SpriteWidget>()!.SpriteName =
                i == curPackIndex ? "Ico_ActivityGather_Page_02"
                : i > progress ? "Ico_ActivityGather_Page_01"
                : "Ico_ActivityGather_Page_00";
        }
        grid.Reposition();
    }
}
