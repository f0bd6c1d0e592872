/*
 * Tests the sweep itself: a small panel gets one deliberate fault, and SceneSweep must report that
 * kind of flaw and no other. The sweep calls Show once per round; the panel builds its sound
 * widgets in InitPanel and receives its fault in OnShowEnd, so the fault is planted anew at each
 * opening. The leak cases come in two sorts, because the sweep finds leftovers either by their
 * growing number or by the panel they belong to.
 */
using System.Collections;
using Zuvivi.Scenes;

namespace Zuvivi.Tests.Sweep;

/// <summary>The sweep passes a sound panel and finds each fault that is planted in it.</summary>
public sealed class PlantedFaultTests
{
    /// <summary>
    /// A null flaw means that the sweep must stay silent. "object" and "routine" add one more at
    /// each opening and are found once the number has grown by SceneSweep's Leak of 5 since the
    /// second round. "subscription" and "single routine" never add up on one panel, so they are
    /// only found through their owner.
    /// </summary>
    private static readonly Dictionary<string, (Flaw? Found, Action<Planted> Plant)> faults = new()
    {
        ["nothing"] = (null, Nothing),
        ["term without text"] = (Flaw.RawTerm, static panel => panel.Caption.Text = LocalizedText.Get("UI/Missing")),
        ["shrunk in Russian"] = (Flaw.SmallText, static panel =>
            panel.Caption.Text = Localization.CurrentCode == "ru" ? new string('W', 40) : "Fine"
        ),
        ["wider than its window"] = (Flaw.OutsideFrame, static panel =>
            (panel.Caption.Overflow, panel.Caption.Text) = (TextOverflow.Resize, new string('W', 32))
        ),
        ["off screen at 4:3"] = (Flaw.OutsideFrame, static panel => panel.Caption.LocalPosition = new Vector3(800, 0, 0)),
        ["button without tap"] = (Flaw.NoTap, static panel => panel.Object.Find("Collect").OnClick(null)),
        ["button below another"] = (Flaw.NoTap, static panel =>
            panel.Object.Find("Collect")!.Position = WidgetChecks.CloseButtonOf(panel.Object)!.Position
        ),
        ["close does nothing"] = (Flaw.CloseButton, static panel => WidgetChecks.CloseButtonOf(panel.Object).OnClick(static () => { })),
        ["Escape does nothing"] = (Flaw.Escape, static panel => panel.Object.Find("BgMask").OnClick(static () => { })),
        ["object"] = (Flaw.LeftObjects, static panel => _ = new SceneObject("Row", panel.Object)),
        ["subscription"] = (Flaw.LeftSubscriptions, static panel => panel.ListenOnce()),
        ["routine"] = (Flaw.LeftRoutines, static _ => UIManager.Instance!.StartRoutine(Forever())),
        ["single routine"] = (Flaw.LeftRoutines, static panel => panel.StartOnce()),
    };

    private static IEnumerable<string> Faults => faults.Keys;

    [TestCaseSource(nameof(Faults))]
    public void TheSweepFinds(string fault)
    {
        var (found, plant) = faults[fault];
        // The sweep runs inside the constructor, so the findings are complete here. With this
        // backdrop it calls BackPressed on the panel instead of typing the Escape key.
        var findings = new SceneSweep(new Scene("planted", "", Backdrop.Garden, () => Planted.Show(plant))).Findings;
        // One fault may be found in several languages and shapes, hence Distinct. A second kind of
        // flaw fails the test as well.
        Assert.That(
            findings.Select(finding => finding.Flaw).Distinct(),
            Is.EqualTo(found is { } flaw ? [flaw] : Array.Empty<Flaw>()),
            string.Join('\n', findings)
        );
    }

    private static void Nothing(Planted panel) { }

    /// <summary>
    /// Its iterator class is nested in the test class, not in the panel, so the sweep can't trace
    /// it to a panel and must count.
    /// </summary>
    private static IEnumerator Forever()
    {
        yield return Wait.Until(static () => false);
    }

    private sealed class Planted : PopupUIBase
    {
        private const string Template = "Planted";

        private Action<Planted>? plant;
        private Routine? stray;

        public Label Caption => Object.Find("Caption")!.Get<Label>()!;

        public static void Show(Action<Planted> plant)
        {
            // Show runs several times in one game, but the template is made only if it is missing.
            if (!Resources.Has<SceneObject>(Template))
                Templates.FromPattern("Kit_Popup", Template, fill: static made => made.Add<Planted>());
            ((Planted)UIManager.Instance!.OpenUIPanel(Template)!).plant = plant;
        }

        public override void InitPanel()
        {
            base.InitPanel();
            var window = DemoUi.Place("Kit_Window_Plain", _mainContainer!, 0, 0);
            window.Get<Widget>()!.Size = new Vector2(700, 500);
            var button = DemoUi.Place("Kit_Button", window, 0, -150);
            button.Name = "Collect";
            var caption = new SceneObject("Caption", window).Add<Label>();
            (caption.Text, caption.Size) = ("Fine", new Vector2(300, 50));
            Object.SetLayerOfTree(Object.Layer);
            // This comes after Collect is placed, so that it closes the panel too; a button
            // without a handler would be a flaw in the sound panel.
            foreach (var any in Object.GetAllBelow<Button>(includeInactive: true))
                any.OnClick(ClickCloseBtnEvent);
        }

        /// <summary>
        /// Show sets the field only after OpenUIPanel has returned, so showing must end later than
        /// that.
        /// </summary>
        public override void OnShowEnd() => plant!(this);

        public void StartOnce() => stray ??= UIManager.Instance!.StartRoutine(Poll());

        /// <summary>
        /// Wrapping Forever gives the routine an iterator class nested in Planted, by which the
        /// sweep recognises the panel's own routines.
        /// </summary>
        private static IEnumerator Poll()
        {
            yield return Forever();
        }

        public void ListenOnce()
        {
            // Removing first keeps it at one listener per panel, however often the panel is
            // opened.
            Screen.SizeChanged -= OnRefresh;
            Screen.SizeChanged += OnRefresh;
        }
    }
}
