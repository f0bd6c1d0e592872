namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UI_RayIgnore
{
    public void SetNotIgnoreScreenZone(float left, float right, float top, float bottom) => (zone, enable) = ((left, right, top, bottom), true);
}
