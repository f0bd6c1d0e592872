/*
 * Shows the activity's valid packs as a row of pages and slides the row from one to the next.
 * RefreshSplitPack rebuilds everything from the current packs, on refresh, on show and after a
 * purchase, and snaps the row to curIndex. Arrows and swipes both end in TurnTo, which animates
 * the same change. The purchase callback is registered in OnRefresh and taken back in OnRemove.
 */
namespace Zuvivi.Seasonal;

/// <summary>The packs on offer, a page for each chain, turned by arrows or a swipe.</summary>
public sealed class UIPanel_HalloweenPack2024 : PopupUIBase2
{
    [Names(ContentKind.Template)]
    private const string PageTemplate = "UI_HP2024_SplitPack";
    private const float SplitPackDistance = 1100;
    private const float TurnSeconds = 1;

    /// <summary>40 units of a screen that is 1080 high.</summary>
    private const float SwipeShareOfHeight = 40f / 1080;

    [Names(ContentKind.Picture)]
    private static readonly string[] backgrounds = ["jar_pack_1", "jar_pack_2", "jar_pack_3"];

    /// <summary>
    /// It only grows: pages past pageCount are hidden and kept for later, so its Count can exceed
    /// pageCount.
    /// </summary>
    private readonly List<UI_HP2024_SplitPack> pages = [];
    private readonly List<SpriteWidget> dots = [];
    private int pageCount;
    private int curIndex;
    private Motion? slide;
    /// <summary>
    /// The finger's X when the press began, or null while no swipe is followed.
    /// </summary>
    private float? swipeStart;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private KitCountdown timer { get; set; } = null!;

    [Authored]
    private SceneObject pageRoot { get; set; } = null!;

    [Authored]
    private Grid dotGrid { get; set; } = null!;

    [Authored]
    private KitNotice allSold { get; set; } = null!;

    private static Halloween2024Manager Activity => Halloween2024Manager.Instance;

    private bool isTurning => slide is { IsPlaying: true };

    public override void InitPanel()
    {
        base.InitPanel();
        InitDefaultSetting();
    }

    public override void OnRefresh()
    {
        curIndex = 0;
        window.SetTitle(LocalizedText.Get("HalloweenSale/Title"));
        timer.Run(new TimeStamp(Activity.GetEndTime()), ClickCloseBtnEvent);
        RefreshSplitPack();
        Activity.RegisterBuySuccessAction(RefreshAfterBuy);
    }

    // A delivery that came while another panel hid this one.
    public override void OnShowBegin() => RefreshSplitPack();

    public void TurnLeft() => TurnTo(curIndex - 1);

    public void TurnRight() => TurnTo(curIndex + 1);

    public override void OnRemove() => Activity.RegisterBuySuccessAction(null);

    protected override void OnFrame() => CheckFinger();

    private void RefreshAfterBuy()
    {
        // The activity holds this callback, so it can arrive when the panel is gone.
        if (this.Exists())
            RefreshSplitPack();
    }

    private void RefreshSplitPack()
    {
        var packs = Activity.GetValidPacks();
        pageCount = packs.Count;
        // Keeps the index on a page that exists: at index 2 with two packs left it becomes 1. With
        // no packs the inner value is -1, and Max makes it 0.
        curIndex = Math.Max(0, Math.Min(curIndex, pageCount - 1));
        while (pages.Count < pageCount)
            pages.Add(UIPoolManager.Instance!.Spawn(PageTemplate, pageRoot)!.Get<UI_HP2024_SplitPack>()!);
        foreach (var (i, page) in pages.Index())
        {
            page.Object.SetActive(i < pageCount);
            page.Object.LocalPosition = new Vector3(i * SplitPackDistance, 0, 0);
            // BgType counts from 1, so type 2 takes "jar_pack_2"; a type outside the list takes
            // the first picture.
            if (i < pageCount)
                page.SetInfo(
                    packs[i],
                    i == curIndex,
                    backgrounds.ElementAtOrDefault(packs[i].BgType - 1) ?? backgrounds[0],
                    i == 0,
                    i == pageCount - 1
                );
        }
        // A slide still running would go on moving the row after the position is set below.
        slide?.Kill();
        pageRoot.LocalPosition = new Vector3(-curIndex * SplitPackDistance, 0, 0);
        RefreshDots();
        if (pageCount == 0)
            allSold.Show(LanguageConsts.Direct.SellOut, "jar_broken_1");
        else
            allSold.Hide();
    }

    private void RefreshDots() =>
        dotGrid.Fill(dots, "UI_HP2024_Dot", pageCount, (dot, i) =>
            (dot.Size, dot.Color) = i == curIndex ? (new Vector2(28), Color.White) : (new Vector2(18), new Color(0.6f, 0.6f, 0.6f, 1))
        );

    private void TurnTo(int index)
    {
        // Refusing a turn during a slide keeps curIndex, the pages' scales and the row in step.
        if (isTurning || index < 0 || index >= pageCount)
            return;
        curIndex = index;
        for (int i = 0; i < pageCount; i++)
            pages[i].Turn(i == index);
        // The row moves against the index: page 2 is centred at -2200. The dots change only when
        // the slide ends.
        slide = Motion.LocalMoveX(pageRoot, -index * SplitPackDistance, TurnSeconds).OnComplete(RefreshDots);
    }

    private void CheckFinger()
    {
        // A swipe begun earlier is dropped here. A finger still down when the slide ends starts a
        // new one from where it then is.
        if (isTurning || UIManager.GetCurrentActiveUI() != this)
        {
            swipeStart = null;
        }
        else if (InputManager.MainActionDown)
        {
            // Only the first frame of a press sets the start; later frames keep it.
            swipeStart ??= InputManager.MouseFingerX;
        }
        else if (swipeStart is { } start)
        {
            swipeStart = null;
            float way = (InputManager.MouseFingerX - start) / Screen.Height;
            // On a screen 1080 high the finger must travel more than 40 units. A move to the right
            // is positive and goes to the previous page.
            if (Math.Abs(way) > SwipeShareOfHeight)
                TurnTo(curIndex - Math.Sign(way));
        }
    }
}
