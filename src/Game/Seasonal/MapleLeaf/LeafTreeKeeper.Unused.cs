namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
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
