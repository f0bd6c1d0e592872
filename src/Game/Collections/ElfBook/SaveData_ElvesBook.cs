namespace Zuvivi.Collections;

/// <summary>The save record of the creature book.</summary>
[Pending]
public sealed partial class SaveData_ElvesBook : PendingRecord;
