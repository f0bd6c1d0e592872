namespace Zuvivi.Items;

// Dead land covers what stands on it until the land comes back to life.
public partial class DrawnObject
{
    public void TryAddDeathComponents()
    {
        if (Definition is not { ImmuneToDeathComponent: false } definition || Dead || Object.Get<Component_FilledWithDeath>().Exists())
            return;
        int level = definition.RequiresCellPlacement
            ? m_metaCell?.GetAverageDeathLevel() ?? 0
            : Board.Instance?.GetCell(X, Y) is { Dead: true } cell ? cell.DeathComponent?.DeadLevel?.Level ?? 0 : 0;
        if (level == 0)
            return;
        DeathComponent = Object.Add<Component_FilledWithDeath>();
        DeathComponent.InitDeadLevel(level, m_root, giveRevivalScore: false);
        if (definition.ZuviviBreakable)
            LivingZuviviBreakables.Remove(this);
    }

    public void TryRemoveDeathComponents()
    {
        if (!Dead || OnAnyDeadCell())
            return;
        foreach (var death in Object.GetAll<Component_FilledWithDeath>().ToList())
            death.RemoveAllDeathComponents();
        DeathComponent = null;
        if (Definition is { ZuviviBreakable: true })
            LivingZuviviBreakables.Add(this);
        TryAddTapArrow(showEvenIfItemTypeHadArrowBefore: false);
        My.OnBecomeAlive?.Invoke(this);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.Have, this);
        TryRunLessonOfFreedItem();
    }

    /// <summary>Gives a living item the grey look of land that isn't the player's yet.</summary>
    public void TryAddFillDeathColor()
    {
        if (Dead)
            return;
        FillDeathColor = Object.GetOrAdd<Component_FilledDeathColor>();
        FillDeathColor.SetFillLevel(GreyLevel);
    }

    public void TryRemoveFillDeathColor()
    {
        if (Dead || !FillDeathColor.Exists())
            return;
        FillDeathColor.Destroy();
        FillDeathColor = null;
    }

    private const int GreyLevel = 4;

    // The first items that a player revives show their tips.
    private void TryRunLessonOfFreedItem()
    {
        var lessons = UI_TutorManager.Instance;
        if (lessons.IsTutoring() || !Game.InAHomeArea || LessonOf(GetTemplateName) is not { } lesson || !lessons.GetTutorState(lesson))
            return;
        if (lesson == TutorStep.Tip_TapCoin && !lessons.GetTutorState(TutorStep.Tip_ItemStore))
            lessons.UpdateTutorState(lesson, false);
        else
            lessons.RunTutorWithTutorStep(lesson);
    }

    private static TutorStep? LessonOf(string templateName) => templateName switch
    {
        "Guide_Elf_Treant_Nest_Tutorial" => TutorStep.Tome_TapEggNests,
        "Life_Orb_1_Root" => TutorStep.SD_TapBall,
        "Magic_Coin_1_Root" => TutorStep.Tip_TapCoin,
        _ => null,
    };
}
