/*
 * Opens the game's ready-made dialogs, presses their parts with a scripted hand and checks what
 * the player reads, which callbacks ran and in what order. Open hands a definition to UIManager
 * and runs frames until the window has settled; Tap presses a part and runs frames again, so
 * callbacks have run before a test looks at the result. The callbacks made by Says write to the
 * shared list heard, which MakeStack empties because NUnit by default uses one fixture object for
 * all tests of a class. Part and Text look into the current panel, so they need one to be open.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>The dialogs that come with the game, with real clicks.</summary>
public class DialogTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly ScriptedHand hand = new();

    [SetUp]
    public void MakeStack()
    {
        heard.Clear();
        UIManager.Create();
    }

    /// <summary>
    /// The expected text is the order in which the callbacks ran: the main button runs its own
    /// action before the closing one, while the close button and the mask run the closing one
    /// alone.
    /// </summary>
    [TestCase("Main", "confirm close")]
    [TestCase("CloseBtn", "close")]
    [TestCase("BgMask", "close")]
    public void TheDialogWithOneButton(string tapped, string expected)
    {
        Open(ModalGeneric1ButtonDefinition.Presets.Simple1Button("Header", "Body", "Fine", true, Says("close"), Says("confirm")));
        Assert.That((Text("Title/Text"), Text("Body"), Text("Main/Label")), Is.EqualTo(("Header", "Body", "Fine")));
        Tap(tapped);
        Assert.That((string.Join(' ', heard), UIManager.HasUI), Is.EqualTo((expected, false)));
    }

    [TestCase("Main", "green close")]
    [TestCase("Decline", "red close")]
    public void TheDialogWithTwoButtons(string tapped, string expected)
    {
        Open(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                "Header",
                "Body",
                "Yes",
                "No",
                Says("green"),
                Says("red"),
                Says("close"),
                true,
                true
            )
        );
        Assert.That((Text("Main/Label"), Text("Decline/Label")), Is.EqualTo(("Yes", "No")));
        Tap(tapped);
        Assert.That(string.Join(' ', heard), Is.EqualTo(expected));
    }

    [Test]
    public void APopupThatCantBeClosedStaysAndRunsEachTime()
    {
        UIUtil.ShowUpdateTipDialog(Says("update"), isDelCancel: true, Says("cancel"));
        Run();
        // With isDelCancel set, the tap on the mask is ignored and "cancel" is not heard. The two
        // taps on Main each run the action without closing the dialog, which gives "update
        // update".
        Tap("Main");
        Tap("BgMask");
        Tap("Main");
        Assert.That((string.Join(' ', heard), UIManager.HasUI), Is.EqualTo(("update update", true)));
        Assert.That(Part("CloseBtn").Active, Is.False);
    }

    [TestCase(false, "cancel", false)]
    [TestCase(true, "", true)]
    public void EscapeDeclinesButLeavesMandatoryDialogsOpen(bool mustBeAnswered, string expected, bool isOpen)
    {
        UIUtil.ShowUpdateTipDialog(Says("update"), mustBeAnswered, Says("cancel"));
        // This press comes before a frame has run, while the dialog is still opening, and must be
        // dropped. Only the second press, after the dialog has settled, may decline it.
        AndroidBackPathItem.AndroidBackButtonPressed();
        Assert.That(heard, Is.Empty, "it is still on its way");
        Run();
        AndroidBackPathItem.AndroidBackButtonPressed();
        Run();
        Assert.That((string.Join(' ', heard), UIManager.HasUI), Is.EqualTo((expected, isOpen)));
    }

    [TestCase(UIBtnType.Gold_Big, "Leaf Button Green")]
    [TestCase(UIBtnType.Red_Small, "Leaf Button Red")]
    public void TheSmallPopupHasThreeStyles(UIBtnType look, string sprite)
    {
        Open(new UIPanelData_CommonPopupSmall("Title", "Body", look, "Go"));
        // The look is told apart by the sprite on the button, and its name is no guide to the
        // colour: Gold_Big comes out green.
        Assert.That(Part("Main").Get<Button>()!.NormalSprite, Is.EqualTo(sprite));
    }

    [Test]
    public void TheOtherSmallPopupHasTwoButtonsOfAnyLook()
    {
        Open(
            new UIPanelData_CommonPopupDoubleBtn(
                "Title",
                "Body",
                UIBtnType.Red,
                "Left",
                UIBtnType.Blue_WithGem,
                "Right",
                Says("left"),
                Says("right"),
                Says("close")
            )
        );
        Assert.That((Part("Right/Gem").Active, Part("Left").Get<Button>()!.NormalSprite), Is.EqualTo((true, "Leaf Button Red")));
        Tap("Right");
        // Only the tapped button's callback is expected here. The closing one stays silent, unlike
        // in the dialogs with one or two buttons above.
        Assert.That(string.Join(' ', heard), Is.EqualTo("right"));
    }

    [Test]
    public void WherePurchasesAreOffNoDialogSaysThatGemsAreMissing()
    {
        Game.NoPurchaseModeOn = true;
        Currencies.ShowNotEnoughPremiumCurrency();
        Run();
        // Text needs an open panel, so this also demands that some other dialog appears instead of
        // none.
        Assert.That(Text("Title/Text"), Is.Not.EqualTo(LocalizedText.Dialog_NotEnoughGems_Title));
    }

    [Test]
    public void EachQuestionOfTheServicesGetsOneAnswer()
    {
        var answers = new List<bool>();
        var question = new Zuvivi.Publisher.OrderQuestion("", 5, 12, default);
        var screen = new ServiceScreen();
        screen.AskToBuy(question, answers.Add);
        Run();
        // The answers in order: Main gives true, Decline false, and a window closed from outside
        // false. An intermission left alone for seven seconds gives true, and one left early gives
        // false. Comparing the whole list also catches a question that is answered twice.
        Tap("Main");
        screen.AskToBuy(question, answers.Add);
        Run();
        Tap("Decline");
        screen.AskToBuy(question, answers.Add);
        Run();
        // Nobody presses a button here, yet the caller must still get its answer, or it would go
        // on waiting.
        UIManager.Instance!.CloseAllUI(false, isUseTween: false);
        screen.ShowIntermission("", answers.Add);
        Run(7);
        screen.ShowIntermission("", answers.Add);
        Run();
        Tap("Leave");
        Assert.That(answers, Is.EqualTo(new[] { true, false, false, true, false }));
    }

    [Test]
    public void TheQuestionForTheDateWaitsForAnAnswer()
    {
        var answers = new List<bool>();
        LifeCycleMgr.isLoadDataOver = true;
        new ServiceScreen().AskDate(static () => new DateTime(2027, 3, 1), answers.Add);
        Run(7);
        // Neither the mask nor the back button may count as an answer, so the count is still zero
        // afterwards and the close button is hidden.
        Tap("BgMask");
        AndroidBackPathItem.AndroidBackButtonPressed();
        Run();
        Assert.That((answers.Count, Part("CloseBtn").Active), Is.EqualTo((0, false)));
        // The space before the day rules out texts such as "01 March" or "21 March".
        Assert.That(Text("Body"), Does.Contain(" 1 March 2027."));
        Tap("Main");
        Assert.That(answers, Is.EqualTo(new[] { true }));
    }

    [Test]
    public void OneQuestionForTheDateAnswersAllWithTheDateOfItsMoment()
    {
        var answers = new List<string>();
        LifeCycleMgr.isLoadDataOver = true;
        var screen = new ServiceScreen();
        // The lambdas capture this variable and not its value, so each assignment below moves the
        // clock that the question reads.
        var today = new DateTime(2027, 3, 1);
        screen.AskDate(() => today, isRight => answers.Add($"first {isRight}"));
        Run(7);
        today = new DateTime(2027, 4, 2);
        // Closing the window from outside is no answer to this question. It comes back by itself
        // and shows the date of that moment, 2 April.
        UIManager.Instance!.CloseAllUI(false, isUseTween: false);
        Run(7);
        Assert.That(Text("Body"), Does.Contain(" 2 April 2027."));
        // The clock is set between the click and the answer.
        hand.Tap(Part("Main"));
        // No frame has run since the press, so the yes meant for 2 April is handled when the date
        // is already 3 May. It must not count: no caller is answered, and the window asks again
        // with the new date.
        today = new DateTime(2027, 5, 3);
        screen.AskDate(() => today, isRight => answers.Add($"second {isRight}"));
        Run(7);
        Assert.That((answers.Count, Text("Body")), Is.EqualTo((0, LocalizedText.Get("Services/Date/Body").Replace("{0}", "3 May 2027"))));
        // One refusal answers both waiting callers, in the order in which they asked.
        Tap("Decline");
        Run(7);
        Assert.That((string.Join(", ", answers), UIManager.HasUI), Is.EqualTo(("first False, second False", false)));
    }

    [Test]
    public void AQuestionThatAnotherPanelCoveredCanStillBeAnswered()
    {
        var answers = new List<bool>();
        new ServiceScreen().AskToBuy(new Zuvivi.Publisher.OrderQuestion("", 5, 12, default), answers.Add);
        Run();
        Open(ModalDialogDefinition.Create("UIPanel_CoinInfo"));
        Assert.That(answers, Is.Empty);
        UIManager.Instance!.CloseUIPanel("UIPanel_CoinInfo");
        // The covered question returns only after the upper panel has gone, so this takes longer
        // than a plain opening.
        Run(2);
        Tap("Main");
        Assert.That(answers, Is.EqualTo(new[] { true }));
    }

    /// <summary>Every panel of the game opens and closes, and nothing is left over.</summary>
    [Test]
    public void EveryPanelOpensAndCloses()
    {
        // The ladders and the goals of an event can't be shown without an event.
        var panels = Resources
            .Names<SceneObject>()
            .Where(name =>
                Resources.Load<SceneObject>(name)?.Get<PopupUIBase>() is not (null or EventLadderPanel or UIPanel_ShowEventMissionReward)
            )
            .ToArray();
        // If the filter found no panel, the loop below would pass without checking anything.
        Assert.That(panels, Is.Not.Empty);
        // Without it, a notice takes the gem shop's place.
        Billing.Initialize();
        GiftChestOrbManager.Instance.GetConfig();
        // Failures are collected, so one broken panel doesn't hide those that come after it.
        Assert.Multiple(() =>
        {
            foreach (string name in panels)
            {
                UIManager.Instance!.OpenUIPanel(name, UILayer.Popup);
                Run();
                // Without its data, or for a player who may not see it, a panel may close itself. The scene sweep opens each with data.
                Assert.That(UIManager.GetCurrentActiveUI()?.isShowUI, Is.Not.False, $"{name} is stuck hidden");
                // A panel may have closed itself by now, so closing by name has to cope with one
                // that is no longer open.
                UIManager.Instance.CloseUIPanel(name);
                Run(2);
                Assert.That((UIManager.HasUI, UIManager.IsBusy), Is.EqualTo((false, false)), $"{name} is gone");
            }
        });
    }

    /// <summary>
    /// The word is written down when the returned action runs, not when it is made.
    /// </summary>
    private Action Says(string word) => () => heard.Add(word);

    private static void Open(ModalDialogDefinition definition)
    {
        UIManager.Show(definition);
        Run();
    }

    private void Tap(string part)
    {
        // The mask's middle lies under the window.
        if (part == "BgMask")
            hand.Tap(new Vector2(10, 10));
        else
            hand.Tap(Part(part));
        Run();
    }

    private static SceneObject Part(string name) => UIManager.GetCurrentActiveUI()!.Object.Find("Window")!.Find(name)!;

    private static string Text(string part) => Part(part).Get<Label>()!.Text;

    /// <summary>
    /// Plays frames of a sixtieth of a second until the time is reached; the default of 1.2 seconds
    /// is about 72 frames, enough for a window to open or close.
    /// </summary>
    private static void Run(float seconds = 1.2f)
    {
        for (float time = 0; time < seconds; time += 1 / 60f)
            World.Current.RunFrame(1 / 60f);
    }
}
