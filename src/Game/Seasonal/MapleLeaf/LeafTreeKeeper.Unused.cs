namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class LeafTreeKeeper
{
    public void SetTreeDefault()
    {
        if (Game.InAHomeArea)
            RewardPanel.OrNone()?.Object.SetActive(false);
    }

    public void Event_Test() => Session.Log.Info(":)");

    public void Event_Test_1() => SkeletalAnimation.Play(Waiting);

    public void Event_Test_2() => SkeletalAnimation.Play(Click, loop: false);
}
