namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class VoskUIManager
{
    public string lastUIName { get; private set; } = "";

    public UIBase? GetUI(string name) => mAllUI.GetValueOrDefault(name);

    public List<string>? GetStack(UIType type) =>
        type switch
        {
            UIType.Screen => stateStack,
            UIType.Popup => popupStack,
            UIType.Tip => tipStatck,
            _ => null,
        };

    public string PeekUI(UIType type) => GetStack(type) is [.., var top] ? top : "";

    public UIType GetTopUIType() =>
        tipStatck.Count > 0 ? UIType.Tip
        : popupStack.Count > 0 ? UIType.Popup
        : stateStack.Count > 0 ? UIType.Screen
        : UIType.None;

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
}
