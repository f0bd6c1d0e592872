namespace Zuvivi.Tests;

public class SmallComponentTests : GameTest
{
    [TestCase(2400, 1080, 2400, 1080)]
    [TestCase(1080, 2400, 486, 1080)]
    public void AWidgetCoversTheScreenAfterAResize(int width, int height, int widgetWidth, int widgetHeight)
    {
        var thing = new SceneObject("cover");
        var widget = thing.Add<SpriteWidget>();
        thing.Add<ApplyScreenSize>();
        Screen.Resize(width, height);
        for (int i = 0; i < 11; i++)
            World.Current.RunFrame(0.1f);
        Assert.That(widget.Size, Is.EqualTo(new Vector2(widgetWidth, widgetHeight)));
    }

    [Test]
    public void PlainServicesRunRoutinesOnOneHiddenObject()
    {
        int paused = 0;
        int frames = 0;
        void OnPause(bool isPaused) => paused++;
        SceneAttachment.AddPauseListener(OnPause);
        SceneAttachment.AddPauseListener(OnPause);
        SceneAttachment.AddUpdateListener(() => frames++);
        World.Current.RunFrame(0.1f);
        World.Current.TellPause(true);
        Assert.That((paused, frames, World.Current.ObjectCount), Is.EqualTo((1, 1, 1)));
        World.Current.Find("_SceneAttachment")!.DestroyNow();
        Assert.That(SceneAttachment.StartRoutine(new[] { 1 }.GetEnumerator()), Is.Null);
        Assert.That(World.Current.ObjectCount, Is.Zero);
    }

    [Test]
    public void StatisticsNotifyTheirListeners()
    {
        var heard = new List<string>();
        var stats = QVServices.GetGameStatsService;
        void Hear(string key, object value) => heard.Add($"{key} {value}");
        stats.TrackStat("hometotalstar", Hear);
        stats.TrackStat("hometotalstar", Hear);
        stats.Increment("hometotalstar", 3);
        stats.Update("other", 1);
        Assert.That(heard, Is.EqualTo(new[] { "hometotalstar 3", "hometotalstar 3" }));
    }
}
