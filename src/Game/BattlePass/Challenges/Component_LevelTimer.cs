namespace Zuvivi.BattlePass;

/// <summary>The HUD timer of a timed challenge level.</summary>
[Pending]
public sealed partial class Component_LevelTimer : Component;
