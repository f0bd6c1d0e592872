namespace Zuvivi.Tutorial;

/// <summary>The input switch of the steps that wait for a plain click, and stacks of screen names with a back rule.</summary>
public sealed class VoskUIManager : SingletonClass<VoskUIManager>, MsgMediator
{
    private readonly List<string> stateStack = [], popupStack = [], tipStatck = [];
    private Routine? resume;

    public VoskUIManager() => MsgFacade.RegistorMediator(this);

    public enum UIType { None, Screen, Popup, Tip }

    public enum UIScreen { None, MainMenu, Garage, SelectMatch, LevelDetail, EventSelect, ActivityMatch, EventBattle, EventBattlePass, EventRank }

    /// <summary>The panels that the stacks may name. The game registers none.</summary>
    public Dictionary<string, UIBase?> mAllUI { get; } = [];

    public string lastUIName { get; private set; } = "";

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

    public UIBase? GetUI(string name) => mAllUI.GetValueOrDefault(name);

    public List<string>? GetStack(UIType type) => type switch { UIType.Screen => stateStack, UIType.Popup => popupStack, UIType.Tip => tipStatck, _ => null };

    public string PeekUI(UIType type) => GetStack(type) is [.., var top] ? top : "";

    public UIType GetTopUIType() => tipStatck.Count > 0 ? UIType.Tip : popupStack.Count > 0 ? UIType.Popup : stateStack.Count > 0 ? UIType.Screen : UIType.None;

    public string GetTopUIName() => PeekUI(GetTopUIType());

    public string GetTopScreenName() => PeekUI(UIType.Screen);

    public void PushUI(UIType type, string name)
    {
        GetStack(type)?.Remove(name);
        GetStack(type)?.Add(name);
    }

    public string PopUI(UIType type)
    {
        string top = PeekUI(type);
        GetStack(type)?.Remove(top);
        return top;
    }

    /// <summary>A pop-up replaces the one before.</summary>
    public void ShowUI(UIType type, string name)
    {
        if (PeekUI(type) == name || !IsKnown(name))
            return;
        if (type == UIType.Popup)
            PopUI(type);
        PushUI(type, name);
    }

    /// <summary>Pops the top of the stack, whatever its name.</summary>
    public void HideUI(UIType type, string name)
    {
        PopUI(type);
        if (IsKnown(name))
            lastUIName = name;
    }

    public void OnBack()
    {
        var (type, name) = (GetTopUIType(), GetTopUIName());
        if (!IsInteractable || type == UIType.None || type == UIType.Screen && name == nameof(UIScreen.MainMenu))
            return;
        if (type == UIType.Screen && name == nameof(UIScreen.Garage))
            NorvikSdk.OnExit();
        else
            HideUI(type, name);
    }

    public void HandleMsg(int msgId, object? data, Action[] actions)
    {
    }

    private bool IsKnown(string name)
    {
        if (!mAllUI.ContainsKey(name))
            Session.Log.Error("No UI object of this name was found: " + name);
        return mAllUI.ContainsKey(name);
    }
}
