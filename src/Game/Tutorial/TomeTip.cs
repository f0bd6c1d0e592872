namespace Zuvivi.Tutorial;

/// <summary>The paged tips.</summary>
[Pending]
public partial class TomeTip
{
    public static SaveData_Tutorial GetSaveDataObject() => new();
}
