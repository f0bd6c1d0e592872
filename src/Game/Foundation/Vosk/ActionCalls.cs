/*
 * Steps that act at one moment or just take up time. They add a callback or a pause to the parent
 * timeline and return null, so running one without a timeline does nothing. ActionCall does the
 * adding and leaves the effect to the virtual Call, which runs when the timeline gets there, not
 * when it is built.
 */
namespace Zuvivi.Vosk;

/// <summary>A step that only runs a callback. It needs a timeline.</summary>
public abstract class ActionCall : ActionBase
{
    protected ActionCall() => showParallelProperty_ = showEaseType_ = showDelayTime_ = false;

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        // The object must exist while the timeline is built, or no call is added. It can still be
        // gone by the time the call runs, so a Call that uses it has to check again.
        if (obj.Exists())
            parentSequence?.AddCall(() => Call(obj));
        return null;
    }

    protected virtual void Call(SceneObject obj) { }
}

public sealed class Action_Common_DelayTime : ActionBase
{
    public Action_Common_DelayTime() => showParallelProperty_ = showEaseType_ = false;

    public override string ActionTypeName => "延时行为";

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        // The inherited delayTime_ is the length of the pause here. The object and isParallel_
        // play no part.
        parentSequence?.AddInterval(delayTime_);
        return null;
    }
}

public sealed class Action_Common_CustomLog : ActionCall
{
    public string logInfo = "";

    public Action_Common_CustomLog() => showParallelProperty_ = true;

    public override string ActionTypeName => "自定义LOG行为";

    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null)
    {
        if (!isParallel_)
            return base.GetAndLinkTween(obj, parentSequence);
        // Insert takes a motion, so the log call is wrapped in a small timeline of its own. This
        // branch doesn't ask whether the object exists, unlike the base.
        parentSequence?.Insert(parallelTime_, new Timeline().AddCall(() => Session.Log.Info(logInfo)));
        return null;
    }

    protected override void Call(SceneObject obj) => Session.Log.Info(logInfo);
}

public sealed class Action_SceneObject_ActivateOrDeActivate : ActionCall
{
    public bool activate = true;

    /// <summary>Toggles the object's state instead.</summary>
    public bool reverseSet;

    public override string ActionTypeName => "SceneObject/激活与解除激活";

    protected override void Call(SceneObject obj) => obj.OrNone()?.SetActive(reverseSet ? !obj.Active : activate);
}

public sealed class Action_Common_ChangeScene : ActionCall
{
    public string scenePath_ = "";

    public override string ActionTypeName => "场景跳转行为";

    protected override void Call(SceneObject obj) => World.Current.LoadScene(scenePath_);
}

public sealed class Action_SceneObject_Destory : ActionCall
{
    /// <summary>
    /// The target is separate from the object that the step runs on. Null destroys nothing.
    /// </summary>
    public SceneObject? WillDestorySceneObject_;

    public Action_SceneObject_Destory() => showDelayTime_ = true;

    public override string ActionTypeName => "SceneObject/销毁";

    /// <summary>
    /// The delay goes to DestroyAfter and is not added to the timeline, so later steps don't wait
    /// for it.
    /// </summary>
    protected override void Call(SceneObject obj) => WillDestorySceneObject_.OrNone()?.DestroyAfter(delayTime_);
}

/// <summary>Names a window for an editor. It does nothing.</summary>
public abstract class ActionWindow : ActionCall
{
    public string layerName_ = "";
    public string windowName_ = "";

    /// <summary>
    /// Skips the base method, so not even an empty call reaches the timeline.
    /// </summary>
    public override Motion? GetAndLinkTween(SceneObject? obj, Timeline? parentSequence = null) => null;
}

public sealed class Action_Common_CreateWindow : ActionWindow
{
    public override string ActionTypeName => "UI相关/创建窗体行为";
}

public sealed class Action_Common_RemoveWindow : ActionWindow
{
    public override string ActionTypeName => "UI相关/释放窗体行为";
}

public sealed class Action_Common_NotifyWindowRunOutAction : ActionWindow
{
    public override string ActionTypeName => "UI相关/通知窗体离场行为";
}
