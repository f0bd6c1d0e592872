using System.Collections;

namespace Zuvivi.Ui;

// Actions that wait until no panel is open.
public sealed partial class UIManager
{
    private const float RewardDelay = 0.3f;
    private const float TipDelay = 1;

    private Routine? waiting;

    /// <summary>Tips that may wait over scene changes.</summary>
    private static List<WaitingTip> homeScene_tipActionQueue => My.HomeTips;

    private static List<WaitingTip> currentScene_tipActionQueue => My.SceneTips;

    private static Action? closeCallBack { get => My.OnNextClose; set => My.OnNextClose = value; }

    /// <summary>Runs an action once, when the last panel closes.</summary>
    public static void AddNextCloseExtraCallBack(Action action) => closeCallBack += action;

    /// <summary>Runs an action now, or as soon as neither a panel nor a lesson is showing. For what takes no input.</summary>
    /// <param name="canChangeScene">At home it may wait over scene changes; else it goes with the scene.</param>
    public static void TryShowTipActionWithoutUI(bool canChangeScene, Action? action) => ShowOrQueue(canChangeScene, action, Waiting.Notice);

    /// <summary>Shows a text that the player didn't ask for, once nothing else is showing and the hand has rested for a moment.</summary>
    public static void ShowTip(Action show) => ShowOrQueue(canChangeScene: false, show, Waiting.Text);

    /// <summary>Opens a panel or starts a lesson that the player didn't ask for: now, or as soon as nothing else is showing and the board is left alone.</summary>
    /// <param name="canChangeScene">At home it may wait over scene changes; else it goes with the scene.</param>
    public static void ShowWhenHandIsFree(bool canChangeScene, Action? action, Waiting kind = Waiting.Dated) => ShowOrQueue(canChangeScene, action, kind);

    /// <summary>Opens a panel that the player didn't ask for. A press that was meant for what lay there before does nothing in it.</summary>
    public static void ShowUnasked(Action open)
    {
        bool before = My.IsUnasked, hadPanel = HasUI;
        My.IsUnasked = true;
        try
        {
            open();
            if (HasUI && !hadPanel)
                AutoPanelManager.CountOpened();
        }
        finally
        {
            My.IsUnasked = before;
        }
    }

    /// <summary>The last panel has closed: rewards fly, then tips show one after the other.</summary>
    public void ProgressCallBack() => StartRoutine(RunIdleSteps());

    /// <summary>Lets the gathered rewards go to the board, unless they are meant for something else.</summary>
    public static void SendAllReward()
    {
        var rewards = RewardCollectionManager.Instance;
        if (!rewards.isEventRewards && !rewards.isIconShopRewards && !rewards.isLevelRewards && !rewards.directSend)
            rewards.SendAllReward();
    }

    public static void TryShowEffectInHome() => CumulativePaymentManager.Instance.ShowIconEffectInHome();

    private static bool IsIdle => !HasUI && !UI_TutorManager.Instance.IsTutoring();

    // A panel in the middle of a drag would take the item out of the player's hand.
    private static bool IsQuiet => IsIdle && !MasterObjectMover.IsDraggingObject();

    private static bool IsTimeFor(Waiting kind) => kind switch
    {
        Waiting.Notice => true,
        // It would cover what a win has brought.
        Waiting.Text => Game.CurrentLevel is not { State: LevelStateID.Complete } && InputManager.IsHandFreeFor(InputManager.SecondsUntilTip),
        Waiting.Undated => InputManager.IsHandFree,
        _ => InputManager.IsHandFree && NetworkHelper.isGetServerSuccess && !(kind == Waiting.Greeting && UI_TutorManager.Instance.IsRewardWaiting),
    };

    private static void ShowOrQueue(bool canChangeScene, Action? action, Waiting kind)
    {
        if (action is null || kind == Waiting.Greeting && !AutoPanelManager.MayGreet)
            return;
        // The panels keep their order.
        if (IsQuiet && IsTimeFor(kind) && (kind < Waiting.Undated || !homeScene_tipActionQueue.Concat(currentScene_tipActionQueue).Any(static tip => tip.Kind >= Waiting.Undated)))
        {
            ShowUnasked(action);
            return;
        }
        var queue = canChangeScene && Game.InAHomeArea ? homeScene_tipActionQueue : currentScene_tipActionQueue;
        if (!queue.Exists(tip => tip.Show == action))
            queue.Add(new WaitingTip(action, kind));
        // No panel closes once the hand is free.
        if (IsIdle)
            Instance?.StartWaiting();
    }

    private void StartWaiting()
    {
        if (waiting is null or { IsDone: true })
            waiting = StartRoutine(RunWaitingTips());
    }

    private IEnumerator RunIdleSteps()
    {
        QuitBgBlur();
        Resources.FreeUnused();
        DelayInvoke.DelayDo(SendAllReward, RewardDelay);
        // During a reload the old camp is still there, and what lands on it is lost.
        if (!Game.m_gameDataReloadLevel)
            Level.TakeHomeRewardItemList();
        // What is added while these run waits for the next time.
        var calls = closeCallBack;
        closeCallBack = null;
        calls?.Invoke();

        yield return Wait.UnscaledSeconds(TipDelay);
        StartWaiting();
    }

    // Ends with the first panel or lesson, whose own end starts it again.
    private static IEnumerator RunWaitingTips()
    {
        bool hasShownEffect = false;
        while (IsIdle && !Game.IsChangingScenes)
        {
            if (!MasterObjectMover.IsDraggingObject())
            {
                if (Game.InAHomeArea && !RunTips(homeScene_tipActionQueue))
                    yield break;
                if (Game.InAHomeArea && !hasShownEffect)
                    TryShowEffectInHome();
                hasShownEffect = true;
                if (!RunTips(currentScene_tipActionQueue) || currentScene_tipActionQueue.Count == 0 && (!Game.InAHomeArea || homeScene_tipActionQueue.Count == 0))
                    yield break;
            }
            yield return null;
        }
    }

    /// <summary>Runs those whose moment has come.</summary>
    /// <returns>False when one of them opened a panel or began a lesson: the others wait.</returns>
    private static bool RunTips(List<WaitingTip> tips)
    {
        for (int i = 0; i < tips.Count;)
        {
            if (!IsQuiet)
                return false;
            var tip = tips[i];
            if (!IsTimeFor(tip.Kind))
            {
                i++;
                continue;
            }
            tips.RemoveAt(i);
            if (tip.Kind != Waiting.Greeting || AutoPanelManager.MayGreet)
                ShowUnasked(tip.Show);
        }
        return true;
    }

    internal sealed record WaitingTip(Action Show, Waiting Kind);
}
