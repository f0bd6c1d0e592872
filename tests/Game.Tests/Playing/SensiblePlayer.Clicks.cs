/*
 * Turns the player's decisions into real clicks and deals with lessons and panels that come in
 * between. Settle calls Attend until nothing has asked for attention for a while; Attend follows a
 * lesson or passes a new panel to Use, which tries the panel handlers in turn and then closes the
 * panel. The handlers click through Press, which settles again, so a panel opened by a click is
 * dealt with inside the one below it. The stack inUse keeps this nesting in order: its last entry
 * is where Press looks for buttons.
 */
using System.Text.RegularExpressions;
using Zuvivi.Tests.Tutorial;

namespace Zuvivi.Tests.Playing;

// Real clicks on buttons, and the lessons and panels that ask for attention.
internal sealed partial class SensiblePlayer
{
    /// <summary>
    /// Measured in the simulated time of Seconds, not on a real clock.
    /// </summary>
    private const float StuckSeconds = 120;
    /// <summary>
    /// Within one Settle the first 19 new panels restart the stuck clock; from the 20th on it runs
    /// through, so panels that keep reopening end in an exception rather than an endless loop.
    /// </summary>
    private const int MostPanelsInARow = 20;

    // The panels that the player is working in, the innermost last.
    private readonly List<PopupUIBase> inUse = [];
    /// <summary>
    /// Names of the outermost panels dealt with. Settle reads its growth as progress.
    /// </summary>
    private readonly List<string> attended = [];

    private static PopupUIBase? Top => UIManager.GetCurrentActiveUI();

    private static UIPanel_MainPanel Hud => CommonUISystem.Instance!.mainPanel!;

    /// <summary>
    /// The hand gets Step as its way to pass time, so frames that run during a tap also move
    /// Seconds and the ledger on.
    /// </summary>
    private ScriptedHand Hand => field ??= new(() => Step(1 / 30f));

    private LessonFollower Follower => field ??= new(Hand);

    /// <summary>
    /// World, clock and ledger must advance together here, since the stuck check measures time by
    /// Seconds.
    /// </summary>
    private void Step(float seconds)
    {
        World.Current.RunFrame(seconds);
        Seconds += seconds;
        Life.Ledger.Watch();
    }

    private void Trace(string text)
    {
        if (Life.IsVerbose)
            Life.Write($"{Seconds, 5:0} s  {text}");
    }

    /// <summary>Deals with one lesson step or one panel that is in the way; false when there is none.</summary>
    private bool Attend()
    {
        // Lessons come before panels. A pointing finger counts as one only while no panel is open.
        if (UI_TutorManager.Instance.IsTutoring() || UIPanel_TomeTipDialog.IsShowing || GuidePlayManager.Finger is not null && Top is null)
        {
            if (UI_TutorManager.Instance.IsTutoring())
                Life.Meet("lesson " + UI_TutorManager.Instance.CurrentTutorName);
            // With nothing for the follower to do, a purchase question on top would hold up the
            // lesson, so it is confirmed.
            if (!Follower.Act() && Top is Component_ModalConfirmPurchase)
                Press("Main");
            Wait(0.3f);
        }
        else if (UIManager.IsBusy || UIManager.HasUI && Top is not { isShowUI: true })
        {
            // A panel that is still opening or closing counts as attended to, so Settle doesn't
            // take the pause for quiet.
            Wait(0.1f);
        }
        else if (Top is { } panel && !inUse.Contains(panel))
        {
            // Panels already in inUse are skipped. Otherwise the Settle after a click would start
            // the same panel again, and never come to rest.
            Use(panel);
        }
        else
        {
            return false;
        }
        return true;
    }

    /// <summary>Attends to everything until the camp, or the panel in use, has been free for a while.</summary>
    private void Settle(float quietSeconds = 0.3f)
    {
        int first = attended.Count;
        // With the default of 0.3 it takes about three free waits of 0.1 s in a row; anything
        // attended to starts the count again.
        for (float quiet = 0, since = Seconds; quiet < quietSeconds; )
        {
            int seen = attended.Count;
            // While scenes change nothing is attended to, and the wait doesn't count as quiet
            // either.
            if (Game.IsChangingScenes || !Attend())
            {
                Wait(0.1f);
                quiet = Game.IsChangingScenes ? 0 : quiet + 0.1f;
            }
            else
            {
                quiet = 0;
            }
            // Only a new outermost panel restarts the clock; lesson steps and nested panels don't.
            if (attended.Count > seen && attended.Count - first < MostPanelsInARow)
                since = Seconds;
            if (Seconds - since > StuckSeconds)
                throw new InvalidOperationException(
                    $"Stuck in panel \"{Top?.Name}\", lesson \"{UI_TutorManager.Instance.CurrentTutorName}\" at step {UI_TutorManager.Instance.GetCurrentRunningDataIndex()}."
                );
        }
    }

    /// <summary>Does in a panel what it is there for, and closes it with Escape.</summary>
    private void Use(PopupUIBase panel)
    {
        string name = panel
            .GetType()
            .Name.Replace("UIPanel_", "", StringComparison.Ordinal)
            .Replace("Component_", "", StringComparison.Ordinal);
        Trace(
            $"panel {name} {(panel is Component_ModalDialog1ButtonPlain or UIPanel_CommonPopupSmall ? string.Join('|', panel.Object.GetAllBelow<Label>().Select(static label => label.Text.ReplaceLineEndings(" "))) : "")}"
        );
        Life.Meet("panel " + name);
        // Checked before the panel is added, so that only a panel opened straight over the camp is
        // noted.
        if (inUse.Count == 0)
            attended.Add(name);
        // Must come before the handlers run: Press searches the last entry, and Attend passes over
        // what is listed.
        inUse.Add(panel);
        Wait(0.4f);
        // The panel may have closed or been covered during the wait. The first handler that
        // returns true ends the chain.
        if (Top == panel)
            _ =
                Answer(panel)
                || UseDailyPanel(panel)
                || UseShop(panel)
                || UseOffer(panel)
                || UseActivity(panel)
                || UseSocialPanel(panel)
                || UseLevelPanel(panel);
        // Escape goes to whatever is on top, so it is typed only while this panel is still there,
        // shown and at rest.
        if (Top == panel && panel.isShowUI && !UIManager.IsBusy && !Game.IsChangingScenes && !UI_TutorManager.Instance.IsTutoring())
        {
            Hand.Type(Key.Escape);
            Wait(0.3f);
            // Some questions want an answer.
            if (Top == panel && panel is Component_ModalDialog2ButtonPlain && Press("Decline"))
                Wait(0.3f);
        }
        inUse.Remove(panel);
    }

    /// <summary>The small dialogs that follow a click.</summary>
    private bool Answer(PopupUIBase panel)
    {
        switch (panel)
        {
            case UIPanel_Intermission:
                // A show has no button to press here; it is counted once it has gone, and
                // WatchesShow reads that count.
                WaitUntil(() => Top != panel, "the end of a show");
                Life.Count("shows");
                break;
            case UIPanel_RewardsPanel:
                Wait(1);
                Press("Main");
                break;
            case UIPanel_CommonPopupDoubleBtn:
                Press("Left");
                break;
            case UIPanel_Dialogue_AdConfirm:
                Press("Main");
                break;
            // A question with two buttons also needs its price accepted. If it isn't, the case
            // fails, the other handlers get their turn, and Use ends with Escape or Decline.
            case Component_ModalDialog2ButtonPlain when isAgreeing && AcceptsPrice(panel):
            case Component_ModalConfirmPurchase or UIPanel_CommonPopupSmall when isAgreeing:
                Press("Main");
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>The working buttons below an object whose paths end as a regular expression says.</summary>
    private static List<SceneObject> Buttons(SceneObject? below, string ending) =>
        !below.Exists()
            ? []
            :
            [
                .. below
                    .GetAllBelow<Button>()
                    .Where(button => button is { IsEnabled: true, IsActive: true } && Regex.IsMatch(PathOf(button.Object), $"/({ending})$"))
                    .Select(static button => button.Object),
            ];

    /// <summary>
    /// Starts with a slash and leaves out the root: Main in Panel gives "/Panel/Main". The ending
    /// "Main" therefore matches that, but not "/Panel/OtherMain".
    /// </summary>
    private static string PathOf(SceneObject thing) =>
        thing.Parent is { } parent && thing.Get<UiRoot>() is null ? $"{PathOf(parent)}/{thing.Name}" : "";

    /// <summary>Clicks the first such button of the panel in use, and attends to what follows.</summary>
    private bool Press(string ending) => Buttons(inUse.Count > 0 ? inUse[^1].Object : Top?.Object, ending).Exists(Press);

    /// <summary>Clicks such buttons for as long as there are any, each at most once.</summary>
    private int PressEach(string ending)
    {
        // Add returns false for a button already in the set, so Find yields the first new one. The
        // list is read afresh each time because a click may change it. Buttons that couldn't be
        // reached are in the set too, and aren't tried again.
        var (panel, pressed) = (inUse[^1], new HashSet<SceneObject>());
        int count = 0;
        while (Top == panel && Buttons(panel.Object, ending).Find(pressed.Add) is { } button)
            count += Press(button) ? 1 : 0;
        return count;
    }

    /// <summary>Clicks the same kind of button again and again, as in a list that moves up.</summary>
    private void PressRepeatedly(string ending, int atMost)
    {
        // Unlike PressEach this may hit the same object again, so it needs atMost as a limit.
        var panel = inUse[^1];
        for (int i = 0; i < atMost && Top == panel && Press(ending); i++)
            Wait(0.5f);
    }

    private bool Press(SceneObject? control)
    {
        // A panel may have opened over the HUD since the player looked.
        if (inUse.Count == 0 && UIManager.HasUI && control?.GetAbove<UIPanel_MainPanel>() is not null)
            Settle();
        // False means that nothing was tapped. After a tap, Settle handles the panels and lessons
        // it set off before the caller goes on.
        if (!Click(control))
            return false;
        Settle(0.4f);
        return true;
    }

    /// <summary>
    /// Taps without settling, for callers that want to handle the next panel themselves, as ClickIn
    /// does.
    /// </summary>
    private bool Click(SceneObject? control)
    {
        if (!control.Exists() || !control.ActiveInHierarchy || !BringIntoReach(control))
            return false;
        Trace("click " + string.Join('/', PathOf(control).Split('/').TakeLast(3)));
        Hand.Tap(control);
        return true;
    }

    /// <summary>
    /// Checks up to six times whether a touch at the control's pixel would hit it or something
    /// inside it, and moves the list or the camera after each failure.
    /// </summary>
    private bool BringIntoReach(SceneObject control)
    {
        for (int tries = 0; tries < 6 && control.Exists() && control.ActiveInHierarchy; tries++)
        {
            if (
                Touches.HitAt(ScriptedHand.PixelOf(control)) is { } hit
                && IsOnScreen(control)
                && (hit == control || PathOf(hit).StartsWith(PathOf(control) + "/", StringComparison.Ordinal))
            )
                return true;
            // A control in a list is scrolled to; one outside the common UI root stands in the
            // world, so the camera goes there instead.
            if (control.GetAbove<ScrollView>() is { } list)
                UIUtil.UIScrollViewCenterOnTarget(list, control, 30);
            else if (control.GetAbove<UiRoot>() != UIManager.Instance!.CommonUIRoot)
                LookAt(control.Position);
            Wait(0.4f);
        }
        // A control that vanished meanwhile is no miss; only one still active but out of reach is
        // recorded.
        if (control.Exists() && control.ActiveInHierarchy)
            Life.Miss(
                $"{string.Join('/', PathOf(control).Split('/').TakeLast(3))} by {Touches.HitAt(ScriptedHand.PixelOf(control))?.Name ?? "nothing"} at {ScriptedHand.PixelOf(control):0}"
            );
        return false;

        static bool IsOnScreen(SceneObject thing) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(ScriptedHand.PixelOf(thing));
    }

    private void LookAt(Vector3 place)
    {
        // Keeps the camera's own Z and moves it only sideways and up or down.
        var camera = CameraManager.Camera!.Object;
        camera.Position = place with { Z = camera.Position.Z };
        Wait(0.2f);
    }
}
