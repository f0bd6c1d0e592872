namespace Zuvivi.Items;

/// <summary>The offers to double an item.</summary>
[Pending]
public sealed partial class QVProgressionDupeController : SingletonClass<QVProgressionDupeController>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSaveData() => saved;

    [Pending] public void CheckifNextDay() { }
    [Pending] public void SetCurrentCount() { }
}
