namespace Zuvivi.Tutorial;

/// <summary>The input switch of the steps that wait for a plain click, and stacks of screen names with a back rule.</summary>
public sealed partial class VoskUIManager : SingletonClass<VoskUIManager>, MsgMediator
{
    private readonly List<string> stateStack = [];
    private readonly List<string> popupStack = [];
    private readonly List<string> tipStatck = [];
    private Routine? resume;

    public VoskUIManager() => MsgFacade.RegistorMediator(this);

    public enum UIType
    {
        None,
        Screen,
        Popup,
        Tip,
    }

    public enum UIScreen
    {
        None,
        MainMenu,
        Garage,
        SelectMatch,
        LevelDetail,
        EventSelect,
        ActivityMatch,
        EventBattle,
        EventBattlePass,
        EventRank,
    }

    /// <summary>The panels that the stacks may name. The game registers none.</summary>
    public Dictionary<string, UIBase?> mAllUI { get; } = [];

    public bool IsInteractable { get; private set; } = true;

    /// <summary>Lessons and panels share one tree.</summary>
    public SceneObject? GetUIRoot() => UIManager.Instance?.Object.Root;

    public void DisableUIInteractable(float resumeTime)
    {
        SetUIInteractable(false);
        resume = DelayInvoke.DelayDo(() => IsInteractable = true, resumeTime);
    }

    public void SetUIInteractable(bool state)
    {
        resume?.Stop();
        IsInteractable = state;
    }

    public void HandleMsg(int msgId, object? data, Action[] actions) { }

    private bool IsKnown(string name)
    {
        if (!mAllUI.ContainsKey(name))
            Session.Log.Error("No UI object of this name was found: " + name);
        return mAllUI.ContainsKey(name);
    }
}
