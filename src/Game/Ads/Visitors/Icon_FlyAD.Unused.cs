namespace Zuvivi.Ads;

// Members of the agreed interface that the game itself doesn't use.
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
