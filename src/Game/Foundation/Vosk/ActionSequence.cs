/*
 * Builds one timeline out of a list of steps, which may be sequences themselves. Each step links
 * itself into that timeline, so the results of the steps are ignored.
 */
namespace Zuvivi.Vosk;

/// <summary>Steps one after another, or beside each other.</summary>
public sealed partial class ActionSequence : ActionBase
{
    public int loopTime_ = 1;
    public MotionLoop loopType_;
    public List<ActionBase> tweenList_ = [];

    public ActionSequence() { }

    public ActionSequence(bool showPP) => (showParallelProperty_, showDelayTime_) = (showPP, false);

    public override string ActionTypeName => "序列行为";

    public override Motion? Run(SceneObject? obj, Motion? LastAppendTween = null)
    {
        // The cast holds because a sequence without a parent returns its own timeline. If the
        // object is gone this is null, and LastAppendTween isn't appended.
        var made = (Timeline?)GetAndLinkTween(obj);
        if (LastAppendTween is not null)
            made?.Append(LastAppendTween);
        return made;
    }

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        if (!obj.Exists())
            return null;
        var made = new Timeline();
        // An empty sequence still gives a timeline with some length, returned without being linked
        // to the parent.
        if (tweenList_.Count == 0)
            return made.AddInterval(0.1f);
        if (loopTime_ != 1)
            made.SetLoops(loopTime_, loopType_);
        foreach (var step in tweenList_)
            step.GetAndLinkTween(obj, made);
        // Ease, delay and parallel placement of the sequence itself apply only when it is nested.
        return parentSequence is null ? made : Link(made, parentSequence, mayUseCurve: false);
    }

    public override bool IsApplyToCreate(SceneObject obj) => tweenList_.TrueForAll(step => step.IsApplyToCreate(obj));

    public override ActionBase Clone()
    {
        var copy = (ActionSequence)base.Clone();
        // The base copy shares the list, so the steps are cloned too.
        copy.tweenList_ = tweenList_.ConvertAll(step => step.Clone());
        return copy;
    }
}
