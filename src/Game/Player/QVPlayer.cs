namespace Zuvivi.Player;

/// <summary>The player's counters of this run.</summary>
[Pending]
public sealed partial class QVPlayer;
