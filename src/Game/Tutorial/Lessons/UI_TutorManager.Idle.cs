namespace Zuvivi.Tutorial;

public sealed partial class UI_TutorManager
{
    /// <summary>How often the player sent an elf by hand after the first lessons.</summary>
    public int tutorAfterFreshManCount { get; set; }

    [Pending] public void ResetCountDownTimer() { }
    [Pending] public bool IsCurrentTutorShowingTip() => false;
}
