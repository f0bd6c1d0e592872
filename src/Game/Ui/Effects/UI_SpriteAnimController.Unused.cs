namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class UI_SpriteAnimController
{
    /// <summary>Half a turn, again and again. After a stop it goes on from there.</summary>
    public void DoAnim_Rotate_Loop()
    {
        if (turned == 0)
            firstAngle = sprite.OrNone()?.Object.LocalAngles.Z ?? 0;
        isTurning = true;
    }
}
