using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Worlds;

public sealed class FogAwayFromCampTests : SavedGameTest
{
    [Test]
    public void OpeningFogCOutsideTheCampDoesNotStartTheLessonOnTheCampsGoals()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("level Level_6_10; wait 2; close");
        var home = LevelDataManager.LevelData[Level.LevelHomeID]!;
        home.ActiveStarGoals.Clear();
        UI_TutorManager.Instance.IsSwitchedOff = false;
        UI_TutorManager.Instance.UpdateTutorState(TutorStep.Tip_HomeLevelGoal, true);
        var area = Board.Instance!.m_fogMap!.FogAreas[FogGroupID.C]!;
        area.m_fogGoal!.SetSatisfactionCount(area.m_fogGoal.TimesToComplete);
        area.Tapped();
        Assert.That(
            (area.isInCompletionPhase, UI_TutorManager.Instance.IsTutoring(), home.ActiveStarGoals.Count),
            Is.EqualTo((true, false, 0))
        );
    }
}
