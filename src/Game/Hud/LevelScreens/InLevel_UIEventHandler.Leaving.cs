namespace Zuvivi.Hud;

// Leaving a level: by its options, or after a win.
public sealed partial class InLevel_UIEventHandler
{
    public void LevelOptionsButtonClicked(bool challengePurchaseRejected)
    {
        // In the first second of a win the button still shows.
        if (Game.CurrentLevel is not { State: LevelStateID.Playing })
            return;
        BouncingArrow.Disable(HelpArrowTypeID.ExitLevel);
        Component_ModalLevelOptions.Show();
    }

    [Pending]
    public void SetUpBringHomeMenuState()
    {
        var panel = CommonUISystem.Instance!.LevelCompletePanel;
        panel.HideBanner();
        panel.HideBackground();
        Game.CurrentLevel!.BringHomeMenuDone();
    }
}
