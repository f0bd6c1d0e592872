namespace Zuvivi.Scenes;

/// <summary>The real game at home, some lessons later: stars can be earned, and an item is selected.</summary>
internal sealed class HudScene : Component
{
    private int frames;

    [Scene("hud", Backdrop.None)]
    public static void Show()
    {
        AppLoader.StartGame();
        new SceneObject("HUD scene") { StaysOnSceneChange = true }.Add<HudScene>();
    }

    protected override void OnFrame()
    {
        if (Game.GameState != GameStateID.InLevel || Game.CurrentLevel?.Data is not { } level || Board.Instance?.m_fogMap is not { } fog)
            return;
        switch (++frames)
        {
            case 5:
                foreach (var group in new[] { FogGroupID.A0, FogGroupID.C })
                    if (fog.FogAreas[group] is { m_fogGoal: { } goal } area)
                    {
                        goal.isFull = true;
                        area.Tapped();
                    }
                break;
            case 60:
                level.ActiveStarGoals[2].SatisfyOnce();
                level.ActiveStarGoals[1].Skip();
                level.ActiveStarGoals[0].Skip();
                CommonUISystem.Instance?.mainPanel.OrNone()?.GoalContainer.OrNone()?.FullStar1Clicked();
                Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 350, "Scene");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
                break;
            case 110:
                InLevel_UIEventHandler.Instance?.ShowGoalInfoPanel(0);
                var elf = MatchObjectDefinition.GetDefinition("Zuvivi_Grass_1_Root")!.CreateInstance()!;
                elf.SetRootPosition(13, 17);
                elf.Select();
                Board.Instance.DeadCells.FirstOrDefault()?.DeathComponent?.TryShowMeterFromPlayerTouch();
                break;
        }
    }
}
