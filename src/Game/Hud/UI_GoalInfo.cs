namespace Zuvivi.Hud;

/// <summary>Tells about a goal.</summary>
[Pending]
public sealed partial class UI_GoalInfo : Component;
