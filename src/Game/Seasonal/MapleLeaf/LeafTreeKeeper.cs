namespace Zuvivi.Seasonal;

/// <summary>The season tree off the home's shore. It gives one leaf ball in each of four windows of the day.</summary>
public sealed partial class LeafTreeKeeper : Singleton<LeafTreeKeeper>, ISceneObjectInputListener
{
    [Names(ContentKind.Item)]
    public const string Gift = "Element_LootBall_MapleLeaf4";

    // Saved with the camp, which holds the gift.
    private const string ClaimKey = "MapleTree_LastClaim";
    private const string Waiting = "idle1";
    private const string Ready = "idle2";
    private const string Turn = "turn";
    private const string Click = "click";
    private const int WindowHours = 2;
    private const float DisplayHeight = 2.75f;

    private static readonly int[] windowStarts = [8, 12, 17, 21];

    private LeafTreeDisplay? RewardPanel;
    private bool allowUpdate;
    private bool isReady;
    private DateTime lastClaim;
    private long shownSecond = -1;

    [Authored]
    private Puppet SkeletalAnimation { get; set; } = null!;

    /// <summary>A window is open, and began after the last claim.</summary>
    public static bool CheckTimeTreeReward(DateTime lastClaim)
    {
        var now = LeafActivityManager.Now;
        foreach (int hour in windowStarts)
            if (now.Date.AddHours(hour) is var start && start < now && now < start.AddHours(WindowHours))
                return !Since.IsInDoubt && Since.HasPassed(lastClaim, now - start);
        return false;
    }

    public static TimeSpan TimeToNextWindow(DateTime now)
    {
        foreach (int hour in windowStarts)
            if (now.TimeOfDay.TotalHours < hour)
                return now.Date.AddHours(hour) - now;
        return now.Date.AddDays(1).AddHours(windowStarts[0]) - now;
    }

    public void UpdateLeafActivityState()
    {
        LeafActivityManager.Instance.UpdateActivityType();
        CheckTreeRewardStatus();
    }

    public void CheckTreeRewardStatus()
    {
        var activity = LeafActivityManager.Instance;
        // The tree follows the calendar even before the activity opens.
        if (SeasonLook.Of(activity.GetCurrentSeasonType().type).Tree is var figure && figure != SkeletalAnimation.FigureName)
            SkeletalAnimation.FigureName = figure;
        allowUpdate = Game.GameState != GameStateID.InFriendCamp && Game.InAHomeArea && activity.IsActivityNow();
        if (allowUpdate && !RewardPanel.Exists())
            MakeDisplay();
        RewardPanel.OrNone()?.Object.SetActive(allowUpdate);
        if (allowUpdate)
            Refresh();
        else
            SkeletalAnimation.Play(Waiting);
    }

    public void Event_RewardClick()
    {
        if (!allowUpdate || !CheckTimeTreeReward(lastClaim))
            return;
        SkeletalAnimation.Play(Click, loop: false);
        var place = SkeletalAnimation.Object.Position;
        var ball = DrawnObject.CreateLeafPointObj(Gift, place, ScoreActivityType.Tree);
        DelayInvoke.DelayDo(
            () => ball.OrNone()?.Flight.To(new Vector2(place.X + Globals.Random(2f, 2.6f), place.Y + Globals.Random(-1f, 1f))),
            0.1f,
            ignoreTimeScale: true
        );
        StoreClaim();
        Game.SaveCampData();
        Refresh();
    }

    public void On_SceneObject_Tapped()
    {
        if (Game.GameState == GameStateID.InFriendCamp)
            return;
        var activity = LeafActivityManager.Instance;
        if (activity.IsFinishAllFogMap())
            Globals.ShowLeafActivityFinishTip(Object.Position);
        else if (activity.IsActivityNow())
            UIManager.Instance?.OpenUIPanel(UIPanel_MapleLeaf_LandInfo.Template);
        else
            Globals.ShowLeafActivityNoOpenTip(Object.Position);
    }

    public void On_SceneObject_DoubleTapped() { }

    public void On_SceneObject_Held() { }

    public void On_SceneObject_Released() { }

    public void On_SceneObject_Hovered() { }

    protected override void OnCreated() => lastClaim = MyEasySave.Load(ClaimKey, DateTime.MinValue);

    protected override void OnStarted() => CheckTreeRewardStatus();

    protected override void OnFrame()
    {
        if (!allowUpdate)
            return;
        if (LeafActivityManager.NowSecond != shownSecond)
            Refresh();
        if (SkeletalAnimation is { Clip: Turn or Click, IsPlaying: true })
            return;
        if (isReady && SkeletalAnimation.Clip == Waiting)
            SkeletalAnimation.Play(Turn, loop: false);
        else
            SkeletalAnimation.Play(isReady ? Ready : Waiting);
    }

    protected override void OnDestroyed() => RewardPanel.OrNone()?.Object.Destroy();

    private void MakeDisplay()
    {
        if (Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate("MapleLeaf_Tree_Popup", root) is not { } display)
            return;
        display.LocalScale = Component_LeafBuildingTip.LeafBuildingTipScale;
        display.Position = new Vector3(Object.Position.X, Object.Position.Y + DisplayHeight, 0);
        RewardPanel = display.Get<LeafTreeDisplay>();
    }

    private void Refresh()
    {
        var now = LeafActivityManager.Now;
        shownSecond = LeafActivityManager.NowSecond;
        isReady = CheckTimeTreeReward(lastClaim);
        RewardPanel.OrNone()?.Show(isReady, TimeToNextWindow(now));
    }

    private void StoreClaim() => MyEasySave.Save(ClaimKey, lastClaim = Since.Now);
}
