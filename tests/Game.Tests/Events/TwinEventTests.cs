namespace Zuvivi.Tests.Events;

public sealed class TwinEventTests() : EventTypeTest("Mirror", "2027-01-30 10:00:00Z")
{
    private const string Main = "Level_Event_Mirror", Sub = "Level_Event_Mirror2", Traveller = "Mushroom_5";

    private static SceneObject PortalButton => Hud.GetBelow<TwinButton>()!.Face;

    private static List<Component_FogArea> Areas => [.. Board.Instance!.m_fogMap!.FogAreas.Values];

    private static Goal Harvests => Game.CurrentLevel!.Data!.AllGoalsIDMap["C1"]!;

    [Test]
    public void ThePortalOpensLastCarriesItemsAndBothLevelsShareTheirGoals()
    {
        Enter();
        game.Click(PortalButton);
        game.Panel<UIPanel_CommonPopupSmall>();
        game.Run("close");
        Assert.That((Game.CurrentLevelID, Areas.Count), Is.EqualTo((Main, 10)));

        var cloud = Board.Instance!.m_fogMap!.FogAreas[FogGroupID.Portal]!.Fog[0];
        LookAt(cloud);
        game.Host.Hand.Tap(cloud.Position3D);
        game.Panel<UIPanel_CommonPopupSmall>();

        game.Run("close; event-unfog");
        game.Panel<UIPanel_CommonPopupSmall>();
        // Left while the portal's fog is still there.
        RestartAndEnter();
        game.Until(static () => Areas.Count == 0);
        game.Run("wait 3; close");
        Put(Traveller, 9, 8);
        Put(Traveller, 10, 9);
        Harvests.SetSatisfactionCount(4);
        int living = Board.Instance!.LivingCells.Count;
        game.Click(PortalButton);
        game.Click(PortalButton);
        WaitFor(Sub);
        Assert.That((Items(Traveller).Count, Harvests.TimesDoneSoFar), Is.EqualTo((2, 4)));
        Assert.That(EventRecorder.GetTwinEventLivingCellCount(Event, isMainLevel: true), Is.EqualTo(living));
        Harvests.SetSatisfactionCount(9);

        RestartAndEnter();
        Assert.That((Items(Traveller).Count, Harvests.TimesDoneSoFar), Is.EqualTo((0, 9)));
        game.Click(PortalButton);
        WaitFor(Sub);
        Assert.That((Items(Traveller).Count, Harvests.TimesDoneSoFar), Is.EqualTo((2, 9)));
        game.Click(PortalButton);
        WaitFor(Main);
    }
}
