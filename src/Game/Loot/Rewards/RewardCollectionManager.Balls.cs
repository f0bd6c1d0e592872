/*
 * Spawns, places, fills, flies and removes the two HUD balls that stand for rewards. ShowCollected
 * fills the ball for fresh rewards and ShowLevelRewardInUI the one for level rewards; each spawns
 * its ball on first use and shows nothing while there is no main panel. SendAllReward schedules
 * Land before it calls FlyBalls, and Land then pulses the exit button, removes the balls and
 * resets the state. Both balls share one offset, so moving one moves the other.
 */
namespace Zuvivi.Loot;

// The two balls on the HUD.
public sealed partial class RewardCollectionManager
{
    private const string BallTemplate = "jellyFishBall/UI_JellyFishBall";
    private const float BallMargin = 120;
    private const float PulseTime = 0.3f;

    // In the order of OFFSETCONST.
    private static readonly Vector3[] offsets =
    [
        new(-800, 390, 0),
        new(-300, 420, 0),
        new(780, 390, 0),
        new(200, 390, 0),
        new(-710, 240, 0),
        new(-760, 390, 0),
        new(0, 280, 0),
        new(560, 390, 0),
        default,
    ];

    public UI_JellyFishBall? panel
    {
        get => field.OrNone();
        private set;
    }

    /// <summary>The ball with what was won in a level.</summary>
    public UI_JellyFishBall? panelForLevel
    {
        get => field.OrNone();
        private set;
    }

    /// <summary>Where both balls stand, from the middle of the screen.</summary>
    public Vector3 offset { get; private set; } = offsets[(int)OFFSETCONST.LeftTop];

    private static UIPanel_MainPanel? MainPanel => CommonUISystem.Instance?.mainPanel.OrNone();

    /// <summary>
    /// Null unless event rewards are shown inside an event area; FlyBalls then aims at the main
    /// panel, and PulseEventExit does nothing.
    /// </summary>
    private SceneObject? EventExit => isEventRewards && Game.InAnEventArea ? CommonUISystem.ExitEventButton.OrNone() : null;

    public void SetOffset(OFFSETCONST offsetConst = OFFSETCONST.Test)
    {
        // A value outside the enum keeps the old offset, but the balls are still placed again.
        // Test is defined and picks the last entry, the zero vector.
        if (Enum.IsDefined(offsetConst))
            offset = offsets[(int)offsetConst];
        ResetPanelPosition();
    }

    public void ResetPanelPosition()
    {
        // The balls are on their way while a landing is pending, so they aren't pulled back. A new
        // offset is still kept for the next placing.
        if (landing is not null)
            return;
        panel?.ResetPosition(InsideWindow(panel));
        panelForLevel?.ResetPosition(InsideWindow(panelForLevel));
    }

    public void ShowLevelRewardInUI(List<string> names, Vector3 objectPos)
    {
        HasLevelRewards = true;
        // Without a main panel the flag is already set and the waiting names stay, so
        // CheckIfShowLevelPanel tries again a second later.
        if ((panelForLevel ??= MakeBall()) is not { } ball)
            return;
        SetOffset(OFFSETCONST.LeftMid);
        (ball.DocksBesidePanels, ball.HidesBesidePanels) = (true, Game.InAHomeArea);
        ball.AddObjectIntoBall(names, objectPos, objIconNotMove);
        // Comes after the ball has read the names, because the argument can be this same list.
        // Once it is empty, the check each second stops adding them again.
        objNamesForLevel.Clear();
    }

    /// <summary>Each second: the level ball shows at home, and elsewhere only when a panel asks for it.</summary>
    public void CheckIfShowLevelPanel()
    {
        if (Game.InAHomeArea)
            isShowingRewards = false;
        // The level may have been built before its HUD.
        if (HasLevelRewards && objNamesForLevel.Count > 0)
            ShowLevelRewardInUI(objNamesForLevel, default);
        panelForLevel?.container.Object.SetActive(Game.InAHomeArea || isShowingRewards);
    }

    private static UI_JellyFishBall? MakeBall() =>
        MainPanel?.rewardContainerRoot.OrNone() is { } root
            ? UIPoolManager.Instance?.Spawn(BallTemplate, root)?.Get<UI_JellyFishBall>()
            : null;

    // The presets are for 16:9.
    private Vector3 InsideWindow(UI_JellyFishBall ball)
    {
        // With a width of 1280 the reach is 640 - 120 = 520, so an X of -800 becomes -520; with
        // 1920 it is 840 and -800 stays. Without a root the reach is infinite and nothing is
        // clamped.
        float reach = (ball.Object.GetAbove<UiRoot>()?.Width ?? float.PositiveInfinity) / 2 - BallMargin;
        return offset with { X = Math.Clamp(offset.X, -reach, reach) };
    }

    private void ShowCollected(Vector3 objectPos)
    {
        // A panel's own place for the ball ends with the panel.
        if (panel is null && !UIManager.HasUI && !isEventRewards)
            SetOffset(OFFSETCONST.LeftTop);
        if ((panel ??= MakeBall()) is { } ball)
        {
            ResetPanelPosition();
            ball.DocksBesidePanels = true;
            ball.AddObjectIntoBall(objNames, objectPos, objIconNotMove);
            // Reached only when there is a ball; otherwise the names wait for the next call.
            objNames.Clear();
        }
        // Each further call restarts the delay, so event rewards shown in quick succession leave
        // in one flight.
        if (isEventRewards)
            SendAfter(UI_JellyFishBall.FlightTime);
    }

    private void FlyBalls()
    {
        // Without a target nothing flies, yet Land still runs, as it was scheduled before this
        // call.
        if ((EventExit ?? MainPanel?.Object) is not { } target)
            return;
        panel?.SendAllReward(target.Position);
        panelForLevel?.SendAllReward(target.Position);
    }

    private void PulseEventExit()
    {
        if (EventExit is { } button)
        {
            new Timeline()
                .Append(Motion.ScaleTo(button, new Vector3(1.5f, 1.5f, 1), PulseTime).SetEase(EaseKind.Linear))
                .Append(Motion.ScaleTo(button, Vector3.One, PulseTime).SetEase(EaseKind.Linear));
        }
    }

    private void RemoveBalls()
    {
        panel?.Object.Destroy();
        panelForLevel?.Object.Destroy();
        // Cleared so that the next reward spawns a new ball. Callers do this before Reset, whose
        // SetOffset then has no ball to move.
        panel = panelForLevel = null;
    }
}
