namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class Component_FingelGuide
{
    /// <summary>Only the hand, for a few seconds: nothing is darkened or locked.</summary>
    public void StartPlayForOneHand(int guideStep, Vector2[]? polygon, DrawnObject? item)
    {
        Begin(polygon, item is null ? [] : [item], digHole: true);
        (isOneHand, shade.Enabled, gameColliderMask.Enabled) = (true, false, false);
        CameraManager.Instance?.isLocked = false;
        endsByTime = guideStep == GuidePlayManager.GUIDE_ONE_TIME_POINT;
        if (endsByTime)
            ShowAboveTarget(handTapArrow, 1.25f);
    }
}
