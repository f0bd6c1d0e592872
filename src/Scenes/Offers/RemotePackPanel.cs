using static Zuvivi.Offers.PackManager;

namespace Zuvivi.Scenes;

/// <summary>The pages of the remote packs, which the gift center never shows, with values of their own.</summary>
internal sealed class RemotePackPanel : PopupUIBase
{
    private const string Packs = """
        {"pay1":{"payID":"49","date":"2020-01-01","items":[{"item_1":"gems,15","item_2":"Mystery_Egg_3,1","item_3":"Dreamflower_4,1"}]},
         "pay2":{"payID":"50","date":"2020-01-01","items":[{"item_1":"gems,30","item_2":"Life_Orb_4_Root,2","item_3":"Elf_Energy_3,1"}]},
         "pay3":{"payID":"51","date":"2999-01-01","items":[{"item_1":"gems,45","item_2":"Zuvivi_Pegasus_0,3","item_3":"RainbowFlower_4,2"}]}}
        """;

    private PackKind kind;

    [Scene("pack-page-one")]
    public static void PageOne()
    {
        OneLoopPackManager.Instance.ReadConfig(Packs);
        UtilRecorder.Instance.SetOneloopPackIndex(1);
        Show(PackKind.OneLoopPack);
    }

    [Scene("pack-page-two")]
    public static void PageTwo()
    {
        ThemePackManager.Instance.ReadConfig(Packs);
        UtilRecorder.Instance.SetThemePackBuyRecord(1, true);
        Show(PackKind.ThemePack);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        Object.Find("Container/Window")!.Get<KitWindow>()!.SetTitle(GetPackName(kind));
        var area = Object.Find("Container/Window/Page")!;
        (
            area.GetBelow<GiftCenterPage>()
            ?? UIPoolManager.Instance!.Spawn(UIPanel_GiftCenter.PageTemplate(kind), area)!.Get<GiftCenterPage>()!
        ).OnStart(kind);
    }

    private static void Show(PackKind kind)
    {
        string name = $"Demo_{kind}";
        Templates.FromPattern("SceneFrame_PackPage", name, fill: made => made.Add<RemotePackPanel>());
        ((RemotePackPanel)UIManager.Instance!.OpenUIPanel(name, UILayer.Popup)!).kind = kind;
    }
}
