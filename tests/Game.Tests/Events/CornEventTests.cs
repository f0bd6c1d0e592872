namespace Zuvivi.Tests.Events;

public sealed class CornEventTests() : EventTypeTest("Hens", "2027-01-19 10:00:00Z")
{
    private static Corn First => CornEventManager.Instance.cornList[0];

    private int Total => EventRecorder.GetTotalCornPoint(Event);

    [Test]
    public void MergesNearACornMakeItGrowAndNoGrainIsLost()
    {
        Enter();
        game.Run("clear items");
        Assert.That(CornEventManager.Instance.cornList, Has.Count.EqualTo(1));
        Merge(3);
        game.Until(() => Total == 2);
        Merge(1);
        game.Run("wait 4");
        Assert.That((First.point, Total), Is.EqualTo((1, 2)), "four cells below the corn is too far");

        for (int i = 0; i < 20; i++)
            First.AddOnePoint();
        Assert.That(First.point, Is.EqualTo(15), "it takes no more until it has grown");
        game.Until(static () => Items("Ev_Corn_2").Count == 1);

        RestartAndEnter(kill: true);
        Assert.That((First.cornObj.GetTemplateName, First.point, Total), Is.EqualTo(("Ev_Corn_2", 15, 30 + 60)));
    }

    [Test]
    public void AFullGrownCornPaysTwoRewardsAndGoes()
    {
        Enter();
        var corn = First;
        game.Until(() =>
        {
            corn.AddOnePoint();
            return corn.point == 75;
        });
        game.Until(() => corn.IsAtTopLevel);
        game.Run("wait 30");
        game.Until(() => !corn.cornObj.Exists() && Total == 600);
        Assert.That(
            (InOrbs("Ev_Hens_Giver_2"), InOrbs("Ev_Hens_Find_4"), EventRecorder.GetCornGarinNumToCreate(Event)),
            Is.EqualTo((1, 1, 0))
        );

        RestartAndEnter(kill: true);
        Assert.That((InOrbs("Ev_Hens_Giver_2"), InOrbs("Ev_Hens_Find_4"), Total), Is.EqualTo((1, 1, 600)));
    }

    [Test]
    public void TheFirstKeyFogBringsTheTipAndAnotherCorn()
    {
        Enter();
        ReadTip("Tip_Event_Corn", static () => CloudDungeon.UnlockCloudDungeon(FogGroupID.Key_A1));
        game.Run("heal");
        game.Until(static () => CornEventManager.Instance.cornList.Count == 2);
    }

    private void Merge(int row)
    {
        var (target, _, dragged) = (Put("Mushroom_1", 9, row), Put("Mushroom_1", 10, row), Put("Mushroom_1", 7, 2));
        LookAt(target);
        game.Host.Hand.Drag(dragged.Position3D, target.Position3D);
        game.Until(static () => Items("Mushroom_1").Count == 0);
    }
}
