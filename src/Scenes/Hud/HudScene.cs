using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>The real HUD at home: stars can be earned, and an item is selected.</summary>
internal static class HudScene
{
    [Scene("hud", Backdrop.Camp)]
    public static void Show() => SceneSteps.Play(Steps());

    private static IEnumerator Steps()
    {
        var level = Game.CurrentLevel!.Data!;
        foreach (var group in new[] { FogGroupID.A0, FogGroupID.C })
            if (Board.Instance!.m_fogMap!.FogAreas[group] is { m_fogGoal: { } goal } area)
            {
                goal.isFull = true;
                area.Tapped();
            }
        yield return Wait.Seconds(1);
        level.ActiveStarGoals[2].SatisfyOnce();
        level.ActiveStarGoals[1].Skip();
        level.ActiveStarGoals[0].Skip();
        CommonUISystem.Instance!.mainPanel!.GoalContainer!.FullStar1Clicked();
        Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 350, "Scene");
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
        yield return Wait.Seconds(0.8f);
        InLevel_UIEventHandler.Instance!.ShowGoalInfoPanel(0);
        var elf = MatchObjectDefinition.GetDefinition("Zuvivi_Grass_1_Root")!.CreateInstance()!;
        elf.SetRootPosition(13, 17);
        elf.Select();
        Board.Instance!.DeadCells.FirstOrDefault()?.DeathComponent?.TryShowMeterFromPlayerTouch();
    }
}
