namespace Zuvivi.Hud;

/// <summary>Blocks all input above every panel while the game waits for something.</summary>
public sealed partial class UIMostTopInteractiveMask : Component
{
    private float lifeTime;
    private bool useUpdate;

    [Authored]
    private SceneObject blackBg { get; set; } = null!;

    [Authored]
    private SceneObject iconTxtPanel { get; set; } = null!;

    [Authored]
    private Label UiLabel { get; set; } = null!;

    /// <summary>Made, closed, on first use.</summary>
    public static UIMostTopInteractiveMask Instance =>
        UIManager.GetUIParent(UILayer.MostTop)!.GetBelow<UIMostTopInteractiveMask>(includeInactive: true)
        ?? UIPoolManager
            .Instance!.Spawn("UI_InputBlocker", UIManager.GetUIParent(UILayer.MostTop), active: false)!
            .Get<UIMostTopInteractiveMask>()!;

    public bool IsShowing() => Object.Active;

    public void Open() => Show(null, true, null);

    /// <param name="time">Seconds after which it closes by itself.</param>
    public void Open(float time) => Show("UI/DataLoading", true, time);

    /// <summary>Blocks with nothing to be seen.</summary>
    public void OpenOnlyBlockRaycast() => Show("UI/Net/Wait", false, null);

    public void Close() => SetActive(false);

    protected override void OnFrame()
    {
        if (useUpdate && (lifeTime -= Session.Clock.FrameTime) < 0)
            Close();
    }

    private void Show([Names(ContentKind.Term)] string? term, bool isVisible, float? seconds)
    {
        (useUpdate, lifeTime) = (seconds is not null, seconds ?? 0);
        if (term is not null)
            UiLabel.Text = LocalizedText.Get(term);
        blackBg.SetActive(isVisible);
        iconTxtPanel.SetActive(isVisible);
        SetActive(true);
    }
}
