namespace Zuvivi.Tests;

public class TweenTests : EngineTest
{
    private static readonly Vector3 home = new(1, 2, 7);

    private static SceneObject NewTarget() => new("target") { LocalPosition = home, LocalAngles = new(0, 180, 0) };

    [TestCase(TweenKind.MoveTo, 5, 6, 0, ExpectedResult = "<5, 6, 7> <0, 180, 0> <1, 1, 1>")]
    [TestCase(TweenKind.MoveBy, 5, 6, 0, ExpectedResult = "<6, 8, 7> <0, 180, 0> <1, 1, 1>")]
    [TestCase(TweenKind.ScaleTo, 0, 3, 0, ExpectedResult = "<1, 2, 7> <0, 180, 0> <0, 3, 1>")]
    [TestCase(TweenKind.ScaleBy, 2, 3, 0, ExpectedResult = "<1, 2, 7> <0, 180, 0> <2, 3, 1>")]
    [TestCase(TweenKind.RotateTo, 0, 0, 30, ExpectedResult = "<1, 2, 7> <0, 180, 30> <1, 1, 1>")]
    [TestCase(TweenKind.RotateBy, 0, 0, 45, ExpectedResult = "<1, 2, 7> <0, 180, 45> <1, 1, 1>")]
    [TestCase(TweenKind.PunchScale, 1, 1, 0, ExpectedResult = "<1, 2, 7> <0, 180, 0> <1, 1, 1>")]
    [TestCase(TweenKind.PunchPosition, 1, 1, 0, ExpectedResult = "<1, 2, 7> <0, 180, 0> <1, 1, 1>")]
    [TestCase(TweenKind.ShakePosition, 1, 1, 0, ExpectedResult = "<1, 2, 7> <0, 180, 0> <1, 1, 1>")]
    public string ATweenEndsExactlyWhereItShould(TweenKind kind, float x, float y, float z)
    {
        var target = NewTarget();
        bool moved = false;
        bool done = false;
        Tweener.Run(
            new()
            {
                Target = target,
                Kind = kind,
                To = new(x, y, z),
                Time = 0.5f,
                IsLocal = true,
                OnDone = () => done = true,
            }
        );
        for (int i = 0; i < 40; i++)
        {
            var before = target.ToWorld;
            Frames(1);
            moved |= before != target.ToWorld;
        }
        Assert.That((moved, done, Tweener.Count), Is.EqualTo((true, true, 0)));
        var angles = target.LocalAngles;
        return $"{target.LocalPosition} <{angles.X:0.##}, {angles.Y:0.##}, {angles.Z:0.##}> {target.LocalScale}";
    }

    [Test]
    public void APunchReachesItsAmountAndAShakeFadesOut()
    {
        var (punched, shaken) = (NewTarget(), NewTarget());
        Tweener.Run(
            new()
            {
                Target = punched,
                Kind = TweenKind.PunchScale,
                To = new(0.5f, 0.5f, 0),
                Time = 1.5f,
            }
        );
        Tweener.Run(
            new()
            {
                Target = shaken,
                Kind = TweenKind.ShakePosition,
                To = new(1, 0, 0),
                Time = 1.5f,
            }
        );
        float highest = 0;
        float early = 0;
        float late = 0;
        for (int i = 0; i < 90; i++)
        {
            Frames(1);
            highest = Math.Max(highest, punched.LocalScale.X);
            float away = Math.Abs(shaken.Position.X - home.X);
            if (i < 45)
                early = Math.Max(early, away);
            else if (i > 80)
                late = Math.Max(late, away);
        }
        Assert.That(highest, Is.EqualTo(1.5f).Within(0.01f));
        Assert.That(early, Is.GreaterThan(0.4f).And.LessThanOrEqualTo(1));
        Assert.That(late, Is.LessThan(0.11f));
    }

    [Test]
    public void PunchesThatOverlapEndWhereTheFirstBegan(
        [Values(TweenKind.PunchScale, TweenKind.PunchPosition, TweenKind.ShakePosition)] TweenKind kind
    )
    {
        var target = NewTarget();
        for (int i = 0; i < 5; i++)
        {
            Tweener.Run(
                new()
                {
                    Target = target,
                    Kind = kind,
                    To = new(1, 1, 0),
                    Time = 1,
                    IsLocal = true,
                }
            );
            Frames(7);
        }
        Frames(90);
        Assert.That((target.LocalPosition, target.LocalScale, Tweener.Count), Is.EqualTo((home, Vector3.One, 0)));
    }

    [Test]
    public void PingPongCallsAtEachEndAndIsStoppedByItsName()
    {
        var target = NewTarget();
        var ends = new List<float>();
        Tweener.Run(
            new()
            {
                Target = target,
                Name = "Harvest",
                Kind = TweenKind.RotateBy,
                To = new(0, 0, 45),
                Time = 0.25f,
                Loop = TweenLoop.PingPong,
                OnDone = () => ends.Add(MathF.Round(target.LocalAngles.Z)),
            }
        );
        Tweener.Run(
            new()
            {
                Target = target,
                Name = "Grow",
                Kind = TweenKind.ScaleBy,
                To = new(2, 2, 0),
                Time = 9,
            }
        );
        Frames(46);
        Assert.That(ends, Is.EqualTo(new[] { 45, 0, 45 }));
        Tweener.Stop(target, "Harvest");
        Assert.That(
            (Tweener.IsRunning(target, "Harvest"), Tweener.IsRunning(target, "Grow"), Tweener.IsScaling(target)),
            Is.EqualTo((false, true, true))
        );
        var stopped = target.LocalAngles;
        Frames(10);
        Assert.That(target.LocalAngles, Is.EqualTo(stopped));
    }

    [TestCase("Punch", ExpectedResult = "MoveBy ScaleTo")]
    [TestCase("move", ExpectedResult = "PunchScale PunchPosition ScaleTo")]
    [TestCase("ScaleBy", ExpectedResult = "PunchScale PunchPosition MoveBy ScaleTo")]
    public string AKindIsStoppedByTheBeginningOfItsName(string prefix)
    {
        var target = NewTarget();
        var kinds = new[] { TweenKind.PunchScale, TweenKind.PunchPosition, TweenKind.MoveBy, TweenKind.ScaleTo };
        foreach (var kind in kinds)
            Tweener.Run(
                new()
                {
                    Target = target,
                    Name = kind.ToString(),
                    Kind = kind,
                }
            );
        Tweener.StopKind(target, prefix);
        return string.Join(' ', kinds.Where(kind => Tweener.IsRunning(target, kind.ToString())));
    }

    [Test]
    public void ATweenWaitsForItsDelayAndForGameTime()
    {
        var target = NewTarget();
        Tweener.Run(
            new()
            {
                Target = target,
                Kind = TweenKind.MoveTo,
                Time = 0.1f,
                Delay = 0.5f,
            }
        );
        Frames(25);
        Assert.That(target.Position, Is.EqualTo(home));
        Clock.TimeScale = 0;
        Frames(100);
        Assert.That(target.Position, Is.EqualTo(home));
        Clock.TimeScale = 1;
        Frames(15);
        Assert.That(target.Position, Is.EqualTo(new Vector3(0, 0, 7)));
    }

    [Test]
    public void SwitchedOffOrDestroyedObjectsHaveNoTweens()
    {
        var (hidden, gone) = (NewTarget(), NewTarget());
        foreach (var target in new[] { hidden, gone })
            Tweener.Run(
                new()
                {
                    Target = target,
                    Kind = TweenKind.MoveBy,
                    To = Vector3.One,
                    Loop = TweenLoop.PingPong,
                }
            );
        Frames(1);
        hidden.SetActive(false);
        gone.DestroyNow();
        Assert.That(Tweener.IsRunning(hidden), Is.False);
        Frames(1);
        Assert.That(Tweener.Count, Is.Zero);
    }

    [Test]
    public void EveryEaseRunsFromZeroToOne([Values] EaseKind ease)
    {
        Assert.That(Ease.At(ease, 0), Is.Zero);
        Assert.That(Ease.At(ease, 1), Is.EqualTo(ease == EaseKind.Punch ? 0 : 1));
        for (float t = 0; t < 1; t += 0.01f)
            Assert.That(Math.Abs(Ease.At(ease, t + 0.01f) - Ease.At(ease, t)), Is.LessThan(0.25f), $"it doesn't jump at {t}");
    }

    [TestCase(EaseKind.QuadIn, 0.5f, 0.25f)]
    [TestCase(EaseKind.QuadOut, 0.5f, 0.75f)]
    [TestCase(EaseKind.QuadInOut, 0.25f, 0.125f)]
    [TestCase(EaseKind.CubicIn, 0.5f, 0.125f)]
    [TestCase(EaseKind.QuintOut, 0.5f, 0.96875f)]
    [TestCase(EaseKind.SineInOut, 0.5f, 0.5f)]
    [TestCase(EaseKind.CircIn, 0.6f, 0.2f)]
    [TestCase(EaseKind.Linear, 0.3f, 0.3f)]
    [TestCase(EaseKind.BounceOut, 0.363636f, 1)]
    [TestCase(EaseKind.BackIn, 0.5f, -0.0877f)]
    [TestCase(EaseKind.BackOut, 0.5f, 1.0877f)]
    public void EasesFollowTheirCurves(EaseKind ease, float time, float way) =>
        Assert.That(Ease.At(ease, time), Is.EqualTo(way).Within(0.001f));

    [TestCase(MotionLoop.Restart, ExpectedResult = "0.5 0 0.5 1")]
    [TestCase(MotionLoop.Yoyo, ExpectedResult = "0.5 1 0.5 0")]
    [TestCase(MotionLoop.Incremental, ExpectedResult = "0.5 1 1.5 2")]
    public string MotionsRepeatThemselves(MotionLoop loop)
    {
        var target = new SceneObject("x");
        int completed = 0;
        var motion = Motion.LocalMoveX(target, 1, 1).SetEase(EaseKind.Linear).SetLoops(2, loop).OnComplete(() => completed++);
        var places = new List<float>();
        for (int i = 0; i < 4; i++)
        {
            Frames(8, 1 / 16f);
            places.Add(target.LocalPosition.X);
        }
        Assert.That((completed, motion.IsDone), Is.EqualTo((1, true)));
        return string.Join(' ', places);
    }

    [Test]
    public void ATimelinePlaysItsPartsInOrder()
    {
        var target = new SceneObject("x");
        var said = "";
        var timeline = new Timeline()
            .Append(Motion.LocalMoveX(target, 2, 1).SetEase(EaseKind.Linear))
            .AddCall(() => said += $"at {target.LocalPosition.X} ")
            .AddInterval(0.5f)
            .Append(Motion.LocalMoveY(target, 2, 0.5f).SetEase(EaseKind.Linear).OnComplete(() => said += "up "))
            .Insert(0.5f, Motion.ScaleTo(target, new(3), 1).SetEase(EaseKind.Linear));
        timeline.OnComplete(() => said += "done").SetLoops(2);
        Frames(16, 1 / 16f);
        Assert.That((said, target.LocalPosition, target.LocalScale), Is.EqualTo(("at 2 ", new Vector3(2, 0, 0), new Vector3(2))));
        Frames(20, 1 / 16f);
        Assert.That((said, target.LocalPosition, target.LocalScale), Is.EqualTo(("at 2 up ", new Vector3(0.5f, 0, 0), Vector3.One)));
        Frames(28, 1 / 16f);
        Assert.That((said, target.LocalPosition, timeline.IsDone), Is.EqualTo(("at 2 up at 2 up done", new Vector3(2, 2, 0), true)));
    }

    [TestCase(MotionLoop.Restart, ExpectedResult = "0.5 0 0.5 0 0.5 0 | 5 calls")]
    [TestCase(MotionLoop.Yoyo, ExpectedResult = "0.5 1 0.5 0 0.5 1 | 3 calls")]
    public string AnEndlessTimelineRepeatsItsCalls(MotionLoop loop)
    {
        var target = new SceneObject("x");
        int calls = 0;
        new Timeline().AddCall(() => calls++).Append(Motion.LocalMoveX(target, 1, 1).SetEase(EaseKind.Linear)).SetLoops(-1, loop);
        var places = new List<float>();
        for (int i = 0; i < 6; i++)
        {
            Frames(8, 1 / 16f);
            places.Add(target.LocalPosition.X);
        }
        Frames(24, 1 / 16f);
        return $"{string.Join(' ', places)} | {calls} calls";
    }

    [TestCase(TweenKind.RotateBy)]
    [TestCase(TweenKind.RotateTo)]
    public void WhatTiltsCanTurnRoundMeanwhile(TweenKind kind)
    {
        var target = NewTarget();
        target.LocalAngles = new(0, 90, 0);
        Tweener.Run(
            new()
            {
                Target = target,
                Kind = kind,
                To = new(0, 0, 45),
                Time = 0.5f,
            }
        );
        Frames(2);
        target.LocalAngles = target.LocalAngles with { Y = 180 };
        Frames(40);
        Assert.That((MathF.Round(target.LocalAngles.Y), MathF.Round(target.LocalAngles.Z)), Is.EqualTo((180, 45)));
    }

    [Test]
    public void ARoutineWaitsForAMotion()
    {
        var target = new SceneObject("x") { LocalAngles = new(0, 0, 350) };
        bool wentOn = false;
        var motion = Motion.RotateTo(target, new(0, 0, 10), 0.5f).SetEase(EaseKind.Linear);
        target.Add<Waiter>().StartRoutine(Steps());
        Frames(15);
        Assert.That((wentOn, MathF.Round(target.LocalAngles.Z) % 360), Is.EqualTo((false, 0)), "the short way leads over 0");
        Frames(17);
        Assert.That(wentOn);

        System.Collections.IEnumerator Steps()
        {
            yield return motion;
            wentOn = true;
        }
    }

    private sealed class Waiter : Component;
}
