namespace Zuvivi.Hud;

/// <summary>How the level map opens.</summary>
public sealed class ModalChooseLevelDefinition(
    bool showAssignLevel,
    string showLevelID,
    bool isNeedPlayChooseLevelBtnTween,
    bool isShowUseTween,
    bool isHideUseTween
) : ModalDialogDefinition("UIPanel_ChooseLevel")
{
    /// <summary>The map scrolls to <see cref="showLevelID"/>.</summary>
    public bool showAssignLevel { get; } = showAssignLevel;

    public string showLevelID { get; } = showLevelID;

    /// <summary>The map shows what the last win has brought.</summary>
    public bool isNeedPlayChooseLevelBtnTween { get; } = isNeedPlayChooseLevelBtnTween;

    public bool isShowUseTween { get; } = isShowUseTween;

    public bool isHideUseTween { get; } = isHideUseTween;
}
