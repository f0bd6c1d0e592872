namespace Zuvivi.Tutorial;

// The guide's steps in the camp. They run only when the stored step names one of them: a new player gets the lessons instead.
public static partial class GuidePlayManager
{
    private const float FarZoom = 7.73f;
    private const float NearZoom = 5.66f;
    private const float EggZoom = 4.73f;
    private const float ZoomSeconds = 1.2f;

    private static readonly Vector3 maskPlace = new(5.4542503f, 25.426651f, 0);

    private static readonly Vector2[] fingelMoveShaderPositions =
    [
        new(-5.79575f, 17.37665f),
        new(-3.35575f, 17.92665f),
        new(-2.84575f, 17.27665f),
        new(-5.27575f, 16.74665f),
    ];

    private static readonly Vector2[] singleGridShadowOffset =
    [
        new(-0.34f, -0.47f),
        new(-0.85f, 0.19f),
        new(0.40f, 0.48f),
        new(0.90f, -0.15f),
    ];

    private static Vector3 Decoration => InLevel_UIEventHandler.Instance?.HomeAreaDecoration?.Position ?? default;
    private static UIPanel_MainPanel? MainPanel => CommonUISystem.Instance?.mainPanel.OrNone();

    public static Vector2[]? GetTargetRect(DrawnObject? item) =>
        item.Exists() ? Array.ConvertAll(singleGridShadowOffset, corner => item.Position2D + corner) : null;

    private static void PlayHomeStep()
    {
        if (CameraManager.Instance is not { } camera)
            return;
        if (HidesButtons && GuideSubStep == 0)
            Component_MainIconMove.OfHud?.SetMoveOut();
        My.Play.Timer.Update(Session.Clock.FrameTime, clamp: true);
        switch (guideStep)
        {
            case GUIDE_TOMTIP_WELCOMECAMP:
                PlayWelcome(camera, My.Play.Timer);
                break;
            case GUIDE_BLACK_FINGELMOVE:
                PlayEggs(camera, My.Play);
                break;
            case GUIDE_TOME_ESSENCE:
                PlayEssence(My.Play);
                break;
            case GUIDE_ENTER_LEVEL when MainPanel is { } panel:
                PlayLevelPointer(panel);
                break;
            case GUIDE_WAIT_ENTER_LEVEL when GuideSubStep == 0:
                NextIn(10);
                break;
            case GUIDE_WAIT_ENTER_LEVEL when My.Play.Timer.Done || My.Play.Merges > 2:
                FinishStep(0);
                break;
        }
    }

    private static void PlayWelcome(CameraManager camera, Timer timer)
    {
        switch (GuideSubStep)
        {
            case 0:
            case 1 when camera.State == CameraStateID.Idle:
                (camera.Zoom, camera.Position) = (FarZoom, new Vector3(Decoration.X - 2.67f, Decoration.Y + 19.33f, camera.Z));
                NextIn(ZoomSeconds);
                break;
            case 2:
                camera.Zoom = float.Lerp(FarZoom, NearZoom, timer.PercentElapsed);
                if (timer.Done)
                    FinishSubStep();
                break;
            case 3:
                ShowTip("SD_BabyWelcome");
                break;
            case 4 when timer.Done:
                NextIn(ZoomSeconds);
                break;
            case 5:
                camera.Zoom = float.Lerp(NearZoom, FarZoom, timer.PercentElapsed);
                if (timer.Done)
                    FinishStep(0);
                break;
        }
    }

    private static void PlayEggs(CameraManager camera, StepData play)
    {
        switch (GuideSubStep)
        {
            case 0:
                camera.Zoom = EggZoom;
                camera.SwoopTo(Decoration.X + 3.02f, Decoration.Y + 6.28f, null, 0.075f);
                FinishSubStep();
                break;
            case 1 when camera.State == CameraStateID.Idle:
            case 3 when play.Timer.Done:
                FinishSubStep();
                break;
            case 2:
                ShowTip("SD_ZuviviEggs");
                break;
            case 4:
                play.Items = [.. DrawnObject.GetDefObject(Egg) ?? []];
                ShowMask(play, fingelMoveShaderPositions, null);
                CommonUISystem.Instance?.CreateOrRefreshTipHeadLine("Script/Tips1");
                break;
            case 5 when play.Items.Count == 0 || play.Items.Exists(static egg => !egg.Exists()) || !play.Mask.Exists():
                EndMaskStep(play);
                break;
        }
    }

    private static void PlayEssence(StepData play)
    {
        switch (GuideSubStep)
        {
            case 0:
                play.Monster = Monster.FindAvailableMonster("Zuvivi_Grass_1_Root");
                play.Monster?.SetSortLayer(LessonStage.RaisedLayer);
                Monster.PausedByGuide = play.Monster is not null;
                ShowTip("Tome_Essence");
                CommonUISystem.Instance?.CreateOrRefreshTipHeadLine("Script/Tips2");
                break;
            case 1 when play.Timer.Done:
                FinishSubStep();
                break;
            case 2:
                play.Items = [.. Living(Sprout).Take(1)];
                if (play.Items is [var flower])
                    ShowMask(play, GetTargetRect(flower), flower);
                else
                    FinishSubStep();
                break;
            case 3 when play.WasDoubleTapped || !play.Mask.Exists():
                EndMaskStep(play);
                Monster.PausedByGuide = false;
                play.Monster.OrNone()?.SetDefaultSortLayer();
                if (play.Items.FirstOrDefault().OrNone() is { } target)
                    play.Monster.OrNone()?.DroppedOnPotentialActionObjectFromGuide(target);
                break;
        }
    }

    private static void PlayLevelPointer(UIPanel_MainPanel panel)
    {
        var mask = Component_MainUIMask.Of(panel);
        if (GuideSubStep == 0)
        {
            CommonUISystem.Instance!.CreateOrRefreshTipHeadLine("Script/Tips3");
            mask.SetForceUIWithArrow(panel.btn_chooseLevel!);
            panel.WorldBtn_Arrow_Orange_Bouncing.TrySetActive(false);
            NextIn(5);
        }
        else if (mask.IsTouchMask || mask.TimesEnd || My.Play.Timer.Done)
        {
            mask.Hide();
            panel.WorldBtn_Arrow_Orange_Bouncing.TrySetActive(true);
            FinishStep(0);
        }
    }

    private static void ShowMask(StepData play, Vector2[]? hole, DrawnObject? target)
    {
        MainPanel?.ObjectInfoBar?.GuidePlayShieldButton();
        play.Items.ForEach(static item => item.SetSortLayer(LessonStage.RaisedLayer));
        play.Mask = Globals.CreateFromTemplateAt(LessonStage.FingerTemplate, maskPlace)!.Get<Component_FingelGuide>()!;
        play.Mask.StartPlay(guideStep, GuideSubStep, hole, target);
        FinishSubStep();
    }

    private static void EndMaskStep(StepData play)
    {
        play.Items.ForEach(static item => item.OrNone()?.SetDefaultSortLayer());
        FinishStep(0);
        MainPanel?.ObjectInfoBar?.GuidePlayUnShieldButton();
    }

    private static void ShowTip(string id)
    {
        TomeTip.SetGuideControl(id);
        TomeTip.ShowDialog(id);
        NextIn(1);
    }

    private static void NextIn(float seconds)
    {
        My.Play.Timer.Set(seconds);
        FinishSubStep();
    }
}
