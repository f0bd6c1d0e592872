namespace Zuvivi.Hud;

/// <summary>Tells what the level is won with.</summary>
[Pending]
public sealed partial class UIPanel_LevelWinTargetInfoPanel : PopupUIBase
{
    /// <summary>What follows when it closes.</summary>
    public Action? extraAction { get; set; }
}
