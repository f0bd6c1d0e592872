/*
 * Checks that a glowing picture's body is 20 to 90 percent as wide as its full bounds, and a plain
 * one's equally wide.
 */
namespace Zuvivi.Tests;

public sealed class GlowBoundsTests
{
    [TestCase("Life_Orb_1_Root", true)]
    [TestCase("icon_tick", false)]
    public void BodyBoundsLeaveOutTheGlow(string picture, bool glows)
    {
        using var host = new HeadlessHost();
        var sprite = Resources.Load<Sprite>(picture)!;
        Assert.That(sprite.BodyBounds.Size.X / sprite.Bounds.Size.X, glows ? Is.InRange(0.2f, 0.9f) : Is.EqualTo(1f).Within(0.001f));
    }
}
