namespace Zuvivi.Ads;

/// <summary>Brings the treasure boat and the drifting bottle to the camp's shore, and sends them away.</summary>
public sealed class LevelRefreshManager : Singleton<LevelRefreshManager>
{
    private const float FirstCheckSeconds = 3;
    private const float CheckSeconds = 60;
    private const int AwaySeconds = 600;
    private const float Dress1Lift = 4;

    private readonly Timer timer = new(FirstCheckSeconds);

    /// <summary>Asks for one check at once.</summary>
    public static bool isForceResetTimer
    {
        get => Session.Of<State>().Resets;
        set => Session.Of<State>().Resets = value;
    }

    public SeaVisitor? spawnBoat
    {
        get => field.OrNone();
        private set;
    }

    public SeaVisitor? spawnBottle
    {
        get => field.OrNone();
        private set;
    }

    [Authored]
    private SceneObject BoatPoint { get; set; } = null!;

    [Authored]
    private SceneObject BottlePoint { get; set; } = null!;

    /// <summary>The size of the box around its anchor in which the bottle appears.</summary>
    [Authored]
    private Vector2 bottleBox { get; set; }

    public void SpawnBoat()
    {
        spawnBoat?.Remove();
        spawnBoat = Spawn("SceneWorld_Treasureboat", BoatPoint, Vector2.Zero);
    }

    public void SpawnBottle()
    {
        spawnBottle?.Remove();
        spawnBottle = Spawn(
            "SceneWorld_Driftingbottle",
            BottlePoint,
            bottleBox * new Vector2(Globals.Random(-0.5f, 0.5f), Globals.Random(-0.5f, 0.5f))
        );
    }

    public void HideBoat() => Dismiss(spawnBoat, InnerMetrics.TimeStamp_BoatExpireEnd);

    public void HideBottle() => Dismiss(spawnBottle, InnerMetrics.TimeStamp_BottleExpireEnd);

    protected override void OnStarted()
    {
        if (RemoteConfig.Instance.IsUseDress1)
            Object.Position += Vector3.UnitY * Dress1Lift;
    }

    protected override void OnFrame()
    {
        // While a show runs no other is ready, which must not send the visitors away.
        if (Game.GameState != GameStateID.InLevel || AdManager.AdIsPlaying)
            return;
        BoatPoint.SetActive(Game.InAHomeArea);
        BottlePoint.SetActive(Game.InAHomeArea);
        if (!Game.InAHomeArea || !timer.IsUpdateDone(Session.Clock.FrameTime) && !isForceResetTimer)
            return;
        isForceResetTimer = false;
        timer.Set(CheckSeconds);
        if (!HudButtons.AreOpeningLessonsOver || !AdManager.CanShowAD_Normal(AdManager.ADTag.Default))
        {
            spawnBoat?.Remove();
            spawnBottle?.Remove();
            return;
        }
        if (spawnBoat is null && IsDue(InnerMetrics.TimeStamp_BoatExpireEnd))
            SpawnBoat();
        if (spawnBottle is null && IsDue(InnerMetrics.TimeStamp_BottleExpireEnd))
            SpawnBottle();
    }

    private static bool IsDue(TimeStamp awayUntil) => awayUntil.Corrected(AwaySeconds).Done;

    private static SeaVisitor? Spawn([Names(ContentKind.Template)] string template, SceneObject anchor, Vector2 place)
    {
        if (Globals.CreateFromTemplate(template) is not { } visitor)
            return null;
        visitor.SetParent(anchor);
        visitor.LocalPosition = new Vector3(place, 0);
        var body = visitor.GetBelow<DrawnTouchObject>()!;
        body.m_root = anchor;
        body.Get<Floating>()!.SetStartPos(visitor.Position);
        return visitor.Get<SeaVisitor>();
    }

    private static void Dismiss(SeaVisitor? visitor, TimeStamp awayUntil)
    {
        awayUntil.ResetTo(AwaySeconds);
        QVSaveLoad.SaveMetrics(InnerMetrics.GetSaveDataObject());
        visitor?.FadeAway();
    }

    private sealed class State
    {
        public bool Resets;
    }
}
