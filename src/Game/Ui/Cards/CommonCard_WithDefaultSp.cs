namespace Zuvivi.Ui;

/// <summary>A card that can show a plain picture in place of an item.</summary>
public sealed class CommonCard_WithDefaultSp : BaseCommonCard
{
    [Authored]
    private SpriteWidget? sp_default { get; set; }

    public override void SetInfo(string rewardName, long rewardNum, UIScrollViewEffectClip? clip = null)
    {
        sp_default.TrySetActive(false);
        objIcon.TrySetActive(true);
        base.SetInfo(rewardName, rewardNum, clip);
    }

    public void SetDefaultSprite(string spriteName, int amount)
    {
        objIcon.TrySetActive(false);
        sp_default.TrySetActive(true);
        if (sp_default.Exists())
            sp_default.SpriteName = spriteName;
        objAmount.SetText(NumberText.Of($"x{amount}"));
    }
}
