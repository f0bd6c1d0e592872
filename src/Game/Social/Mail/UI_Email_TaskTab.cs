namespace Zuvivi.Social;

/// <summary>A tab with one look for selected and one for not.</summary>
public sealed class UI_Email_TaskTab : UIBase
{
    [Authored]
    private SceneObject clickSprite { get; set; } = null!;

    [Authored]
    private SceneObject unclickSprite { get; set; } = null!;

    public void SetTaskTabState(bool isClick)
    {
        if (!IsInit)
            InitPanel();
        clickSprite.SetActive(isClick);
        unclickSprite.SetActive(!isClick);
    }
}
