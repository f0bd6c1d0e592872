namespace Zuvivi.Ui;

/// <summary>A tab that can be selected, locked, and marked.</summary>
public sealed class UI_SubTab : Component
{
    private bool _isLock = true;

    [Authored]
    private SceneObject? _go_mainBtn { get; set; }

    [Authored]
    private SceneObject? _go_unselect { get; set; }

    [Authored]
    private SceneObject? _go_select { get; set; }

    [Authored]
    private SceneObject? _go_lock { get; set; }

    [Authored]
    private Label? _label_unselect { get; set; }

    [Authored]
    private Label? _label_select { get; set; }

    [Authored]
    private Label? _label_lock { get; set; }

    [Authored]
    private SceneObject? _go_pip { get; set; }

    /// <summary>What shows while the tab is selected.</summary>
    [Authored(Optional = true)]
    private SceneObject? _attachRoot { get; set; }

    public void SetInfo(int index, string btnName, bool isLock, Action<int>? selectAction)
    {
        Fill(index, btnName, isLock, selectAction);
        SetPip(false);
    }

    public void SetInfo(int index, string btnName, bool isLock, SceneObject? attachRoot, Action<int>? selectAction)
    {
        _attachRoot = attachRoot;
        Fill(index, btnName, isLock, selectAction);
    }

    public void SetState(bool isSelect)
    {
        _attachRoot.TrySetActive(isSelect);
        if (_isLock)
            return;
        _go_select.TrySetActive(isSelect);
        _go_unselect.TrySetActive(!isSelect);
    }

    public void SetPip(bool showPip) => _go_pip.TrySetActive(showPip && !_isLock);

    private void Fill(int index, string btnName, bool isLock, Action<int>? selectAction)
    {
        _isLock = isLock;
        _go_unselect.TrySetActive(!isLock);
        _go_select.TrySetActive(!isLock);
        _go_lock.TrySetActive(isLock);
        foreach (var label in (ReadOnlySpan<Label?>)[_label_unselect, _label_select, _label_lock])
            label.SetText(btnName);
        _go_mainBtn.OnClick(() => selectAction?.Invoke(index));
    }
}
