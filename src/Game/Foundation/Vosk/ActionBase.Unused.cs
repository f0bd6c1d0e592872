namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public partial class ActionBase
{
    public bool ShowDefaultEaseType() => showEaseType_ && actionEaseType_ == ActionEaseType.eDefault;

    public bool ShowAnimationCurveEaseType() => showEaseType_ && actionEaseType_ == ActionEaseType.eAnimationCurve;
}
