/*
 * Exercises fades, tap-to-close, pooling, delayed calls, wrapped lists and flying scores on small
 * scene objects built inside each test. Time passes only when a test asks for it, mostly through
 * Run, which steps the world in frames of a sixtieth of a second. Assertions therefore depend on
 * how many frames ran before them. Expected log messages are announced before the call that causes
 * them.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>Pieces that panels are put together from.</summary>
public class WidgetTests : GameTest
{
    [Test]
    public void AFadeReversesFromItsCurrentValue()
    {
        // Both directions take one second, so alpha should change by the seconds run. Hiding for
        // 0.3 from 0.6 gives 0.3; a fade that restarted from full would stand at 0.7. The
        // tolerance of 0.02 is a little over one frame's change.
        var fade = new SceneObject().Add<Component_UITransition>();
        var widget = fade.Object.Add<Widget>();
        (fade.m_transInSeconds, fade.m_transOutSeconds) = (1, 1);
        fade.Show();
        Run(0.6f);
        Assert.That(widget.Alpha, Is.EqualTo(0.6f).Within(0.02f));
        fade.Hide();
        Run(0.3f);
        Assert.That(widget.Alpha, Is.EqualTo(0.3f).Within(0.02f));
        fade.Show();
        Run(0.8f);
        Assert.That((widget.Alpha, fade.m_state), Is.EqualTo((1f, UIStateTransitionID.FullyVisible)));
        fade.Hide();
        Run(1.1f);
        Assert.That((widget.Alpha, fade.Object.Active), Is.EqualTo((0f, false)));
    }

    [Test]
    public void AnOpenWidgetClosesByATapOutsideOrByEscape()
    {
        var root = UIManager.Create()!.CommonUIRoot!.Object;
        var panel = new SceneObject("Panel", root) { Layer = root.Layer };
        panel.Add<Widget>().Size = new Vector2(200, 200);
        panel.Add<HitArea>();
        panel.Add<Component_CloseWithExternalTap>();
        var hand = new ScriptedHand();
        hand.Wait(2);
        Assert.That(Game.NumAndroidBackButtonHandlersShowing, Is.EqualTo(1));
        // A tap on the panel itself must leave it open; the next one, near the screen's corner,
        // falls outside its 200 by 200 area.
        hand.Tap(panel);
        Assert.That(panel.Active);
        hand.Tap(new Vector2(20, 20));
        Assert.That((panel.Active, Game.NumAndroidBackButtonHandlersShowing), Is.EqualTo((false, 0)));
        // Closing brought the handler count to 0, so the panel has to register again on being
        // shown, or Escape wouldn't reach it.
        panel.SetActive(true);
        hand.Wait(2);
        hand.Type(Key.Escape);
        Assert.That(panel.Active, Is.False);
    }

    [Test]
    public void PoolsAreBoundedAndHoldNoDuplicates()
    {
        Resources.Put("Row", SceneObject.NewTemplate("Row"));
        var pool = new SceneObject("Pool").Add<UIPoolManager>();
        var parent = new SceneObject("Parent");
        var (a, b, c) = (pool.Spawn("Row", parent)!, pool.Spawn("Row", parent)!, pool.Spawn("Row", parent)!);
        // With 0 as the last argument, the first copy returned is kept and later ones are
        // destroyed. Returning a twice must store it once.
        pool.UnSpawn("Row", a, 0);
        pool.UnSpawn("Row", a, 5);
        pool.UnSpawn("Row", b, 0);
        pool.UnSpawn("Row", c, 0);
        Run(0.1f);
        Assert.That((a.Exists(), b.Exists(), c.Exists(), a.Parent), Is.EqualTo((true, false, false, pool.Object)));
        // Starts as true so that the test also fails if the callback is never called. The callback
        // has to see the object placed but still inactive.
        bool wasActive = true;
        Assert.That(
            pool.Spawn("Row", parent, Vector3.One, Quaternion.Identity, Vector3.One, made => wasActive = made.Active),
            Is.SameAs(a)
        );
        Assert.That((wasActive, a.Active, a.LocalPosition), Is.EqualTo((false, true, Vector3.One)));
        // The pool is empty now; a second stored entry for a would hand out the same object twice.
        Assert.That(pool.Spawn("Row", parent), Is.Not.SameAs(a));

        // One that someone else destroyed isn't handed out.
        pool.UnSpawn("Row", a);
        a.DestroyNow();
        SceneObject? late = null;
        pool.SpawnAsync("Row", parent, made => late = made);
        Run(0.1f);
        Assert.That(late?.Active, Is.True);
        Session.Log.Expect("Cannot find UI template.pathKey:Nothing");
        Assert.That(pool.Spawn("Nothing", parent), Is.Null);
    }

    [Test]
    public void DelayedCallsCountGameTimeOrRealTime()
    {
        var told = new List<string>();
        // A delay of 0 runs the action before DelayDo returns and skips the update action.
        DelayInvoke.DelayDo(() => told.Add("at once"), 0, updateAction: () => told.Add("never"));
        int updates = 0;
        DelayInvoke.DelayDo(() => told.Add("game"), 0.5f, updateAction: () => updates++);
        DelayInvoke.DelayDo(() => told.Add("real"), 0.5f, ignoreTimeScale: true);
        DelayInvoke.StopDelayRoutine(DelayInvoke.DelayDo(() => told.Add("stopped"), 0.1f));
        DelayInvoke.StopDelayRoutine(null);
        // With the scale at 0, game time stands still and only the real-time delay can finish.
        Clock.TimeScale = 0;
        Run(1);
        Assert.That(told, Is.EqualTo(new[] { "at once", "real" }));
        Clock.TimeScale = 1;
        Run(1);
        // The update action runs during the pause too: 60 paused frames plus 30 for the half
        // second make 90, and float rounding may add one.
        Assert.That((told[^1], updates), Is.EqualTo(("game", 91)).Or.EqualTo(("game", 90)));
    }

    [Test]
    public void EntriesOfALongListMayDifferInSize()
    {
        var view = new SceneObject("View").Add<ScrollView>();
        var list = new SceneObject("List", view.Object).Add<UICustom_WrapContent>();
        var row = new SceneObject("Row", list.Object) { LocalPosition = new Vector3(0, 150, 0) };
        // Positions count from the centre of the first entry to the centre of the wanted one. For
        // index 2 that is 100/2 + 60 + 80/2 = 150, so a row at 150 matches and one at 151 gets
        // -999999, the value for no match.
        list.SetItemSize([100, 60, 80]);
        Assert.That(list.GetItemRealIndex(row), Is.EqualTo(2));
        row.LocalPosition = new Vector3(0, 151, 0);
        Assert.That(list.GetItemRealIndex(row), Is.EqualTo(-999999));
        // Sizes have to be even, so 61 is reported.
        Session.Log.Expect("偶数");
        list.SetItemSize([100, 61]);
    }

    [Test]
    public void ScoresThatWereHiddenShowAgain()
    {
        var template = SceneObject.NewTemplate("Scores");
        var labels = new[] { "One", "Two" }.Select(name => SceneObject.NewTemplate(name, template).Add<Label>()).ToArray();
        var made = template.Add<UI_FlyScoreC>();
        (made.label1, made.label2) = (labels[0], labels[1]);
        var scores = template.Copy().Get<UI_FlyScoreC>()!;
        scores.PushMessage("+1");
        scores.PushMessage("+2");
        Assert.That(Shown(), Is.EqualTo("+1"));
        Run(0.55f);
        Assert.That(Shown(), Is.EqualTo("+2"));
        // Switching off while "+2" is showing interrupts it. Afterwards a new message must appear
        // at once instead of waiting behind the interrupted one.
        scores.SetActive(false);
        scores.SetActive(true);
        Run(2);
        scores.PushMessage("+3");
        Assert.That(Shown(), Is.EqualTo("+3"));

        // Only an alpha of exactly 1 counts, so a label in mid-fade isn't seen, and the result is
        // null when none is fully shown.
        string? Shown() => scores.Object.GetAllBelow<Label>().FirstOrDefault(label => label.Alpha == 1)?.Text;
    }

    private static void Run(float seconds)
    {
        // The small slack stops accumulated float error from adding a frame: Run(1) gives 60
        // frames, not 61.
        for (float time = 0; time < seconds - 0.001f; time += 1 / 60f)
            World.Current.RunFrame(1 / 60f);
    }
}
