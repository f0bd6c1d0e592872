namespace Zuvivi.Items;

// Dead land covers what stands on it until the land comes back to life.
public partial class DrawnObject
{
    private const int GreyLevel = 4;

    private Component_FilledDeathColor? FillDeathColor;

    public Component_FilledWithDeath? DeathComponent { get; private set; }

    public void TryAddDeathComponents()
    {
        if (Definition is not { ImmuneToDeathComponent: false } definition || Dead || Object.Get<Component_FilledWithDeath>().Exists())
            return;
        int level =
            definition.RequiresCellPlacement ? m_metaCell?.GetAverageDeathLevel() ?? 0
            : Board.Instance?.GetCell(X, Y) is { Dead: true } cell ? cell.DeathComponent?.DeadLevel?.Level ?? 0
            : 0;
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
    }

    public void TryRemoveFillDeathColor()
    {
        if (Dead || !FillDeathColor.Exists())
            return;
        FillDeathColor.Destroy();
        FillDeathColor = null;
    }
}
