namespace Zuvivi.Seasonal;

/// <summary>A cell of an activity's reward list: still to come, collected or locked.</summary>
public sealed class UI_Activity_MoonRewardItem : UIBase
{
    private Action? clickCB;

    [Authored]
    private SceneObject upArrow { get; set; } = null!;

    [Authored]
    private SceneObject collectedBg_blue { get; set; } = null!;

    [Authored]
    private SceneObject collectedBg_orange { get; set; } = null!;

    [Authored]
    private SpriteWidget unCollectedBg { get; set; } = null!;

    [Authored]
    private SceneObject checkIcon { get; set; } = null!;

    [Authored]
    private SceneObject lockIcon { get; set; } = null!;

    [Authored]
    private KitIcon drawnObjectIcon { get; set; } = null!;

    public void SetItemInfo(
        string templateName,
        bool isCollected,
        bool isCurrentShow,
        Action? clickCB,
        bool isLock,
        bool isExtra,
        UIScrollViewEffectClip? clip
    )
    {
        this.clickCB = clickCB;
        if (templateName.Length > 0)
            drawnObjectIcon.ShowReward(templateName);
        else
            drawnObjectIcon.Clear();
        checkIcon.SetActive(isCollected);
        upArrow.SetActive(isCurrentShow);
        lockIcon.SetActive(isLock);
        bool isClosed = isLock || isCollected;
        unCollectedBg.SpriteName = isExtra ? "kit_card_sun" : "kit_card_paper";
        unCollectedBg.Object.SetActive(!isClosed);
        collectedBg_orange.SetActive(isClosed && isExtra);
        collectedBg_blue.SetActive(isClosed && !isExtra);
        clip?.AddToSpriteRenderStack(drawnObjectIcon.Item?.Root);
    }

    [Authored]
    public void ClickItemBtn() => clickCB?.Invoke();
}
