namespace Zuvivi.Cloud;

/// <summary>Lets the player write a folder's path, on a desktop that has no dialog for choosing one.</summary>
public sealed class UIPanel_FolderPath : PopupUIBase, IModalDialog
{
    private Action<string?>? picked;

    [Authored]
    private InputField input { get; set; } = null!;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        Answer(null);
        picked = (definition as FolderPathDefinition)?.Picked;
        input.Value = "";
    }

    public override void OnShowEnd() => input.TakeFocus();

    [Authored]
    public void Choose()
    {
        if (input.Value.Trim().Length == 0)
            return;
        Answer(PathOf(input.Value.Trim()));
        ClickCloseBtnEvent();
    }

    /// <summary>However the panel was closed, the caller's callback runs.</summary>
    public override void OnRemove() => Answer(null);

    protected override void OnDestroyed() => Answer(null);

    // A file manager copies "file:///home/fern/a%20folder", and a shell knows "~".
    private static string PathOf(string written) =>
        written.StartsWith("file:", StringComparison.Ordinal) && Uri.TryCreate(written, UriKind.Absolute, out var link)
            ? link.LocalPath
            : Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.UserProfile),
                written.StartsWith("~/", StringComparison.Ordinal) ? written[2..] : written
            );

    private void Answer(string? path)
    {
        var asked = picked;
        picked = null;
        asked?.Invoke(path);
    }
}
