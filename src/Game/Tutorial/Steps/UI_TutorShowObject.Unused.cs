using Zuvivi.Vosk;

namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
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
