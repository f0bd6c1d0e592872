namespace Zuvivi.Hud;

/// <summary>Opens the info panel of a level.</summary>
public sealed class LevelInfoModalDialogDefinition(LevelData levelData) : ModalDialogDefinition("UIPanel_LevelInfo")
{
    public LevelData levelData { get; } = levelData;
}
