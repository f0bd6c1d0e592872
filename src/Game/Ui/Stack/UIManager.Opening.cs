namespace Zuvivi.Ui;

// Opening panels, and what that does to the open ones.
public sealed partial class UIManager
{
    // What opens later than this after a click or a key isn't the answer to it.
    private const double LongestAnswer = 1;

    public static void Show(ModalDialogDefinition definition, ShowUIType showType = ShowUIType.AddFirst, bool hideFirstUI = true) =>
        Instance?.OpenUIPanel(definition, UILayer.Popup, showType, hideFirstUI);

    public static void Show(
        ModalDialogDefinition definition,
        UILayer layer,
        ShowUIType showType = ShowUIType.AddFirst,
        bool hideFirstUI = true
    ) => Instance?.OpenUIPanel(definition, layer, showType, hideFirstUI);

    /// <summary>Opens the panel that a definition names, and fills it from the definition.</summary>
    /// <param name="hideFirstUI">Hides the open panels until this one is closed.</param>
    public PopupUIBase? OpenUIPanel(
        ModalDialogDefinition? definition,
        UILayer layer = UILayer.Normal,
        ShowUIType showType = ShowUIType.AddFirst,
        bool hideFirstUI = true
    )
    {
        if (definition is null)
            return null;
        if (showType == ShowUIType.RefreshSame && RefreshSame(definition.TemplateName, Refill) is { } same)
            return same;
        return Open(definition.TemplateName, layer, showType, hideFirstUI, panel =>
            panel.Get<IModalDialog>()?.InitFromDefinition(definition)
        );

        void Refill(PopupUIBase panel)
        {
            if (!panel.IsInit)
                panel.InitPanel();
            panel.Get<IModalDialog>()?.InitFromDefinition(definition);
        }
    }

    /// <summary>Opens a panel by its template, with what it is to show.</summary>
    public PopupUIBase? OpenUIPanel(
        [Names(ContentKind.Panel)] string path,
        UILayer layer = UILayer.Normal,
        ShowUIType showType = ShowUIType.AddFirst,
        bool hideOpenUI = true,
        PopupUIBaseData? afferentData = null
    )
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (showType == ShowUIType.RefreshSame && RefreshSame(path, Fill) is { } same)
            return same;
        return Open(path, layer, showType, hideOpenUI, panel =>
        {
            // It will stay empty.
            if (panel.Get<IModalDialog>() is not null)
                Session.Log.Warning($"{path} is a dialog: open it by a definition.");
            Fill(panel);
        });

        void Fill(PopupUIBase panel)
        {
            if (afferentData is not null)
                panel.InitFromAfferentData(afferentData);
        }
    }

    /// <summary>Opens a panel that exists already.</summary>
    public void OpenUIPanel(PopupUIBase panel, ShowUIType showType = ShowUIType.AddFirst, bool hideOpenUI = true) =>
        ProcessOpenUI(panel, showType, hideOpenUI, 0);

    /// <summary>Puts a panel on the stack and shows it once the others have made room.</summary>
    public void ProcessOpenUI(PopupUIBase? panel, ShowUIType showType, bool hideOpenUI, float startDelayTime = 0)
    {
        if (!panel.Exists())
            return;
        isShowingPanel = true;
        if (panel.Object.Active)
            panel.Object.SetActive(false);
        if (!panel.IsInit)
            panel.InitPanel();
        if (panel._templateName.Length == 0)
            panel.SetUITemplateName(panel.Name);
        (panel.IsOpenedAnew, panel.IsUnasked) = (true, My.IsUnasked || Session.Clock.UnscaledTime - Input.UsedAt > LongestAnswer);
        // Who opens panels of their own has arrived.
        if (!panel.IsUnasked && !HasUIInStack)
            InputManager.NotePlay();
        // Whoever clicks on has read it, and it would lie over the panel's text.
        if (!panel.IsUnasked && PressRouter.Instance.HasPressedSince(Toast.ShownAt))
            Toast.Hide();
        Call(panel, static panel => panel.OnRefresh());
        if (panel.useBlur)
            UseBgBlur();

        // One that is open already comes to its new place; the stack holds each panel once.
        uiList.Remove(panel);
        float delay = startDelayTime;
        if (HasUIInStack)
        {
            if (panel._uiPriority == UIPriority.Unique)
                showType = ShowUIType.RemoveAll;
            switch (showType)
            {
                case ShowUIType.AddLast:
                    uiList.AddLast(panel);
                    return;
                case ShowUIType.RemoveAll:
                    delay = CycleAll();
                    break;
                case ShowUIType.ReplaceFirst:
                    delay = HideAndRelease(TakeFirst());
                    if (hideOpenUI)
                        delay = Math.Max(delay, HideAllAndNotCycle());
                    break;
                default:
                    if (
                        panel._uiMultiOpenType == UIMultiOpenType.OnlyOne
                        && uiList.First!.Value is var top
                        && top._templateName == panel._templateName
                    )
                        delay = HideAndRelease(TakeFirst());
                    else
                        delay = hideOpenUI ? HideAllAndNotCycle() : 0;
                    break;
            }
        }
        isShowingPanel = true;
        uiList.AddFirst(panel);
        // Drawn over the others of its layer.
        panel.Object.PlaceInParent = int.MaxValue;
        My.Opening = StartRoutine(ShowStackFirstUI(delay));
    }

    /// <summary>A kept or a new panel, hidden, under its layer.</summary>
    public PopupUIBase? GetOrCreateUIPanel(string path, UILayer layer)
    {
        var parent = GetUIParent(layer);
        if (TakeKept(path) is { } made)
        {
            made.SetParent(parent, keepWorldPlace: false);
            // The lessons' layer has a camera of its own.
            if (parent is not null && made.Layer != parent.Layer)
                made.SetLayerOfTree(parent.Layer);
        }
        else
        {
            made = UIPoolManager.Instance?.Spawn(path, parent, false);
            if (made is null)
                return null;
            if (layer == UILayer.UITutor)
                made.SetLayerOfTree(Layers.Index("TutorUI"));
        }
        if (made.Get<PopupUIBase>() is { } panel)
            return panel;
        Session.Log.Warning($"{path} has no PopupUIBase");
        return null;
    }

    private PopupUIBase? Open(string path, UILayer layer, ShowUIType showType, bool hideOpenUI, Action<PopupUIBase> fill)
    {
        if (GetOrCreateUIPanel(path, layer) is not { } panel)
            return null;
        panel.SetUIInfo(path);
        if (!panel.IsInit)
            panel.InitPanel();
        fill(panel);
        ProcessOpenUI(panel, showType, hideOpenUI);
        PlayPageFlip(0);
        return panel;
    }

    /// <summary>Closes all that lies over the topmost open panel of a template, and fills that one anew.</summary>
    /// <returns>Null when there is no such panel; then nothing has happened.</returns>
    private PopupUIBase? RefreshSame(string path, Action<PopupUIBase> fill)
    {
        if (!HasUIInStack || !TryGetUI(path, out var same))
            return null;
        float delay = 0;
        while (uiList.First is { Value: var top } && top != same)
        {
            TakeFirst();
            if (top.Exists())
                delay = Math.Max(delay, top.isShowUI ? HideAndRelease(top) : ReleaseAtOnce(top));
        }
        Call(same, static panel => panel.OnHideBegin());
        Call(same, static panel => panel.OnHideEnd());
        Call(same, static panel => panel.OnRemove());
        Call(same, fill);
        same.IsOpenedAnew = true;
        Call(same, static panel => panel.OnRefresh());
        StartRoutine(ShowStackFirstUI(delay));
        return same;
    }

    private static SceneObject? TakeKept(string path)
    {
        if (!panelDict.TryGetValue(path, out var kept))
            return null;
        while (kept.Count > 0)
        {
            var first = kept[0];
            kept.RemoveAt(0);
            My.KeptInOrder.Remove((path, first));
            if (first.Exists())
                return first;
        }
        return null;
    }

    // The first sound of the bundle is for opening, the second for closing.
    private static void PlayPageFlip(int place)
    {
        if (AudioManager.SFX_Bundle_PageFlipSound is { } sounds && sounds.Count > place)
            AudioManager.Play(sounds[place]);
    }
}
