using Zuvivi.Vosk;

namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class UI_TutorShowObject
{
    public ActionSequence? EnterAction_ { get; set; }

    public ActionSequence? OutAction_ { get; set; }

    public void RunEnterAction() => EnterTween_ = EnterAction_?.Run(Object);

    public void RunOutAction()
    {
        EnterTween_?.Kill();
        OutAction_?.Run(Object);
    }
}
