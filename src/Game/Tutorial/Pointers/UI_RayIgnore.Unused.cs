namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class UI_RayIgnore
{
    public void SetNotIgnoreScreenZone(float left, float right, float top, float bottom) =>
        (zone, enable) = ((left, right, top, bottom), true);
}
