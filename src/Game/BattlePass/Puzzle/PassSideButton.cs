namespace Zuvivi.BattlePass;

/// <summary>A HUD icon below the pass button, with a countdown and a marker: the puzzle's or the mystery box's.</summary>
public sealed class PassSideButton : Component
{
    [Authored] private SceneObject pip { get; set; } = null!;

    [Authored] private Label label_countDown { get; set; } = null!;

    public static PassSideButton? Create([Names(ContentKind.Template)] string template, Action click)
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone()?.battlePassContainer is not { } container)
            return null;
        var button = UIPoolManager.Instance?.Spawn(template, container.Children[0])?.Get<PassSideButton>();
        button.OnClick(click);
        return button;
    }

    public void SetPip(bool isShown) => pip.SetActive(isShown);

    public void SetCountDown(string text, bool isShown = true)
    {
        label_countDown.Text = text;
        label_countDown.Object.Parent!.SetActive(isShown);
    }
}
