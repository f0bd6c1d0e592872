/*
 * Tests how UIManager stacks panels: the order of their hooks, what is hidden or comes back, when
 * touches are blocked and which closed panels are used again. MakeStack creates the manager and
 * the templates A, B and C. TestPanel records the hooks that run, and TakeCalls hands over the
 * record and empties it, so each call shows only what is new. Open puts a panel on the Popup layer
 * and, unless told otherwise, runs frames until it has settled. Stack and Shown then put the state
 * into short texts such as "CBA", which the tests compare.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>Panels open, hide, come back and close.</summary>
public class PanelStackTests : GameTest
{
    private static readonly string[] names = ["A", "B", "C"];

    private UIManager manager = null!;

    [SetUp]
    public void MakeStack()
    {
        manager = UIManager.Create()!;
        foreach (string name in names)
            TestPanel.Make(name);
    }

    [Test]
    public void HooksRunInTheirOrderAndAPanelIsUsedAgain()
    {
        var panel = Open("A", settle: false)!;
        Assert.That(
            TestPanel.TakeCalls(),
            Is.EqualTo(new[] { "SetUIInfo", "InitPanel", "InitFromDefinition", "OnRefresh", "OnShowBeginBeforeActive" })
        );
        // The panel counts as open before it can be seen: its object is switched on only in a
        // later frame.
        Assert.That((panel.Object.Active, UIManager.HasUI), Is.EqualTo((false, true)));
        Run(0.02f);
        Assert.That((TestPanel.TakeCalls(), panel.Object.Active), Is.EqualTo((new[] { "OnShowBegin" }, true)));
        Run(0.3f);
        Assert.That(TestPanel.TakeCalls(), Is.EqualTo(new[] { "OnShowEnd" }));

        manager.CloseUIPanel(panel);
        Run(0.3f);
        Assert.That(TestPanel.TakeCalls(), Is.EqualTo(new[] { "OnHideBegin", "HidePopupTweenEnd", "OnHideEnd", "OnRemove" }));
        Assert.That((panel.Object.Active, UIManager.HasUI), Is.EqualTo((false, false)));

        Assert.That(Open("A"), Is.SameAs(panel));
        // InitPanel runs once for an object, and InitFromDefinition runs at each opening. What
        // depends on the definition therefore can't be set up in InitPanel.
        Assert.That(TestPanel.TakeCalls(), Does.Not.Contain("InitPanel").And.Contain("InitFromDefinition"));
    }

    [Test]
    public void AHiddenPanelComesBackAlsoWhenTheOneThatClosesDidNotHideIt()
    {
        var a = Open("A")!;
        manager.CloseUIPanel(Open("B"));
        Run(0.3f);
        // A is still hidden by B when C opens. C closes without asking for the panel below, yet A
        // has to come back, or it would stay on the stack unseen.
        var c = Open("C")!;
        manager.CloseUIPanel(c, showLastUI: false);
        Run(1);
        Assert.That((a.isShowUI, a.Object.Active), Is.EqualTo((true, true)));
    }

    [Test]
    public void ThePanelBelowComesBackWhenTheUpperOneIsGone()
    {
        var a = Open("A")!;
        var b = Open("B", settle: false)!;
        // The transitions follow each other and don't overlap. A leaves first and B is shown 0.55
        // seconds after its opening; on the way back, neither shows after 0.3 seconds and A is
        // there after 0.8.
        Run(0.15f);
        Assert.That((a.Object.Active, b.Object.Active), Is.EqualTo((true, false)), "the lower one is on its way out");
        Run(0.4f);
        Assert.That((a.Object.Active, b.isShowUI), Is.EqualTo((false, true)));

        manager.CloseUIPanel(b);
        Run(0.3f);
        Assert.That((a.Object.Active, b.Object.Active), Is.EqualTo((false, false)), "as long again, nothing shows");
        Assert.That(UIManager.IsBusy, "and nothing behind the panels takes clicks");
        Run(0.5f);
        Assert.That((a.isShowUI, UIManager.GetCurrentActiveUI()), Is.EqualTo((true, a)));
    }

    // What is on the stack afterwards, the topmost first, and what shows.
    [TestCase(ShowUIType.AddFirst, true, "CBA", "C")]
    [TestCase(ShowUIType.AddFirst, false, "CBA", "CB")]
    [TestCase(ShowUIType.AddLast, true, "BAC", "B")]
    [TestCase(ShowUIType.ReplaceFirst, true, "CA", "C")]
    [TestCase(ShowUIType.RemoveAll, true, "C", "C")]
    [TestCase(ShowUIType.RefreshSame, true, "CBA", "C")]
    public void TheShowTypeDecidesWhatHappensToOpenPanels(ShowUIType type, bool hidesOthers, string stack, string shown)
    {
        // B has already hidden A when C arrives. With hidesOthers off, C leaves B visible but
        // doesn't bring back A, hence "CB". AddLast puts C at the bottom, so B stays in view, and
        // ReplaceFirst takes away B alone.
        Open("A");
        Open("B");
        Open("C", type, hidesOthers);
        Assert.That((Stack(), Shown()), Is.EqualTo((stack, shown)));

        // Closing from the top, whatever the show type left behind, must end with no panel on the
        // stack and no lock on touches.
        Loop.While(
            () => UIManager.HasUIInStack,
            () =>
            {
                manager.CloseUIPanel_StackFirst();
                Run(1);
            }
        );
        Assert.That((UIManager.HasUI, UIManager.IsBusy, Shown()), Is.EqualTo((false, false, "")));
    }

    [Test]
    public void AnAlreadyOpenPanelIsRefreshedInPlace()
    {
        var a = Open("A");
        Open("B");
        TestPanel.TakeCalls();
        // A lies under B here. Refreshing it takes B off the stack instead of adding A a second
        // time.
        Assert.That(Open("A", ShowUIType.RefreshSame), Is.SameAs(a));
        Assert.That((Stack(), Shown()), Is.EqualTo(("A", "A")));

        TestPanel.TakeCalls();
        // Now A is on top already. The same object is taken down and filled again, so the hooks
        // for hiding come before those for showing, without InitPanel and HidePopupTweenEnd.
        Open("A", ShowUIType.RefreshSame);
        Assert.That(
            TestPanel.TakeCalls(),
            Is.EqualTo(
                new[]
                {
                    "OnHideBegin",
                    "OnHideEnd",
                    "OnRemove",
                    "InitFromDefinition",
                    "OnRefresh",
                    "OnShowBeginBeforeActive",
                    "OnShowBegin",
                    "OnShowEnd",
                }
            )
        );
    }

    [Test]
    public void ACachedPanelMovesToTheLayerItIsOpenedOn()
    {
        var layers = Enum.GetValues<UILayer>().Where(layer => layer != UILayer.UITutor).ToArray();
        var roots = new List<string?>();
        foreach (var layer in layers)
        {
            // The closed panel is used again for each layer, so its parent has to change every
            // time. The list of parents would show a panel that stayed under its old root.
            roots.Add(manager.OpenUIPanel("A", layer)!.Object.Parent?.Name);
            Run(0.5f);
            manager.CloseUIPanel("A");
            Run(0.5f);
        }
        Assert.That(roots, Is.EqualTo(layers.Select(layer => $"PanelRoot_{layer}")));
    }

    [TestCase(1900, 420)]
    [TestCase(1080, 1920)]
    public void TheShadeCoversAWindowOfAnyShape(int width, int height)
    {
        Screen.Resize(width, height);
        var screen = manager.Object.Root.GetBelow<UiRoot>(includeInactive: true)!.Area;
        // The size is read from the template, and it has to cover the visible area of a very wide
        // and of a tall screen.
        var shade = Resources.Load<SceneObject>("Kit_Popup")!.Find("BgMaskContainer/BgMask")!.Get<SpriteWidget>()!;
        Assert.That(shade.Size.X >= screen.Width && shade.Size.Y >= screen.Height);
    }

    [Test]
    public void OnlyThePanelsClosedLastAreKept()
    {
        var often = OpenAndClose("A");
        var others = new List<PopupUIBase>();
        for (int i = 0; i < 30; i++)
        {
            TestPanel.Make($"Other{i}", static _ => { });
            others.Add(OpenAndClose($"Other{i}"));
            // A is closed anew in each round, so it stays among the latest and keeps its object
            // while thirty others pass through.
            Assert.That(OpenAndClose("A"), Is.SameAs(often));
        }
        Assert.That((others[0].Exists(), others[^1].Exists()), Is.EqualTo((false, true)));
        // The first object of Other0 is gone by now, so this opening has to make a new one from
        // the template.
        Assert.That(OpenAndClose("Other0").Exists());

        PopupUIBase OpenAndClose(string name)
        {
            var panel = Open(name)!;
            manager.CloseUIPanel(panel);
            Run(1);
            return panel;
        }
    }

    /// <summary>
    /// Cycle keeps the closed object and uses it again. Eternal keeps it alive too, but the next
    /// opening makes another one. Destory removes it, so the next opening also gives a new object.
    /// </summary>
    [TestCase(UICycleType.Cycle, true, true)]
    [TestCase(UICycleType.Eternal, true, false)]
    [TestCase(UICycleType.Destory, false, false)]
    public void TheCycleTypeDecidesWhatHappensToAClosedPanel(UICycleType cycle, bool lives, bool isUsedAgain)
    {
        TestPanel.Make("D", panel => panel.Cycle = cycle);
        var first = Open("D")!;
        manager.CloseUIPanel(first);
        Run(1);
        Assert.That(first.Exists(), Is.EqualTo(lives));
        Assert.That(Open("D") == first, Is.EqualTo(isUsedAgain));
    }

    [Test]
    public void ASlidingPanelLeavesATallWindowBeforeItVanishes()
    {
        Screen.Resize(600, 1200);
        TestPanel.Make("D", panel => panel.Speed = UITweenSpeed.Slow);
        var panel = Open("D")!;
        manager.CloseUIPanel(panel);
        // A slow transition takes half a second, so this is the last moment before the panel
        // vanishes. The container's upper edge, its centre plus half its height, must by then be
        // below the lower edge of the screen.
        Run(0.49f);
        var container = panel.Object.Find("Container")!;
        Assert.That(container.LocalPosition.Y + container.Get<Widget>()!.Size.Y / 2, Is.LessThan(-manager.PanelHeight / 2));
    }

    [TestCase(UITweenSpeed.Immediate, 0)]
    [TestCase(UITweenSpeed.Normal, 0.25f)]
    [TestCase(UITweenSpeed.Slow, 0.5f)]
    public void EachTransitionSpeedHasItsDurationAndEndsInPlace(UITweenSpeed speed, float seconds)
    {
        TestPanel.Make("D", panel => panel.Speed = speed);
        var panel = Open("D", settle: false)!;
        Run(0.02f);
        var container = panel.Object.Find("Container")!;
        if (seconds > 0)
        {
            // Together with the 0.02 seconds above, this stops 0.03 seconds before the end: at
            // 0.22 for Normal and 0.47 for Slow. The 0.1 seconds that follow carry it past the
            // end, and Immediate must be done without this step.
            Run(seconds - 0.05f);
            Assert.That(UIManager.IsBusy, "it is still on its way");
        }
        Run(0.1f);
        Assert.That((UIManager.IsBusy, container.LocalPosition, container.LocalScale), Is.EqualTo((false, Vector3.Zero, Vector3.One)));
        manager.CloseUIPanel(panel);
        Run(seconds + 0.1f);
        Assert.That(panel.Object.Active, Is.False);
    }

    [Test]
    public void AUniquePanelOpensOnceAndOthersMayOpenTwice()
    {
        TestPanel.Make("D", panel => panel.MultiOpen = UIMultiOpenType.MultiOpen);
        TestPanel.Make("E", panel => panel.Priority = UIPriority.Unique);
        Open("D");
        Open("D");
        // D allows several openings and gets two entries, while A, opened twice below, gets one.
        Assert.That(Stack(), Is.EqualTo("DD"));
        Open("A");
        Open("A");
        Assert.That(Stack(), Is.EqualTo("ADD"));
        Open("E", ShowUIType.AddLast);
        // A unique panel clears the stack even when it is added last, where it would otherwise lie
        // under the others.
        Assert.That((Stack(), Shown()), Is.EqualTo(("E", "E")));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void NothingIsLeftOverWhenEverythingCloses(bool bySceneChange)
    {
        Open("A");
        Open("B", ShowUIType.AddLast);
        if (bySceneChange)
        {
            // An empty scene is enough here: loading it must close the panels, while the manager
            // itself lives on.
            Resources.Put("Elsewhere", SceneObject.NewTemplate("Elsewhere"));
            World.Current.LoadScene("Elsewhere");
        }
        else
        {
            manager.CloseAllUI(false);
        }
        Run(1);
        Assert.That((UIManager.HasUI, UIManager.IsBusy, UIManager.Instance == manager), Is.EqualTo((false, false, true)));
    }

    [Test]
    public void APanelClosedTwiceStaysOpenWhenReopened()
    {
        var panel = Open("A")!;
        manager.CloseUIPanel(panel);
        Run(0.15f);
        // The panel is still on its way out at this second call. If it started another closing,
        // that could end after the panel has been opened again and take it away.
        manager.CloseUIPanel(panel);
        Run(0.1f);
        Assert.That(Open("A"), Is.SameAs(panel));
        Assert.That((Stack(), Shown()), Is.EqualTo(("A", "A")));
    }

    [Test]
    public void AReusedPanelIsSeenByTheCameraOfItsLayer()
    {
        foreach (var layer in (UILayer[])[UILayer.Popup, UILayer.UITutor, UILayer.Tip])
        {
            var panel = manager.OpenUIPanel("A", layer)!;
            // The layer is checked on a child, since moving only the panel's own object would
            // leave its content to the camera of the old layer.
            Assert.That(panel.Object.Find("Container")!.Layer, Is.EqualTo(UIManager.GetUIParent(layer)!.Layer), $"{layer}");
            Run(1);
            manager.CloseUIPanel(panel);
            Run(1);
        }
    }

    [Test]
    public void TouchesAreBlockedDuringPanelTransitions()
    {
        var hand = new ScriptedHand();
        var panel = Open("A", settle: false)!;
        int clicks = 0;
        panel.Object.Find("Container").OnClick(() => clicks++);
        Run(0.1f);
        // This tap falls into the opening and is lost. The one after the panel has settled counts,
        // and the one right after CloseUIPanel is lost again, because the lock starts at the call
        // and not at the next frame.
        hand.Tap(panel.Object.Find("Container")!);
        Assert.That((clicks, UIManager.IsBusy), Is.EqualTo((0, true)));
        Run(0.5f);
        hand.Tap(panel.Object.Find("Container")!);
        manager.CloseUIPanel(panel);
        hand.Tap(panel.Object.Find("Container")!);
        Assert.That((clicks, UIManager.IsBusy), Is.EqualTo((1, true)));
    }

    [Test]
    public void APanelThatWasNotHiddenTakesTouchesWhileItIsFilledAgain()
    {
        Open("A");
        // B didn't hide A, so A stays visible and needs no transition when B goes. Its show hooks
        // still run again, and for half a second no frame may block touches meanwhile.
        manager.CloseUIPanel(Open("B", hidesOthers: false));
        Run(0.25f);
        TestPanel.TakeCalls();
        for (int frame = 0; frame < 30; frame++)
        {
            Assert.That(UIManager.IsBusy, Is.False);
            Run(1 / 60f);
        }
        Assert.That(TestPanel.TakeCalls(), Is.EqualTo(new[] { "OnShowBeginBeforeActive", "OnShowBegin", "OnShowEnd" }));

        manager.CloseUIPanel(Open("B", hidesOthers: false));
        Run(0.25f);
        // C opens before A has been filled again, so A is hidden instead and its OnShowBegin is
        // left out. It returns once C has closed.
        Open("C");
        Assert.That((Stack(), Shown(), UIManager.IsBusy), Is.EqualTo(("CA", "C", false)), "one opened meanwhile hides it");
        Assert.That(TestPanel.TakeCalls().Count(static call => call == "OnShowBegin"), Is.EqualTo(2), "B and C, each once");
        manager.CloseUIPanel("C");
        Run(1);
        Assert.That(Shown(), Is.EqualTo("A"));
    }

    [Test]
    public void AnUnreleasedInputLockDoesntLockThePlayerOut()
    {
        UIManager.SetUIEventCount(1);
        UIManager.AutoResetUIEventCount(4);
        Assert.That(UIManager.IsBusy);
        // The times given add up to 5.1, and somewhere after 4 the forgotten lock is dropped. The
        // late release that follows finds nothing to release and must leave touches open for all
        // layers.
        UIManager.AutoResetUIEventCount(1.1f);
        UIManager.SetUIEventCount(-1);
        Assert.That((UIManager.IsBusy, Touches.ReceiverMask), Is.EqualTo((false, Layers.All)));
    }

    [TestCase(UITweenSpeed.Immediate)]
    [TestCase(UITweenSpeed.Normal)]
    public void APanelThatClosesItselfWhileItOpensIsGone(UITweenSpeed speed)
    {
        TestPanel.Make("D", panel => panel.Speed = speed);
        var panel = (TestPanel)Open("D", settle: false)!;
        // This is set after Open has returned but before a frame has run, so the panel closes in
        // the middle of its opening. It must leave no lock, must not report OnShowEnd and must be
        // fit to open again.
        panel.IsEmpty = true;
        Run(1);
        Assert.That((panel.Object.Active, panel.isShowUI, UIManager.HasUI, UIManager.IsBusy), Is.EqualTo((false, false, false, false)));
        Assert.That(TestPanel.TakeCalls(), Does.Not.Contain("OnShowEnd"));
        panel.IsEmpty = false;
        Assert.That(Open("D"), Is.SameAs(panel).And.Property("isShowUI").True);
    }

    [TestCase("OnRefresh")]
    [TestCase("OnShowBegin")]
    [TestCase("OnHideBegin")]
    public void APanelThatFailsStillOpensAndCloses(string hook)
    {
        TestPanel.Make("D", panel => panel.Fails = hook);
        // The message is announced beforehand because the failure is expected in the log. A
        // failing hook must not stop the steps after it, or the panel would stay half open with
        // touches locked.
        Session.Log.Expect("This panel fails");
        var panel = Open("D")!;
        Assert.That(panel.isShowUI);
        manager.CloseUIPanel(panel);
        Run(1);
        Assert.That((panel.Object.Active, UIManager.HasUI, UIManager.IsBusy), Is.EqualTo((false, false, false)));
    }

    [Test]
    public void WhatWaitsIsNotShownOverALoadScreen()
    {
        var panel = Open("A");
        bool isTold = false;
        UIManager.TryShowTipActionWithoutUI(true, () => isTold = true);
        // With A closed, only the scene change still holds the message back. Three seconds pass
        // without it, and it comes within a tenth of a second after the change is over.
        Game.IsChangingScenes = true;
        manager.CloseUIPanel(panel);
        Run(3);
        Assert.That(isTold, Is.False);
        Game.IsChangingScenes = false;
        Run(0.1f);
        Assert.That(isTold);
    }

    [Test]
    public void TipsWaitForAQuietMoment()
    {
        var told = new List<string>();
        UIManager.TryShowTipActionWithoutUI(false, () => told.Add("now"));
        var panel = Open("A");
        // The same delegate is kept in a variable and added twice, yet it is told once. Two
        // lambdas written out separately would not be equal.
        Action tip = () => told.Add("tip");
        UIManager.TryShowTipActionWithoutUI(false, tip);
        UIManager.TryShowTipActionWithoutUI(false, tip);
        UIManager.TryShowTipActionWithoutUI(false, () => Open("B", settle: false));
        UIManager.TryShowTipActionWithoutUI(false, () => told.Add("last"));
        UIManager.AddNextCloseExtraCallBack(() =>
        {
            // A callback added while the callbacks of a closing run belongs to the next closing.
            // "closed again" is therefore heard only when B closes.
            told.Add("closed");
            UIManager.AddNextCloseExtraCallBack(() => told.Add("closed again"));
        });

        manager.CloseUIPanel(panel);
        Run(1);
        Assert.That(told, Is.EqualTo(new[] { "now", "closed" }));
        Run(1);
        // The tips come one after the other once the panel is gone. The third opens B, so "last"
        // has to wait until B has closed.
        Assert.That((told[^1], Stack()), Is.EqualTo(("tip", "B")), "a tip with a panel holds up the others");
        manager.CloseUIPanel("B");
        Run(2);
        Assert.That(told, Is.EqualTo(new[] { "now", "closed", "tip", "closed again", "last" }));
    }

    private PopupUIBase? Open(string name, ShowUIType type = ShowUIType.AddFirst, bool hidesOthers = true, bool settle = true)
    {
        var panel = manager.OpenUIPanel(new ModalDialogDefinition(name), UILayer.Popup, type, hidesOthers);
        if (settle)
            Run(1.2f);
        return panel;
    }

    private static string Stack()
    {
        // The first entry is the topmost panel, so the text reads from top to bottom.
        var order = new List<PopupUIBase>(Session.Of<UIManager.State>().Stack);
        return string.Concat(order.Select(panel => panel._templateName));
    }

    /// <summary>
    /// Sorting in descending order makes the text independent of the order in which the panels are
    /// found. Two visible panels read "CB", whichever lies on top.
    /// </summary>
    private static string Shown() =>
        string.Concat(
            World.Current.FindAll<PopupUIBase>().Where(panel => panel.isShowUI).Select(panel => panel._templateName).OrderDescending()
        );

    private static void Run(float seconds)
    {
        // The small margin keeps rounding from adding a frame, so a time of 1 / 60 plays exactly
        // one.
        for (float time = 0; time < seconds - 0.001f; time += 1 / 60f)
            World.Current.RunFrame(1 / 60f);
    }
}
