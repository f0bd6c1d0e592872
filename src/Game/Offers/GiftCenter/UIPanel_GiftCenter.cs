using static Zuvivi.Offers.PackManager;

namespace Zuvivi.Offers;

/// <summary>Several offers in one window: a tab for each on the left, the page of the selected one on the right.</summary>
public sealed class UIPanel_GiftCenter : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_GiftCenter";

    [Names(ContentKind.Template)]
    private const string TabTemplate = "UI_GiftCenter_ItemBtn";

    private readonly List<UI_GiftCenter_ItemBtn> packList = [];

    // Made when they are first shown, so that a closed offer loads nothing.
    private readonly Dictionary<PackKind, GiftCenterPage> pages = [];

    [Authored]
    private Label titleLabal { get; set; } = null!;

    [Authored]
    private Grid leftGrid { get; set; } = null!;

    [Authored]
    private SceneObject rightArea { get; set; } = null!;

    [Authored]
    private KitNotice emptyNotice { get; set; } = null!;

    /// <summary>The selection outlasts closing.</summary>
    public PackKind curPackKind { get; private set; }

    /// <summary>The template of a kind's page, with a <see cref="GiftCenterPage"/> on its root.</summary>
    public static string PageTemplate(PackKind kind) =>
        kind switch
        {
            PackKind.MysteryBox => "UI_GiftCenter_MysteryBox",
            PackKind.SuperValue3DayPack => "UI_GiftCenter_S3DayPack",
            PackKind.ActivityDiamondStore => "UI_GiftCenter_ActivityDiamondStore",
            PackKind.FreeChoiceStore => "UI_GiftCenter_FreeChoiceStore",
            PackKind.ThemePack => "UI_GiftCenter_PackPanelTwo",
            _ => "UI_GiftCenter_PackPanelOne",
        };

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Immediate);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        BringUpToDate();
        CallBackRefreshPanel();
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.RightTopToLeftALittle);
    }

    public override void HidePopupTweenEnd() => ReturnTabs(keep: 0);

    /// <summary>Builds the tabs and the page again, and leaves the panels above it alone.</summary>
    public void CallBackRefreshPanel()
    {
        List<PackKind> kinds = [.. Enum.GetValues<PackKind>().Where(GetPageActive)];
        if (!kinds.Contains(curPackKind))
            curPackKind = kinds.FirstOrDefault();
        ReturnTabs(keep: kinds.Count);
        foreach (var (position, kind) in kinds.Index())
            ShowPack(kind, position);
        RefreshPanel();
    }

    public void ShowSpPanel(PackKind kind)
    {
        if (kind == curPackKind)
            return;
        curPackKind = kind;
        if (Object.ActiveInHierarchy)
            RefreshPanel();
    }

    public void RefreshPanel()
    {
        RefreshBtn();
        titleLabal.Text = GetPackName(curPackKind);
        bool hasPage = GetPageActive(curPackKind);
        if (hasPage && !pages.ContainsKey(curPackKind))
            pages[curPackKind] = UIPoolManager.Instance!.Spawn(PageTemplate(curPackKind), rightArea)!.Get<GiftCenterPage>()!;
        foreach (var (kind, page) in pages)
            page.Object.SetActive(hasPage && kind == curPackKind);
        leftGrid.Reposition();
        if (!hasPage)
        {
            emptyNotice.Show(LocalizedText.Get("Packs/NoOffers"), "icon_gift");
            return;
        }
        emptyNotice.Hide();
        pages[curPackKind].OnStart(curPackKind);
    }

    public void RefreshBtn()
    {
        foreach (var tab in packList)
            tab.RefreshBtnState(curPackKind);
    }

    private void ShowPack(PackKind kind, int position)
    {
        if (position == packList.Count)
        {
            var made = UIPoolManager.Instance!.Spawn(TabTemplate, leftGrid.Object)!;
            made.PlaceInParent = int.MaxValue;
            packList.Add(made.Get<UI_GiftCenter_ItemBtn>()!);
        }
        packList[position].SetItemBtnInfo(GetPackName(kind), kind, ShowSpPanel);
    }

    private void ReturnTabs(int keep)
    {
        while (packList.Count > keep)
        {
            UIPoolManager.Instance?.UnSpawn(TabTemplate, packList[^1].Object);
            packList.RemoveAt(packList.Count - 1);
        }
    }
}
