namespace Zuvivi.Tutorial;

/// <summary>For templates of lessons: hides controls while their copies are highlighted, and brings them back.</summary>
public sealed partial class TutorMask : Component, MsgMediator
{
    private readonly List<SceneObject> originTargetList = [];

    public List<SceneObject> hightLightUIList { get; } = [];

    public void HandleMsg(int msgId, object? data, Action[] actions) { }

    protected override void OnCreated() => MsgFacade.RegistorMediator(this);

    protected override void OnDestroyed() => MsgFacade.RemoveMediator(this);
}
