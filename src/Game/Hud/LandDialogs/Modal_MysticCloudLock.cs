/*
 * Shows two pictures and two fixed texts about clouds that a key opens. InitPanel sets the texts
 * and the ways to close, while the pictures are made when the panel is enabled and kept in fields
 * for later showings.
 */
namespace Zuvivi.Hud;

/// <summary>Explains clouds that only a key opens.</summary>
public sealed class Modal_MysticCloudLock : PopupUIBase
{
    private const string LockPicture = "MysticCloud_LockAndCloudsImage";
    private const string UnlockPicture = "MysticCloud_HowToUnlock";

    private DrawnObject? lockIcon;
    private DrawnObject? unlockIcon;

    [Authored]
    private Component_DrawnObjectIcon? lockImage { get; set; }

    [Authored]
    private Component_DrawnObjectIcon? unlockImage { get; set; }

    [Authored]
    private Label? titleLabel { get; set; }

    [Authored]
    private Label? bodyLabel { get; set; }

    [Authored]
    public void Hide() => ClickCloseBtnEvent();

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Normal);
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(Hide);
        titleLabel?.Text = LocalizedText.KeyCloudUnlock;
        bodyLabel?.Text = LocalizedText.KeyCloudUnlockText;
    }

    protected override void OnEnabled()
    {
        // An icon is made again only if the last one no longer exists, so enabling the panel
        // repeatedly doesn't stack copies in the same holder. A missing holder leaves its picture
        // out.
        if (!lockIcon.Exists() && lockImage is not null)
            lockIcon = DrawnObject.CreateIcon_ForUI(LockPicture, lockImage, false);
        if (!unlockIcon.Exists() && unlockImage is not null)
            unlockIcon = DrawnObject.CreateIcon_ForUI(UnlockPicture, unlockImage, false);
    }
}
