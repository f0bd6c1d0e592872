namespace Zuvivi.Tutorial;

// Which presses are for a lesson. What wasn't meant for it reaches what lies below.
public sealed partial class UI_TutorManager : IPressCover
{
    private UIPanel_TomeTipDialog Text => UI_TutorLayer_.guideTomeTipDlg;

    bool IPressCover.IsPartOfCover(SceneObject hit) =>
        hit == UI_TutorLayer_.MaskLayer_.Object || hit == Text.Object || hit.GetAbove<UIPanel_BtnUnlock>() is not null;

    PressAnswer IPressCover.Answer(Press press)
    {
        var answer = Text.IsOpen ? AnswerOfText(press) : GetCureentRunningIndexData() switch
        {
            UI_TutorBtnUnlock => AnswerOfBanner(press),
            UI_TutorTouchUIObjet => AnswerOfLight(press),
            UI_TutorShowWorldMask step => step.MayBeLeft && WorldMask?.ItemInTheDark() is not null ? PressAnswer.IsDone : PressAnswer.Stays,
            // Between its steps a lesson takes no input, but the hand may have been on its way when it began.
            _ => press.WasUnderWayAt(lessonBegunAt) && IsForBoard(press) ? PressAnswer.Waits : PressAnswer.Stays,
        };
        return answer == PressAnswer.Waits && !MayWait(press) ? PressAnswer.Stays : answer;
    }

    void IPressCover.GiveWay(Press press, bool isDone)
    {
        if (GetCureentRunningIndexData() is UI_TutorBtnUnlock banner && press.Control is null)
        {
            banner.GiveWay();
            return;
        }
        InputManager.NotePlay();
        if (!isDone)
        {
            Order.PutOff();
            return;
        }
        var (isText, lesson) = (Text.IsOpen, CurrentTutorName);
        Text.TurnPage();
        if (isText && press.Control is null)
            return;
        // That was its last text, but it may still wait for a moment.
        if (CurrentTutorName == lesson)
            FinishCurrentTutor();
        if (!isText)
            Order.FreeBoard();
    }

    // Who does at once what the text asks for loses no click and no drag.
    private PressAnswer AnswerOfText(Press press)
    {
        if (!press.IsDrag && Keeps(press.Item))
            return PressAnswer.Stays;
        if (!press.IsBlindTo(Text.OpenedAt) && Text.Tip is { OnLastPage: true } && press is { Control: null, Item: { } item } && !Text.IsCovered(press.From) && WillLetUse(item))
            return PressAnswer.IsDone;
        var answer = Text.Answer(press);
        return answer != PressAnswer.IsDone ? answer
            : !IsLastStep ? PressAnswer.Waits
            : press.Control is null ? IsBoardLocked ? PressAnswer.Stays : answer
            : Order.IsFollowedAtOnce ? PressAnswer.Stays : answer;
    }

    // While the new button flies to its place, nothing else is held up.
    private PressAnswer AnswerOfBanner(Press press) => !UIManager.HasUI || press.Control is null && IsForBoard(press) ? PressAnswer.Waits : PressAnswer.Stays;

    // Nobody is made to click the lit control. While nothing is darkened, the HUD and the view look free, and are.
    private PressAnswer AnswerOfLight(Press press)
    {
        bool isFree = press.Control is null ? press.Item is { Dead: false, InFog: false } || press.IsDrag && UI_TutorLayer_.MaskLayer_.Alpha == 0 : UI_TutorLayer_.MaskLayer_.Alpha == 0;
        return isFree && !UIManager.HasUI ? PressAnswer.IsDone : PressAnswer.Stays;
    }

    private bool IsForBoard(Press press) => press.IsDrag || press.IsBlindTo(lessonBegunAt);

    /// <summary>The lesson can come again, or go on when the hand is free.</summary>
    private bool MayWait(Press press)
    {
        if (GetCureentRunningIndexData() is UI_TutorBtnUnlock && press.Control is null)
            return true;
        // It would open over the button's panel, or never come while the player looks around.
        bool wouldReturn = press.Control is null ? press.Item is null && Order.IsResumed : Order.IsFollowedAtOnce;
        return !wouldReturn && !IsBoardLocked && !UIManager.HasUI && Order.Running is { IsTold: false };
    }
}
