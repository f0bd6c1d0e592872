namespace Zuvivi.Tests;

public class HeadlessHostTests
{
    /// <summary>A stone that can be carried about in the world.</summary>
    private sealed class Stone : Component
    {
        private bool isHeld;

        public int Taps { get; private set; }

        protected override void OnFrame()
        {
            var point = Camera.Main!.ScreenToWorld(Input.UsesTouch ? Input.GetTouch(0).Position : Input.Pointer);
            bool begins = Input.UsesTouch ? Input.GetTouch(0).Phase == TouchPhase.Began : Input.WasPressed();
            bool ends = Input.UsesTouch ? Input.GetTouch(0).Phase == TouchPhase.Ended : Input.WasReleased();
            if (begins && Vector3.Distance(point, Position) < 0.5f)
                isHeld = true;
            if (isHeld)
                Position = point;
            if (isHeld && ends)
            {
                isHeld = false;
                Taps++;
            }
        }
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AScriptedDragReportsWorldPositions(bool isFinger)
    {
        using var host = new HeadlessHost();
        new SceneObject("camera") { LocalPosition = new(3, 0, -10) }.Add<Camera>();
        var stone = new SceneObject("stone") { LocalPosition = new(2, 1, 0) }.Add<Stone>();
        var hand = isFinger ? new ScriptedHand { IsFinger = true } : host.Hand;
        hand.Drag(stone.Object.Position, new Vector3(5, -2, 0));
        Assert.That(Vector3.Distance(stone.Position, new(5, -2, 0)), Is.LessThan(0.01f));
        hand.Tap(stone.Object);
        Assert.That(stone.Taps, Is.EqualTo(2));
    }

    [Test]
    public void TimePassesOnlyWithFrames()
    {
        using var host = new HeadlessHost();
        var start = host.Clock.UtcNow;
        Assert.That(host.FramesUntil(() => Session.Clock.GameTime >= 2), "two seconds pass");
        Assert.That((host.Clock.UtcNow - start).TotalSeconds, Is.EqualTo(2).Within(0.05));
        Assert.That(host.FramesUntil(() => false, atMost: 10), Is.False);
    }
}
