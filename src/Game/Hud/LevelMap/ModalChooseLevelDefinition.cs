namespace Zuvivi.Hud;

/// <summary>How the level map opens.</summary>
[Pending]
public sealed partial class ModalChooseLevelDefinition(bool showAssignLevel, string showLevelID, bool isNeedPlayChooseLevelBtnTween, bool isShowUseTween, bool isHideUseTween) : ModalDialogDefinition
{
    public bool showAssignLevel { get; } = showAssignLevel;

    public string showLevelID { get; } = showLevelID;

    public bool isNeedPlayChooseLevelBtnTween { get; } = isNeedPlayChooseLevelBtnTween;

    public bool isShowUseTween { get; } = isShowUseTween;

    public bool isHideUseTween { get; } = isHideUseTween;
}
