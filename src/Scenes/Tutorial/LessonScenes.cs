namespace Zuvivi.Scenes;

/// <summary>What lessons and tips show. <c>--run "lesson NAME"</c> and <c>--run "tip ID"</c> show any other.</summary>
public static class LessonScenes
{
    [Scene("button-unlock", Backdrop.Camp, IgnoresEscape = true, NoCloseButton = true)]
    public static void ButtonUnlock() =>
        UIPanel_BtnUnlock.Open(CommonUISystem.Instance!.mainPanel!.btn_chooseLevel!, "Tut/Button/Levels", static () => { });

    [Scene("tip", Backdrop.Camp, IgnoresEscape = true, NoCloseButton = true)]
    public static void Tip()
    {
        TomeTip.SetGuideControl("Tip_ManySleep");
        TomeTip.ShowDialog("Tip_ManySleep");
        var window = CommonUISystem.Instance!.GetOrCreateTipWindow();
        window.Tip!.Advance();
        window.SetData(window.Tip, null);
    }

    [Scene("intro-comic")]
    public static void IntroComic() => World.Current.LoadScene("Scene_GuideStart");
}
