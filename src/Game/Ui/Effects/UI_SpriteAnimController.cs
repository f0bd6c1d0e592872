/*
 * Runs two endless loops from OnFrame, each switched by a flag and measured by a share that grows
 * from 0 towards 1 and wraps. A flight between widgets is handed to Motion instead.
 */
namespace Zuvivi.Ui;

/// <summary>Turns and shrinks a sprite without end, or lets it fly from one widget to another.</summary>
public sealed partial class UI_SpriteAnimController : Component
{
    private const float TurnTime = 6;
    private const float ShrinkTime = 3;
    private const float FlyTime = 1;

    private float turned;
    private float shrunk;
    private float firstAngle;
    private Vector3 firstScale;
    private bool isTurning;
    private bool isShrinking;

    [Authored]
    private SpriteWidget? sprite { get; set; }

    public void DoAnim_Shrink_Loop()
    {
        // Takes the full size only at the start of a round; after a stop midway the sprite is
        // already smaller.
        if (shrunk == 0)
            firstScale = sprite.OrNone()?.Object.LocalScale ?? Vector3.One;
        isShrinking = true;
    }

    public void DoAnim_UI_Fly(Widget from, Widget to, Action? completeAction)
    {
        if (!sprite.Exists())
            return;
        sprite.Position = from.WorldCenter;
        Motion.MoveTo(sprite.Object, to.WorldCenter, FlyTime).OnComplete(completeAction);
    }

    /// <summary>
    /// The shares stay, so a loop that is started again goes on from there.
    /// </summary>
    public void StopAllTween() => isTurning = isShrinking = false;

    protected override void OnFrame()
    {
        if (!sprite.Exists())
            return;
        float time = Session.Clock.FrameTime;
        if (isTurning)
        {
            turned = (turned + time / TurnTime) % 1;
            // Turns towards 180 degrees, not by 180: from 90 it is at 135 after 3 s, and jumps
            // back to 90 after 6.
            sprite.Object.LocalAngles = new Vector3(0, 0, firstAngle + (180 - firstAngle) * turned);
        }
        if (isShrinking)
        {
            shrunk = (shrunk + time / ShrinkTime) % 1;
            sprite.Object.LocalScale = firstScale * (1 - shrunk);
        }
    }
}
