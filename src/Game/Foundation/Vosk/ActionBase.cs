using System.Text;

namespace Zuvivi.Vosk;

/// <summary>Where a step's easing comes from.</summary>
public enum ActionEaseType
{
    eDefault = 0,
    eAnimationCurve = 1,
}

/// <summary>A curve through points, straight between them.</summary>
public sealed class EaseCurve(params (float Time, float Value)[] keys)
{
    public (float Time, float Value)[] Keys { get; } = keys;

    public float At(float time)
    {
        int next = Array.FindIndex(Keys, key => key.Time >= time);
        if (next <= 0)
            return Keys.Length == 0 ? time
                : next < 0 ? Keys[^1].Value
                : Keys[0].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        return from.Value + (to.Value - from.Value) * (time - from.Time) / (to.Time - from.Time);
    }
}

/// <summary>A step of a game action: data that becomes a piece of a timeline for the object it is run on.</summary>
public partial class ActionBase
{
    // The data's numbers stand for families of three: in, out, in and out. Number 0 is unset, 1 even.
    private static readonly EaseKind[] families =
    [
        EaseKind.SineIn,
        EaseKind.QuadIn,
        EaseKind.CubicIn,
        EaseKind.QuartIn,
        EaseKind.QuintIn,
        EaseKind.ExpoIn,
        EaseKind.CircIn,
        EaseKind.ElasticIn,
        EaseKind.BackIn,
        EaseKind.BounceIn,
    ];

    public bool showParallelProperty_ = true;
    public bool showEaseType_ = true;
    public bool showDelayTime_ = true;
    public string splitStr_ = "";

    /// <summary>Starts at a time of its own, beside the other steps.</summary>
    public bool isParallel_;

    public float parallelTime_;
    public ActionEaseType actionEaseType_;
    public int easeType_;
    public EaseCurve? easeAnimationCurve_;
    public float delayTime_;

    /// <summary>What an editor calls the step.</summary>
    public virtual string ActionTypeName => "GameActionBase";

    /// <summary>Plays the step alone. Steps that are no motion do nothing then.</summary>
    public virtual Motion? Run(SceneObject? obj, Motion? LastAppendTween = null) => GetAndLinkTween(obj);

    public virtual void GetDebugInfo(StringBuilder sb, SceneObject go) =>
        sb.AppendLine($"<color=#{(IsApplyToCreate(go) ? "00ff00" : "ff0000")}>{GetType().Name}({ActionTypeName})</color>");

    /// <summary>Builds what the step does to an object, and adds it to the timeline it belongs to.</summary>
    public virtual Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null) => null;

    public virtual bool IsApplyToCreate(SceneObject obj) => true;

    public virtual ActionBase Clone()
    {
        var copy = (ActionBase)MemberwiseClone();
        if (easeAnimationCurve_ is not null)
            copy.easeAnimationCurve_ = new EaseCurve([.. easeAnimationCurve_.Keys]);
        return copy;
    }

    protected EaseKind Ease =>
        easeType_ switch
        {
            >= 2 and < 32 => families[(easeType_ - 2) / 3] + (easeType_ - 2) % 3,
            0 => EaseKind.QuadOut,
            _ => EaseKind.Linear,
        };

    /// <summary>Sets easing and delay, and puts the motion in its place.</summary>
    protected Motion Link(Motion motion, Timeline? parent, bool mayUseCurve = true)
    {
        if (mayUseCurve && actionEaseType_ == ActionEaseType.eAnimationCurve)
            _ = easeAnimationCurve_ is { } curve ? motion.SetEase(curve.At) : motion.SetEase(EaseKind.QuadOut);
        else
            motion.SetEase(Ease);
        motion.SetDelay(delayTime_);
        if (isParallel_)
            parent?.Insert(parallelTime_, motion);
        else
            parent?.Append(motion);
        return motion;
    }
}
