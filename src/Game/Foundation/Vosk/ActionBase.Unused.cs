namespace Zuvivi.Vosk;

// Members of the agreed interface that the game itself doesn't use.
public partial class ActionBase
{
    public bool ShowDefaultEaseType() => showEaseType_ && actionEaseType_ == ActionEaseType.eDefault;

    public bool ShowAnimationCurveEaseType() => showEaseType_ && actionEaseType_ == ActionEaseType.eAnimationCurve;
}
