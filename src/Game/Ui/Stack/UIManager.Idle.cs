using System.Collections;

namespace Zuvivi.Ui;

// Actions that wait until no panel is open.
public sealed partial class UIManager
{
    private const float RewardDelay = 0.3f;
    private const float TipDelay = 1;

    /// <summary>Tips that may wait over scene changes.</summary>
    private static Queue<Action> homeScene_tipActionQueue => My.HomeTips;

    private static Queue<Action> currentScene_tipActionQueue => My.SceneTips;

    private static Action? closeCallBack { get => My.OnNextClose; set => My.OnNextClose = value; }

    /// <summary>Runs an action once, when the last panel closes.</summary>
    public static void AddNextCloseExtraCallBack(Action action) => closeCallBack += action;

    /// <summary>Runs an action now, or as soon as neither a panel nor a lesson is showing.</summary>
    /// <param name="canChangeScene">At home it may wait over scene changes; else it goes with the scene.</param>
    public static void TryShowTipActionWithoutUI(bool canChangeScene, Action? action)
    {
        if (action is null)
            return;
        if (IsQuiet)
        {
            action();
            return;
        }
        var queue = canChangeScene && Game.InAHomeArea ? homeScene_tipActionQueue : currentScene_tipActionQueue;
        if (!queue.Contains(action))
            queue.Enqueue(action);
        // No panel closes after a drag.
        if (MasterObjectMover.IsDraggingObject())
            Instance?.StartRoutine(RunWaitingTips());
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

    // A panel in the middle of a drag would take the item out of the player's hand.
    private static bool IsQuiet => !HasUI && !UI_TutorManager.Instance.IsTutoring() && !MasterObjectMover.IsDraggingObject();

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
        yield return RunWaitingTips();
    }

    private static IEnumerator RunWaitingTips()
    {
        while (MasterObjectMover.IsDraggingObject())
            yield return null;
        if (!IsQuiet)
            yield break;
        if (Game.InAHomeArea)
        {
            if (!RunTips(homeScene_tipActionQueue))
                yield break;
            TryShowEffectInHome();
        }
        RunTips(currentScene_tipActionQueue);
    }

    /// <summary>False when one of them opened a panel or began a lesson: the others wait.</summary>
    private static bool RunTips(Queue<Action> tips)
    {
        while (tips.Count > 0)
        {
            if (!IsQuiet)
                return false;
            tips.Dequeue()();
        }
        return true;
    }
}
