namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public sealed partial class ActionSequence
{
    public bool showLoopType() => loopTime_ != 1;

    public int getActionCount() => tweenList_.Count;
}
