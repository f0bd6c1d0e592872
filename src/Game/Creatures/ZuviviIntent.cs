namespace Zuvivi.Creatures;

/// <summary>The player's last order to a creature.</summary>
public partial class ZuviviIntent
{
    public DrawnObject? Target;
    public MatchObjectDefinition? TargetDef;
    public MonsterStateID ActionType;

    [Pending] public void Set(DrawnObject target, MonsterStateID actionType) { }
    [Pending] public bool ItemsAvailableForIntent(MonsterStateID type) => false;
}
