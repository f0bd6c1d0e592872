namespace Zuvivi.Ads;

// The game itself doesn't call these.
public sealed partial class Icon_FlyAD
{
    public void StartFly(float originPosY)
    {
        if (isFlying)
            return;
        Object.LocalPosition = new Vector3(-Edge, originPosY, 0);
        root.SetActive(true);
        isFlying = true;
    }

    public void OnADWatchCB() => EndFly();
}
