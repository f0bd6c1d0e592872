namespace Zuvivi.Vosk;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ActionSequence
{
    public bool showLoopType() => loopTime_ != 1;

    public int getActionCount() => tweenList_.Count;
}
