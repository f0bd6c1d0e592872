namespace Zuvivi.Scenes;

/// <summary>A window with tabs, and on its page the other shared pieces: cards for sale, a switch, countdowns.</summary>
internal sealed class TabPanel : PopupUIBase
{
    private readonly List<UI_SubTab> tabs = [];

    public static void Show()
    {
        Templates.FromPattern("Window_Tabs", "Demo_Tabs", fill: made => made.Add<TabPanel>());
        UIManager.Instance?.OpenUIPanel("Demo_Tabs", UILayer.Popup);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        Object.Find("CloseBtn").OnClick(ClickCloseBtnEvent);
        string[] names = ["Obj/Chain/Life Flowers", "UI/Main/Energy", "Obj/Chain/Stone Bricks", "UI/Main/GardenName"];
        for (int i = 0; i < names.Length; i++)
        {
            var tab = Object.Find($"Tab{i + 1}")!.Get<UI_SubTab>()!;
            tab.SetInfo(i, LocalizedText.Get(names[i]), i == 3, Select);
            tabs.Add(tab);
        }
        tabs[1].SetPip(true);
        Select(0);
        FillPage(Object.Find("Page")!);
    }

    private void Select(int index)
    {
        for (int i = 0; i < tabs.Count; i++)
            tabs[i].SetState(i == index);
    }

    private void FillPage(SceneObject page)
    {
        string[] items = ["Dreamflower_2", "Dreamflower_5", "Life_Orb_3_Root", "Zuvivi_Grass_0", "Zuvivi_Grass_Nest"];
        for (int i = 0; i < items.Length; i++)
        {
            var card = DemoUi.Place("Card_Sale", page, -460 + i * 230, 140).Get<Common_Card>()!;
            card.SetInfo(items[i], i * 3);
            card.SetCommonBtn((ColorType)(i + 1), i == 1, $"{25 * (i + 1)}", () => { }, i != 3);
            card.SetSaleAndRemained(i == 2, "-50%", $"{i + 1}/5");
            card.SetCardState(i == 4, i == 3);
            card.SetIsShowEffect(i == 1);
        }
        DemoUi.Place("Control_Countdown", page, -420, -150).Get<UI_TimeCount>()!.SetTimeStr(new TimeSpan(2, 5, 7, 0));
        DemoUi.Place("Control_Toggle", page, -140, -150).Get<ToggleButton>()!.TurnOn();
        DemoUi.Place("Control_Toggle", page, 90, -150).Get<ToggleButton>()!.TurnOff();
        DemoUi.Place("Control_RedButton", page, 380, -150).Find("Text")!.Get<Label>()!.Text = LocalizedText.Button_Cancel;
        DemoUi.Place("Control_GreenButton", page, -380, -290).Find("Text")!.Get<Label>()!.Text = LocalizedText.Button_Okay;
        DemoUi.Place("Control_GoldButton", page, -110, -290).Find("Text")!.Get<Label>()!.Text = LocalizedText.Button_Sell;
        DemoUi.Place("Control_BlueButton", page, 160, -290).Find("Text")!.Get<Label>()!.Text = LocalizedText.Button_Exit;
        DemoUi.Place("Control_Slider", page, 460, -290).Get<Slider>()!.Value = 0.6f;
        foreach (var button in page.Children.Where(child => child.Name.EndsWith("Button", StringComparison.Ordinal)))
            button.OnClick(ClickCloseBtnEvent);
    }
}
