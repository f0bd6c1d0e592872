namespace Zuvivi.Scenes;

/// <summary>Every widget of the engine, put together as the game does it.</summary>
internal sealed class WidgetScene : Component
{
    private static readonly string[] things =
    [
        "Dreamflower_4",
        "Magic_Coin_4_Root",
        "Mushroom_4",
        "Treasure_Chest",
        "Green_Tree_3",
        "Zuvivi_Toadstool_0",
        "Life_Orb_1_Root",
        "Garden_Stone_2",
        "Dreamflower_6",
        "GoldStorage_2",
        "Mushroom_6",
        "Treasure_Chest_4",
    ];

    [Scene("widgets", Backdrop.None)]
    public static void Open() => new SceneObject("Widget scene").Add<WidgetScene>();

    protected override void OnCreated()
    {
        var backdrop = new SceneObject("Backdrop camera").Add<Camera>();
        (backdrop.IsMain, backdrop.Background, backdrop.LayerMask) = (true, Color.FromBytes(0x7f, 0xd0, 0xe6), Layers.Mask("Default"));
        var root = UiRoot.Create("CommonUIRoot", "CommonUI", cameraOrder: 10).Object;
        MakeAmounts(root);
        MakeGoals(root);
        MakeSettings(root);
        MakeShelf(root);
        MakeRanking(root);

        DemoUi.Pin(DemoUi.Button(root, "GoldButton", "Home", -822, -490, 230, "icon_home").Get<Widget>()!, 0, 0);
        DemoUi.Pin(DemoUi.Button(root, "GreenButton", "Shop", 822, -490, 230, "Treasure_Chest_2").Get<Widget>()!, 1, 0);
        var off = DemoUi.Button(root, "GreenButton", "Sold out", 560, -490, 230);
        off.IsEnabled = false;
    }

    private static void MakeAmounts(SceneObject root)
    {
        foreach (var (icon, amount, x) in new[] { ("icon_coin", "12 450", -190f), ("icon_gem", "85", 90), ("icon_energy", "32/50", 370) })
        {
            var bar = DemoUi.Picture(root, "ui_bar", x, 482, 220, 46);
            DemoUi.Icon(bar.Object, icon, -104, 0, 62);
            DemoUi.Edged(bar.Object, amount, 4, 2, 120, 34, DemoUi.Ink);
            var plus = DemoUi.Icon(bar.Object, "icon_plus", 100, 0, 44);
            plus.Object.Add<HitArea>();
            plus.Object.Add<Button>();
            plus.Object.Add<PressScale>();
            DemoUi.Pin(bar, 0.5f, 1);
        }
    }

    private static void MakeGoals(SceneObject root)
    {
        var panel = DemoUi.Picture(root, "ui_panel", -790, 240, 294, 258);
        DemoUi.Text(panel.Object, "Goals", 0, 88, 220, 36);
        foreach (
            var (icon, text, part, y) in new[] { ("Dreamflower_4", "Blooms 2/3", 0.66f, 22f), ("Mushroom_4", "Trees 1/4", 0.25f, -62) }
        )
        {
            DemoUi.Icon(panel.Object, icon, -92, y, 72);
            DemoUi.Text(panel.Object, text, 32, y + 16, 150, 25, align: TextAlign.Left);
            DemoUi.Bar(panel.Object, 32, y - 14, 150, part);
        }
        DemoUi.Pin(panel, 0, 1);
    }

    private static void MakeSettings(SceneObject root)
    {
        var panel = DemoUi.Control(root, "Window", -330, 60);
        panel.Get<Widget>()!.Size = new Vector2(560, 640);
        panel.Find("Title")!.Get<Label>()!.Text = "Settings";

        float y = 170;
        foreach (var (text, part) in new[] { ("Music", 0.7f), ("Sounds", 0.35f) })
        {
            DemoUi.Text(panel, text, -140, y, 180, 32, align: TextAlign.Left);
            DemoUi.Control(panel, "Slider", 90, y).Get<Slider>()!.Value = part;
            y -= 76;
        }
        foreach (var (text, isOn) in new[] { ("Notices", true), ("Night garden", false) })
        {
            DemoUi.Text(panel, text, -110, y, 240, 32, align: TextAlign.Left);
            DemoUi.Control(panel, "Toggle", 150, y).Get<ToggleButton>()!.Turn(isOn);
            y -= 80;
        }
        DemoUi.Text(panel, "Camp name", -130, y - 8, 200, 32, align: TextAlign.Left);
        var input = DemoUi.Control(panel, "TextField", 106, y - 8).Get<InputField>()!;
        (input.Limit, input.Placeholder) = (16, "Write here");
        input.Get<Widget>()!.Width = 260;
        input.Value = "Willow Bay";
        input.TakeFocus();
        input.Select(0, 6);
        DemoUi.Button(panel, "GreenButton", "Save", 0, -240, 240);
    }

    private static void MakeShelf(SceneObject root)
    {
        var panel = DemoUi.Picture(root, "ui_panel", 290, 210, 600, 340).Object;
        DemoUi.Text(panel, "Your things", 0, 116, 400, 40, DemoUi.Berry);
        var view = Scroll(panel, 0, -26, 520, 200, ScrollMovement.Horizontal);
        var grid = DemoUi.Place<Grid>(view.Object, "Grid", -176, 0);
        (grid.CellWidth, grid.CellHeight) = (156, 156);
        foreach (var thing in things)
        {
            var card = DemoUi.Picture(grid.Object, "ui_card", 0, 0, 144, 168);
            if (grid.Object.Children.Count % 2 == 0)
                LiveThing.Put(thing, card, new Vector3(0, -36, 0), 100);
            else
                DemoUi.Icon(card.Object, thing, 0, 14, 104);
            DemoUi.Text(card.Object, $"[C92F5E]{thing.Length}[-] left", 0, -60, 120, 24);
            card.Object.Add<HitArea>();
            card.Object.Add<Button>();
        }
        view.Panel.ClipsRenderers = true;
        view.DragPosition = new Vector2(0.12f, 0);
    }

    private static void MakeRanking(SceneObject root)
    {
        var panel = DemoUi.Picture(root, "ui_panel", 290, -190, 600, 400).Object;
        DemoUi.Text(panel, "Best gardeners", 0, 146, 400, 40, DemoUi.Berry);
        var view = Scroll(panel, 0, -28, 520, 270, ScrollMovement.Vertical);
        var list = DemoUi.Place<RecycledList>(view.Object, "List", 0, 90);
        (list.ItemSize, list.MinIndex, list.MaxIndex) = (76, -99, 0);
        for (int i = 0; i < 7; i++)
        {
            var row = DemoUi.Picture(list.Object, "ui_card", 0, -76 * i, 500, 72);
            DemoUi.Text(row.Object, "", -190, 0, 90, 32, DemoUi.Berry);
            DemoUi.Text(row.Object, "", 10, 0, 280, 30, align: TextAlign.Left);
            DemoUi.Icon(row.Object, "icon_star", 196, 0, 50);
        }
        list.Fill = (row, _, index) =>
        {
            row.Children[0].Get<Label>()!.Text = $"{1 - index}";
            row.Children[1].Get<Label>()!.Text = $"Garden of player {1 - index}";
        };
    }

    private static ScrollView Scroll(SceneObject panel, float x, float y, float width, float height, ScrollMovement movement)
    {
        var view = DemoUi.Control(panel, "ScrollView", x, y).Get<ScrollView>()!;
        (view.Movement, view.Panel.ClipSize) = (movement, new Vector2(width, height));
        return view;
    }
}
