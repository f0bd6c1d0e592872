namespace Zuvivi.Desktop.Scenes;

/// <summary>The real game at home, some lessons later: stars can be earned, and an item is selected.</summary>
internal sealed class HudScene : Component
{
    private int frames;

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
                Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 350, "Scene");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
                break;
            case 110:
                InLevel_UIEventHandler.Instance?.ShowGoalInfoPanel(0);
                DrawnObject.GetAllDrawnObjects().Find(static item => item.GetTemplateName == "Zuvivi_Grass_0" && !item.InFog)?.Select();
                break;
        }
    }
}
