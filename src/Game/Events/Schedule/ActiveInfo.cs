namespace Zuvivi.Events;

/// <summary>When an event runs, and as what.</summary>
[Pending]
public sealed partial class ActiveInfo;
