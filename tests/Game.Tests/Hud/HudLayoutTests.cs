using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

public sealed class HudLayoutTests : SavedGameTest
{
    private static UIPanel_MainPanel Panel => CommonUISystem.Instance!.mainPanel!;

    [Test]
    public void ZonesStayOnTheScreenAndApartAtEverySize()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(30);
        AddIcons(Panel.rightTopContainerGrid_InHome_01!, 15);
        AddIcons(Panel.leftBotContainerGrid_InHome_01!, 6);
        Panel.battlePassContainer!.SetActive(true);
        AddIcons(Panel.battlePassContainer.Children[0].Get<Grid>()!, 2);
        Panel.icon_TimedShop!.Object.Find("Goods")!.SetActive(true);
        AssertZonesAreApart(game);
    }

    [Test]
    public void TheRailFollowsItsIcons()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(30);
        var grid = Panel.leftBotContainerGrid_InHome_01!;
        var rail = grid.Get<SpriteWidget>()!;
        var icons = AddIcons(grid, 7);
        foreach (var (count, columns, rows, scale) in new[] { (1, 1, 1, 1), (7, 4, 2, 0.8f), (6, 3, 2, 1), (0, 0, 0, 1) })
        {
            for (int i = 0; i < icons.Length; i++)
                icons[i].SetActive(i < count);
            game.Host.Frames(2);
            Assert.That((rail.Enabled, grid.Object.LocalScale.X), Is.EqualTo((count > 0, scale)));
            Assert.That(rail.Size, Is.EqualTo(new Vector2(columns * 108 + 12, rows * 104 + 12)));
        }
    }

    [Test]
    public void EventsKeepTheirPlacesWhicheverShowsFirst()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(30);
        var grid = Panel.leftBotContainerGrid_InHome_01!;
        string[] order = ["Btn_MapleLeaf", "Kit_HudIcon", "Btn_ChallengeActive", "Btn_FridayActivity"];
        foreach (string template in order.Reverse().SkipLast(1))
            UIPoolManager.Instance!.Spawn(template, grid.Object);
        Panel.MapleLeafBtn!.Object.SetActive(true);
        game.Host.Frames(2);
        Assert.That(grid.Items.Select(static icon => icon.Name).Where(order.Contains), Is.EqualTo(order));
    }

    [Test]
    public void ANewPlayersIconsComeWithTheirAreasAndSomeMinutesApart()
    {
        using var first = new RunningGame(Folder).StartUp(withLessons: true);
        string[] names = ["Icon_InfinityPack", "Icon_ChristmasPack"];
        ShowIcons();
        first.Host.Frames(30);
        Assert.That(Shown(), Is.Empty);

        UI_TutorManager.Instance.StopCurrentTutor();
        foreach (var step in Enum.GetValues<TutorStep>())
            UI_TutorManager.Instance.UpdateTutorState(step, false);
        var fog = Board.Instance!.m_fogMap!.FogAreas[FogGroupID.J]!;
        fog.m_fogGoal!.isFull = true;
        fog.Tapped();
        first.Until(() => !fog.Exists());
        first.Run("wait 20; close; wait 1");
        Assert.That(Shown(), Has.Length.EqualTo(1));
        for (int i = 0; i < 5; i++)
            first.Run("wait 40; close; wait 1");
        Assert.That(Shown(), Is.EqualTo(names));

        using var second = first.Restart(kill: false);
        ShowIcons();
        second.Host.Frames(30);
        Assert.That(Shown(), Is.EqualTo(names), "a camp with these areas shows them at once");

        void ShowIcons() =>
            Array.ForEach(names, static name => new HudIcon(name, HudRow.Offers, static () => { }) { IsUndated = true }.Show(true));

        string[] Shown() => [.. Panel.rightTopContainerGrid_InHome_01!.Items.Select(static icon => icon.Name).Where(names.Contains)];
    }

    [TestCase(
        "wait 1",
        "Btn_ChooseLevel Btn_EMail Btn_Friends Btn_Profile Btn_ScrollLock Btn_Setting Btn_Shop Btn_ZuviviBook Icon_TimedShop"
    )]
    [TestCase("level Level_1_2; wait 3; close; wait 1", "Btn_BackHome Btn_Profile Btn_ScrollLock Btn_Setting Btn_Shop")]
    [TestCase(
        "event Bees; wait 3; close; wait 1",
        "Btn_Discovery Btn_EMail Btn_EventExit Btn_ScrollLock Btn_Setting Btn_Shop EventCountDown"
    )]
    public void EachPlaceHasItsButtons(string way, string buttons)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("finish 7; wait 2; close; " + way);
        string[] all =
        [
            "Btn_BackHome",
            "Btn_ChooseLevel",
            "Btn_Discovery",
            "Btn_EMail",
            "Btn_EventExit",
            "Btn_Friends",
            "Btn_Profile",
            "Btn_ScrollLock",
            "Btn_Setting",
            "Btn_Shop",
            "Btn_ZuviviBook",
            "EventCountDown",
            "Icon_TimedShop",
        ];
        Assert.That(string.Join(' ', all.Where(static button => Panel.Object.Find(button)!.ActiveInHierarchy)), Is.EqualTo(buttons));
    }

    [Test]
    public void TheCameraLockSurvivesARestart()
    {
        var first = new RunningGame(Folder).StartUp();
        first.Host.Frames(30);
        Panel.ScrollLockButton!.Object.SetActive(true);
        first.Host.Frames(2);
        first.Host.Hand.Tap(Panel.ScrollLockButton.Object);
        first.Host.Frames(2);
        Assert.That(CameraManager.Instance!.isLocked, Is.True);
        first.Close();

        using var second = new RunningGame(Folder).StartUp();
        second.Host.Frames(30);
        Assert.That(
            (CameraManager.Instance!.isLocked, Panel.ScrollLockButton!.lockIcon.Sprite!.Name),
            Is.EqualTo((true, "Ico_Main_Lock_00"))
        );
    }

    [Test]
    public void TheHudIsUnderTheCommonRootAndIsDestroyedWithItsScene()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(30);
        var root = UIPoolManager.Instance!.Object.Root;
        Assert.That(root.Find("UI Root/UIPanel_HUD/LeftPip/LeftBottomContainer/Btn_ChooseLevel"), Is.SameAs(Panel.btn_chooseLevel));
        var old = Panel;
        Game.LoadLevelScene();
        Assert.That(game.Host.FramesUntil(() => !old.Exists() && Game.GameState == GameStateID.InLevel), Is.True);
        Assert.That(root.Children.Count(child => child.Name == "UI Root"), Is.EqualTo(1));
        Assert.That(
            UIManager.GetUIParent(UILayer.UITutor)!.GetAbove<UiRoot>()!.Camera!.Order,
            Is.GreaterThan(UIManager.Instance!.CommonUI_Camera!.Order)
        );
    }

    /// <summary>Every zone of the HUD is on the screen and clear of the others, at four window sizes.</summary>
    internal static void AssertZonesAreApart(RunningGame game)
    {
        string[] paths =
        [
            "LeftPip/Level/Points",
            "LeftPip/Level/Btn_Profile",
            "Container/Grid",
            "LeftPip/LeftBottomContainer/GridContainer_01",
            "LeftPip/LeftBottomContainer/Btn_ChooseLevel",
            "LeftPip/LeftBotContainerGrid_InHome_02",
            "Bottom",
            "RightPip/CornerBelow/Row/Btn_Friends",
            "RightPip/CornerBelow/Btn_Shop",
            "TopRight/Corner",
            "RightPip/Clip/RightTopGridContainer_InHome_01",
            "RightPip/Clip/RightBottomMiddleContainer/RightBottomContainerGrid_InHome_01/Icon_TimedShop/Goods",
        ];
        var root = UIManager.Instance!.CommonUIRoot!;
        foreach (var (width, height) in new[] { (1280, 720), (1024, 768), (3440, 1440), (1920, 1080) })
        {
            Screen.Resize(width, height);
            game.Host.Frames(90);
            var places = paths.Select(path => Place(Panel.Object.Find(path)!.Get<Widget>()!, root.Object)).ToArray();
            for (int i = 0; i < paths.Length; i++)
            {
                var place = places[i];
                Assert.That(
                    place.X >= root.Area.X && place.Right <= root.Area.Right && place.Y >= root.Area.Y && place.Top <= root.Area.Top,
                    Is.True,
                    $"{paths[i]} is on the screen at {width}"
                );
                for (int j = 0; j < i; j++)
                    Assert.That(
                        place.X >= places[j].Right || place.Right <= places[j].X || place.Y >= places[j].Top || place.Top <= places[j].Y,
                        Is.True,
                        $"{paths[i]} is clear of {paths[j]} at {width}"
                    );
            }
        }
    }

    private static SceneObject[] AddIcons(Grid grid, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => UIPoolManager.Instance!.Spawn("Kit_HudIcon", grid.Object)!)];

    private static Rect Place(Widget widget, SceneObject root)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.GetWorldCorners(corners);
        Vector3 low = root.PointToLocal(corners[0]);
        Vector3 high = root.PointToLocal(corners[2]);
        return Rect.FromCorners(low.X, low.Y, high.X, high.Y);
    }
}
