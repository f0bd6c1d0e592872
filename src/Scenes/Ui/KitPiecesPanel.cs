namespace Zuvivi.Scenes;

/// <summary>The pieces of the kit, filled through their components.</summary>
internal sealed class KitPiecesPanel : PopupUIBase
{
    private readonly List<UI_SubTab> tabs = [];

    public static void Show()
    {
        Templates.FromPattern("SceneFrame_KitPieces", "Demo_Pieces", fill: made => made.Add<KitPiecesPanel>());
        UIManager.Instance?.OpenUIPanel("Demo_Pieces", UILayer.Popup);
    }

    /// <summary>The same pieces, with the card sold out.</summary>
    public static void ShowSoldOut()
    {
        Show();
        UIManager.GetCurrentActiveUI()!.Object.Find("Goods")!.Get<KitCard>()!.SetSoldOut(LocalizedText.Get("Misc/SOLDOUT"));
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        Object.Find("Window")!.Get<KitWindow>()!.SetTitle(LocalizedText.Get("Dialogs/Level_UI_Reward"));

        string[] names = ["Obj/Chain/Life Flowers", "UI/Main/Energy", "Obj/Chain/Stone Bricks"];
        for (int i = 0; i < names.Length; i++)
        {
            tabs.Add(Piece<UI_SubTab>($"Tab{i + 1}"));
            tabs[i].SetInfo(i, LocalizedText.Get(names[i]), isLock: i == 2, Select);
        }
        tabs[1].SetPip(true);
        Select(0);

        string[] rewards = ["gems", "Dreamflower_5", "Life_Orb_3_Root", "Zuvivi_Grass_Nest", "Dreamflower_4"];
        for (int i = 0; i < rewards.Length; i++)
            Piece<KitCell>($"Cells/Cell{i + 1}").Show(rewards[i], i + 2, (KitCellState)i);

        var collect = Piece<KitButton>("Collect");
        collect.SetText(LocalizedText.Button_Okay);
        collect.SetClick(() =>
        {
            Piece<KitCell>("Cells/Cell2").SetState(KitCellState.Claimed);
            Piece<KitBar>("Bar").Show(20, 20, animate: true);
            collect.SetInteractable(false);
        });
        Piece<KitPrice>("Price").Show(CurrencyID.Emblems, 9000, amountBefore: 12000);
        Piece<KitPrice>("Price").Button.SetClick(ClickCloseBtnEvent);
        Piece<KitCountdown>("Countdown").Run(new TimeStamp(2 * TimeStamp.k_SECONDS_IN_DAY + 15000));
        Piece<KitBar>("Bar").Show(8, 20);
        Piece<ToggleButton>("Toggle").TurnOn();
        Piece<KitNotice>("Notice").Show(LocalizedText.Get("UI/Main/GardenName"), "icon_mail");
        FillCard(Piece<KitCard>("Goods"));
    }

    private static void FillCard(KitCard card)
    {
        var flower = MatchObjectDefinition.GetDefinition("Dreamflower_4")!;
        card.Icon.ShowReward(flower.TemplateName);
        card.SetTexts(flower.Name, text: LocalizedText.Get("Obj/Chain/Life Flowers"));
        card.SetLeft("3/5");
        card.SetSale("-40%");
        card.Price.Show("icon_gem", "45");
        card.Price.Button.SetClick(() => card.SetSoldOut("0/5"));
    }

    private void Select(int index)
    {
        for (int i = 0; i < tabs.Count; i++)
            tabs[i].SetState(i == index);
    }

    private T Piece<T>(string path)
        where T : Component => Object.Find("Container/Window/" + path)!.Get<T>()!;
}
