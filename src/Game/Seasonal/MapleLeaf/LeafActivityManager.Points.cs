namespace Zuvivi.Seasonal;

// Leaf points, and how they are applied to the fog.
public sealed partial class LeafActivityManager
{
    private const string ScoresOneDayKey = "ScoresActivity_ScoresOneDay";
    private const string ScoresDayKey = "ScoresActivity_ScoresDay";
    private const float ZoomOnFullArea = 4.5f;
    private const float CameraSeconds = 1;
    private const float EffectSeconds = 2;

    public static void MapleLeafBallFlyingAnimation(DrawnObject ball, Component_FogArea targetFog)
    {
        int points = ball.Definition?.LeafActivityObjPoint ?? 0;
        var target = targetFog.m_drawnObject!.Root;
        var place = target.Position;
        ball.Flight.ToThing(target, () =>
        {
            // The ball is removed before the save, which would otherwise hold both the ball and its points.
            ball.TrySetToSetToDying(DeathReasonID.ReachedTarget, instakillOverride: true);
            Game.CurrentLevel?.UpdateLeafPoints(points);
            Globals.CreateFromTemplateAt("2D_WaterMagic_01", place)?.DestroyAfter(EffectSeconds);
            Game.SaveCampData();
        });
        if (
            targetFog.m_fogGoal is not { } goal
            || points < goal.TimesToComplete - goal.TimesDoneSoFar
            || CameraManager.Instance is not { } camera
        )
            return;
        if (camera.Zoom > ZoomOnFullArea)
            camera.CameraView(ZoomOnFullArea, CameraSeconds);
        camera.MoveTo(place, CameraSeconds);
    }

    public void ScoreUpdateOneDay(ScoreActivityType type, int curScores)
    {
        var day = MyEasySave.Load(ScoresDayKey, TimeUtils.EpochTime);
        int total = (Since.IsNewDay(day) ? 0 : Math.Max(Preferences.GetInt(ScoresOneDayKey), 0)) + curScores;
        MyEasySave.Save(ScoresDayKey, TimeUtils.UtcNow);
        QVAnalyticsHelper.ScoreActivity_ScoresOneDay(type.ToString(), total, curScores);
        Preferences.SetInt(ScoresOneDayKey, total);
    }
}
