using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Tutorial;

/// <summary>A player who does only what a lesson shows: reads the tip, follows the finger, clicks where the hand points.</summary>
internal sealed class Pupil(RunningGame game, bool isFinger = false, (int Item, int Equal)? move = null)
{
    private readonly LessonFollower follower = new(new() { IsFinger = isFinger }, move);

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <summary>The lessons met so far, in order.</summary>
    public List<string> Met { get; } = [];

    /// <summary>How many drags the finger has shown.</summary>
    public int Drags => follower.Drags;

    /// <summary>Follows lessons until something is so, and fails after 12,000 frames.</summary>
    public void FollowUntil(Func<bool> condition, Action? whileFree = null)
    {
        for (int end = Session.Clock.FrameCount + 12000; !condition(); )
        {
            Assert.That(
                Session.Clock.FrameCount,
                Is.LessThan(end),
                $"stuck in \"{Lessons.CurrentTutorName}\" at step {Lessons.GetCurrentRunningDataIndex()} after {string.Join(", ", Met)}"
            );
            if (Lessons.IsTutoring() && Met.LastOrDefault() != Lessons.CurrentTutorName)
                Met.Add(Lessons.CurrentTutorName);
            if (!follower.Act() && !Lessons.IsTutoring())
                whileFree?.Invoke();
            game.Host.Frames(4);
        }
    }

    public void Finish(TutorStep lesson, Action? whileFree = null) =>
        FollowUntil(() => !Lessons.IsPending(lesson) && !Lessons.IsRunThisTutorNow(lesson), whileFree);
}
