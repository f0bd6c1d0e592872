namespace Zuvivi.Loot;

/// <summary>
/// Gathers rewards in one hidden orb, shows them in a ball on the HUD, and drops the orb at a quiet moment. The items are
/// always in that orb or on the bring-home record, both of which are saved; the balls only show names.
/// </summary>
public sealed partial class RewardCollectionManager : SingletonClass<RewardCollectionManager>
{
    private const float HidingPlace = -1000;
    private const float DirectSendDelay = 0.8f;
    private const float LandingDelay = 0.71f;
    private const int QuietSeconds = 3;
    private const int OrdersForEachOrb = 10;

    private readonly List<string> objNames = [];
    private readonly List<string> objNamesForLevel = [];
    private int countDownNum = QuietSeconds;
    private Routine? sending;
    private Routine? landing;

    /// <summary>The board item that holds all that was collected, out of sight.</summary>
    public DrawnObject? LootOrbContainer
    {
        get => field.OrNone();
        private set;
    }

    /// <summary>New icons appear in the ball instead of flying in.</summary>
    public bool objIconNotMove { get; set; }

    /// <summary>The ball shows what an event level has saved for home.</summary>
    public bool isEventRewards { get; set; }

    /// <summary>The timed shop is paying: the ball flies soon after each orb.</summary>
    public bool isIconShopRewards { get; set; }

    /// <summary>A level's panel is releasing the level rewards.</summary>
    public bool isLevelRewards { get; set; }

    public bool directSend { get; set; }

    /// <summary>The level ball shows also away from home.</summary>
    public bool isShowingRewards { get; set; }

    /// <summary>The level ball stands for the bring-home record, which hasn't been released yet.</summary>
    public bool HasLevelRewards { get; private set; }

    /// <summary>Takes the contents of an orb, and ends it.</summary>
    public void CollectToRewardContainer(DrawnObject orb, string reason, Vector3 objectPos)
    {
        try
        {
            var loot = orb.CustomLootBundle;
            objNames.AddRange(NamesToShow(loot));
            Store(container => container.AddAllTreasures(loot), reason);
            orb.DestroySilently();
            ShowCollected(objectPos);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "An orb can't be collected into the reward ball.");
        }
    }

    public void CollectAndSendRewardByContainer(DrawnObject orb, string reason, Vector3 objectPos)
    {
        CollectToRewardContainer(orb, reason, objectPos);
        SendAfter(DirectSendDelay);
    }

    /// <summary>Shows items that an event level saved for home. They stay out of the container, which is saved with the level.</summary>
    public void ShowEventRewards(List<string> names)
    {
        isEventRewards = true;
        SetOffset(OFFSETCONST.Center);
        objNames.AddRange(names);
        ShowCollected(default);
    }

    public void SetLevelRewards(List<string> items) => objNamesForLevel.AddRange(items);

    /// <param name="orb">A copy of the bring-home record. It tells what the ball shows, and is ended.</param>
    public void CollectLevelRewardToRewardContainer(DrawnObject? orb, Vector3 objectPos)
    {
        if (orb is not null)
        {
            objNamesForLevel.Clear();
            objNamesForLevel.AddRange(NamesToShow(orb.CustomLootBundle));
            orb.DestroySilently();
        }
        if (objNamesForLevel.Count > 0)
            ShowLevelRewardInUI(objNamesForLevel, objectPos);
    }

    /// <summary>At home, releases what was brought from a level.</summary>
    public void TrySendAllLevelReward()
    {
        if (TryTakeLevelRewards())
            SendAfter(UI_JellyFishBall.FlightTime);
        else
            isLevelRewards = false;
    }

    /// <summary>The balls fly, and the container lands where the player looks.</summary>
    public void SendAllReward()
    {
        if (landing is not null || LootOrbContainer is null && !isEventRewards)
            return;
        // Both balls end with this flight.
        TryTakeLevelRewards();
        var block = Board.Instance?.GetClosestMetaCellToScreenCenter();
        landing = DelayInvoke.DelayDo(() => Land(block), LandingDelay);
        FlyBalls();
    }

    public void Reset()
    {
        DelayInvoke.StopDelayRoutine(sending);
        DelayInvoke.StopDelayRoutine(landing);
        sending = landing = null;
        LootOrbContainer = null;
        isEventRewards = isIconShopRewards = isLevelRewards = directSend = isShowingRewards = objIconNotMove = false;
        objNames.Clear();
        SetOffset(OFFSETCONST.LeftTop);
    }

    /// <summary>A container that hasn't landed was saved with its level; the level ball is filled anew from the record at home.</summary>
    public void SceneChangeCleanup()
    {
        RemoveBalls();
        Reset();
        objNamesForLevel.Clear();
        HasLevelRewards = false;
        countDownNum = QuietSeconds;
    }

    /// <summary>Each second: sends the balls on the fourth second in a row without a panel.</summary>
    public void CheckIfNeedSendPanel()
    {
        bool isWaiting = LootOrbContainer is not null || HasLevelRewards && Game.InAHomeArea;
        if (isWaiting && UIManager.GetCurrentActiveUI() is null && Game.GameState == GameStateID.InLevel)
        {
            if (--countDownNum >= 0)
                return;
            TryTakeLevelRewards();
            SendAllReward();
        }
        countDownNum = QuietSeconds;
    }

    private static IEnumerable<string> NamesToShow(LootBundle loot) =>
        loot
            .TemplateLoot.Concat(
                loot.InstanceLoot.Select(static item =>
                    item.m_constructibleData?.m_targetTemplateName is { Length: > 0 } building ? building : item.m_templateName
                )
            )
            .Where(static name => !string.IsNullOrEmpty(name));

    private bool TryTakeLevelRewards()
    {
        if (!HasLevelRewards || !Game.InAHomeArea || Game.IsChangingScenes)
            return false;
        HasLevelRewards = false;
        if (QVSaveLoad.LoadBringHomeData() is not { m_drawnObjectsData: { Count: > 0 } items })
        {
            panelForLevel?.Object.Destroy();
            return false;
        }
        try
        {
            using var save = QVSaveLoad.Together();
            Store(container => container.AddTreasures(items), GameRewardHelper.Tip_Level);
            QVSaveLoad.ClearWithLevel(QVSaveLoad.BRING_HOME);
            return true;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "Send levelReward error");
            return false;
        }
    }

    private void Store(Action<LootOrb> fill, string label)
    {
        var container = LootOrbContainer ??= DrawnObject.Create(LootOrb.RewardBall)!;
        var orb = container.Object.Get<LootOrb>()!;
        fill(orb);
        container.SetRootPosition(container.Position2D with { Y = HidingPlace });
        orb.SetMultiSprite(DrawnObject.lootOrbSortingIndex * OrdersForEachOrb, fromStart: false);
        container.SetLabel(label);
    }

    private void SendAfter(float seconds)
    {
        DelayInvoke.StopDelayRoutine(sending);
        sending = DelayInvoke.DelayDo(SendAllReward, seconds);
    }

    private void Land(MetaCell? block)
    {
        // Leaving the scene has saved the container as it is.
        if (Game.IsChangingScenes)
            return;
        if (LootOrbContainer is { } container)
            GameRewardHelper.SwoopTo(container, block);
        PulseEventExit();
        RemoveBalls();
        Reset();
    }
}
