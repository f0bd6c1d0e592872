using System.Collections;

namespace Zuvivi.Hud;

/// <summary>A celebration with a title. Without a description it ends by itself, otherwise by a click.</summary>
public sealed class Component_VictoryPopup : Component
{
    private const float HeaderSeconds = 1.5f;
    private const float BulletSeconds = 0.5f;

    private bool inputEnabled;
    private Action? _onPopupHidden;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    [Authored]
    private SceneObject bulletPanel { get; set; } = null!;

    public void Show(string titleText, string descriptionText, Action? onHidden)
    {
        (title.Text, description.Text, _onPopupHidden, inputEnabled) = (titleText, descriptionText, onHidden, false);
        bulletPanel.SetActive(false);
        SetActive(true);
        StopAllRoutines();
        StartRoutine(Play(descriptionText.Length > 0));
    }

    public void Hide()
    {
        SetActive(false);
        _onPopupHidden?.Invoke();
    }

    protected override void OnFrame()
    {
        if (inputEnabled && Input.WasPointerPressed)
            Hide();
    }

    private IEnumerator Play(bool showBulletPoints)
    {
        Tween.PunchScale(title.Object, "Play");
        yield return Wait.Seconds(HeaderSeconds);
        if (!showBulletPoints)
        {
            Hide();
            yield break;
        }
        bulletPanel.SetActive(true);
        yield return Wait.Seconds(BulletSeconds);
        inputEnabled = true;
    }
}
