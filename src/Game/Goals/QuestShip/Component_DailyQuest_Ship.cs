namespace Zuvivi.Goals;

/// <summary>The quest ship on the home board: its arrival, its marker, its progress popup and the countdown to its next wish.</summary>
public sealed class Component_DailyQuest_Ship : Component
{
    private const float PopupHeight = 3.3f;
    private const float MeterHeight = -0.6f;
    private const float GrownScale = 0.95f;

    private WaitMeter? meter;
    private Collider? markerCollider;
    private bool checkedForDupes;

    public Component_DailyQuest_Progress? progressPopup { get; private set; }

    [Authored]
    private SceneObject newQuestIndicator { get; set; } = null!;

    [Authored]
    private SceneObject vortexOn { get; set; } = null!;

    [Authored]
    private SceneObject vortexOff { get; set; } = null!;

    private DrawnObject drawnObject => Get<DrawnObject>()!;
    private SpriteRenderer shipRenderer => Get<SpriteRenderer>()!;

    public void SpawnAnimation()
    {
        var root = drawnObject.m_root;
        root.LocalScale = Vector3.Zero;
        Tweener.Run(
            new TweenPlan
            {
                Target = root,
                Kind = TweenKind.ScaleTo,
                To = Vector3.One,
                Delay = 1.5f,
                Time = 2,
                Ease = EaseKind.CubicOut,
            }
        );
    }

    protected override void OnStarted()
    {
        if (drawnObject.IsIcon || Game.DailyQuestManager is not { } quests)
            return;
        // Loading moves what lies off the board onto it, and the ship is moored out at sea.
        drawnObject.SetRootPosition(CoordinateHelper.ZeviSpawnPoint);
        meter = new WaitMeter(drawnObject, MeterHeight);
        // The marker hovers beside the balloon, outside the ship's own collider.
        markerCollider = Object.Add<Collider>();
        markerCollider.Offset = new Vector2(1.15f, 2.7f);
        markerCollider.Radius = 0.55f;
        markerCollider.Enabled = false;
        SetShipVisibility(quests.GetShipState());
    }

    protected override void OnFrame()
    {
        if (meter is null || Game.GameState != GameStateID.InLevel || Game.DailyQuestManager is not { } quests)
            return;
        if (!checkedForDupes && DailyQuestManager.GetShip() != drawnObject)
        {
            drawnObject.DestroyDrawnObject(DeathReasonID.Error);
            return;
        }
        checkedForDupes = true;
        quests.PayOwedReward();
        UpdateProgressMeter(quests, meter);
        if (quests.GetShipState() != shipRenderer.Enabled)
        {
            SetShipVisibility(quests.GetShipState());
            if (shipRenderer.Enabled)
                SpawnAnimation();
        }
        bool isGrown = drawnObject.m_root.LocalScale.X >= GrownScale;
        bool isMarked = isGrown && quests.ShouldShowNotLookedIndicator();
        newQuestIndicator.SetActive(isMarked);
        markerCollider!.Enabled = isMarked;
        progressPopup.OrNone()?.Show(isGrown && quests.ShouldShowProgressIndicator());
    }

    protected override void OnDestroyed() => progressPopup.OrNone()?.Object.Destroy();

    private static void UpdateProgressMeter(DailyQuestManager quests, WaitMeter meter)
    {
        if (quests.ShouldRefresh())
        {
            bool wasWaiting = !quests.HasQuest;
            quests.TryRefresh();
            if (wasWaiting)
                DailyQuestManager.SendRefresh(quests.quest.activeQuestInfo, isAutoRefresh: true);
        }
        // The wait may be over while the date is in doubt; then the next quest comes once it is known.
        var wait = quests.GetNextQuestStartTime();
        if (quests.HasQuest || wait <= TimeSpan.Zero)
            meter.Hide();
        else
            meter.ShowWait(wait, quests.GetFractionOfTimeLeft());
    }

    private void SetShipVisibility(bool visible)
    {
        shipRenderer.Enabled = Get<Collider>()!.Enabled = visible;
        vortexOn.SetActive(visible);
        vortexOff.SetActive(!visible);
        progressPopup.OrNone()?.Object.Destroy();
        progressPopup = visible ? CreatePopup() : null;
    }

    private Component_DailyQuest_Progress CreatePopup()
    {
        var root = Board.InWorldUIRoot!;
        var popup = Globals.CreateFromTemplate("WorldUI_DailyQuest_Progress", root)!;
        popup.SetLayerOfTree(root.Layer);
        popup.LocalScale = Component_ProgressMeter.ReadableScale;
        popup.Position = (drawnObject.m_root.Position + Vector3.UnitY * PopupHeight) with { Z = 0 };
        popup.SetActive(false);
        return popup.Get<Component_DailyQuest_Progress>()!;
    }
}
