namespace Zuvivi.Creatures;

/// <summary>The player's last order to a creature, which it remembers at home.</summary>
public sealed class ZuviviIntent
{
    public DrawnObject? Target { get; private set; }

    public MatchObjectDefinition? TargetDef { get; private set; }

    public MonsterStateID ActionType { get; private set; }

    public void Set(DrawnObject target, MonsterStateID actionType) =>
        (Target, TargetDef, ActionType) = (target, target.Definition, actionType);

    /// <summary>There are still items of the kind that it was told to do this with.</summary>
    public bool ItemsAvailableForIntent(MonsterStateID type) =>
        Game.InAHomeArea && type == ActionType && TargetDef is not null && DrawnObject.DrawnObjectLists.ContainsKey(TargetDef);
}
