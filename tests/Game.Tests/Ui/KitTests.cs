/*
 * Fills and presses the pieces of the screen kit inside BarePanel, which adds no code to its base
 * class, so what works here comes from the pieces and that base. Before each test, OpenPanel loads
 * the item definitions, builds the panel from a pattern and lets it settle. Piece finds a
 * component by its path in the current panel, and Tap presses it and runs frames.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>The components of the screen kit, in a panel that wires nothing itself.</summary>
public class KitTests : GameTest
{
    private readonly ScriptedHand hand = new();

    [SetUp]
    public void OpenPanel()
    {
        var state = DataLoadStateID.MoreDataToLoad;
        float fraction = 0;
        // Loading goes in steps that keep their place in the two ref variables, so it is called
        // until the state says that all is loaded.
        Loop.While(() => state != DataLoadStateID.AllDataLoaded, () => MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction));
        UIManager.Create();
        Templates.FromPattern("SceneFrame_KitPieces", "Test_Pieces", fill: made => made.Add<BarePanel>());
        UIManager.Instance!.OpenUIPanel("Test_Pieces", UILayer.Popup);
        Run();
    }

    [TestCase(false)]
    [TestCase(true)]
    public void TheCloseButtonClosesUnlessThePanelHandlesIt(bool handled)
    {
        if (handled)
            Piece<Button>("CloseBtn").OnClick(() => { });
        Tap("CloseBtn");
        Assert.That(UIManager.HasUI, Is.EqualTo(handled));
    }

    [TestCase("Main")]
    [TestCase("CloseBtn")]
    public void ACellOpensTheInfoOfItsItem(string closedWith)
    {
        Piece<KitCell>("Cells/Cell1").Show("Dreamflower_4", 2);
        Tap("Cells/Cell1");
        // Piece looks into the current panel, so this reads the title of the info panel that now
        // lies on top.
        Assert.That(Piece<Label>("Title/Text").Text, Is.EqualTo(MatchObjectDefinition.GetDefinition("Dreamflower_4")!.Name));
        Tap(closedWith);
        Assert.That(UIManager.GetCurrentActiveUI(), Is.TypeOf<BarePanel>());
    }

    [Test]
    public void ADisabledButtonIgnoresClicks()
    {
        int clicks = 0;
        var button = Piece<KitButton>("Collect");
        button.SetClick(() => clicks += 10);
        button.SetClick(() => clicks++);
        button.SetInteractable(false);
        Tap("Collect");
        button.SetInteractable(true);
        Tap("Collect");
        // One click in all: the tap on the disabled button adds nothing, and the second SetClick
        // replaces the first, which would have added 10.
        Assert.That((clicks, Piece<SpriteWidget>("Collect").SpriteName), Is.EqualTo((1, "kit_button_leaf")));
    }

    [Test]
    public void ACountdownEndsOnceAndNeverShowsANegativeTime()
    {
        int ends = 0;
        // The time is over before the countdown starts. It must report its end once, not in each
        // frame that follows.
        Piece<KitCountdown>("Countdown").Run(new TimeStamp(-5), () => ends++);
        Run();
        Assert.That((ends, Piece<Label>("Countdown/Label").Text), Is.EqualTo((1, UIUtil.GetFormatTime(0))));
    }

    [Test]
    public void AnAnimatedBarStopsAtItsValue()
    {
        Piece<KitBar>("Bar").Show(0, 20);
        Piece<KitBar>("Bar").Show(5, 20, animate: true);
        // No frame has run yet, so the bar still stands at its old value; it then stops at 5 / 20
        // = 0.25.
        Assert.That(Piece<ProgressBar>("Bar").Value, Is.Zero);
        Run();
        Assert.That((Piece<ProgressBar>("Bar").Value, Piece<Label>("Bar/Text").Text), Is.EqualTo((0.25f, "5/20")));
    }

    [Test]
    public void ALabelOverridesItsStyle()
    {
        var label = Piece<Label>("Collect/Label");
        Assert.That(
            (label.FontSize, label.Effect, label.EffectColor),
            Is.EqualTo((42f, TextEffect.Outline, Color.FromBytes(0x1d, 0x6b, 0x43)))
        );
    }

    private void Tap(string path)
    {
        hand.Tap(Piece<Widget>(path).Object);
        Run();
    }

    private static T Piece<T>(string path)
        where T : Component => UIManager.GetCurrentActiveUI()!.Object.Find("Container/Window/" + path)!.Get<T>()!;

    private static void Run(float seconds = 1.2f)
    {
        for (float time = 0; time < seconds; time += 1 / 60f)
            World.Current.RunFrame(1 / 60f);
    }

    private sealed class BarePanel : PopupUIBase;
}
