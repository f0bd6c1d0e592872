namespace Zuvivi.Hud;

/// <summary>Tells what wins the level.</summary>
public sealed class Component_ToWinPanel : Component
{
    private bool m_initialized;

    [Authored]
    public Component_DrawnObjectIcon? m_drawnIcon_winObject { get; set; }

    [Authored]
    public Label? m_label_count { get; set; }

    [Authored]
    public Label? m_label_objectName { get; set; }

    [Authored]
    public Component_UITransition? m_transitioner { get; set; }

    [Authored]
    public Label? titleName { get; set; }

    /// <summary>Another level: it is filled anew.</summary>
    public void ResetInfo() => m_initialized = false;

    public void Show()
    {
        BouncingArrow.Disable(HelpArrowTypeID.LevelWinGoal);
        TryInit();
        if (Game.CurrentLevel?.Data is { HasWinCondition: true })
            m_transitioner.OrNone()?.Show();
    }

    public void Hide() => m_transitioner.OrNone()?.Hide();

    public void TryInit()
    {
        if (m_initialized)
            return;
        m_initialized = true;
        titleName.SetText(LocalizedText.Get("SceneUI/ToLevelWin/Title"));
        if (Game.CurrentLevel?.Data is not { HasWinCondition: true } level)
        {
            Object.SetActive(false);
            GuiManager.ErrorMessage("To Win info panel trying to show, but this level has no win objective.");
            return;
        }
        if (m_drawnIcon_winObject.OrNone() is { } icon)
            ShowWinObject(icon, level.LevelCompletion_TemplateName);
        m_label_count.SetText(level.LevelCompletion_TemplateAmount.ToThousandthString());
        m_label_objectName.SetText(MatchObjectDefinition.GetDefinition(level.LevelCompletion_TemplateName)?.Name ?? "");
    }

    /// <summary>Creatures look the other way, into the panel.</summary>
    public static void ShowWinObject(Component_DrawnObjectIcon container, string templateName)
    {
        if (
            DrawnObject.CreateIcon_ForUI(templateName, container, anchorToBottomOfBounds: false) is Monster { Object: var thing }
            && thing.LocalScale.X > 0
        )
            thing.LocalScale *= new Vector3(-1, 1, 1);
    }
}
