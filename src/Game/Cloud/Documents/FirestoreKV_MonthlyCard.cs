namespace Zuvivi.Cloud;

/// <summary>The cloud document of the lifetime cards.</summary>
public sealed partial class FirestoreKV_MonthlyCard : SingletonClass<FirestoreKV_MonthlyCard>
{
    [Pending] public void GetAllKeyValue(Action<Dictionary<string, object?>> successCB) { }
    [Pending] public void SetKeyValue(Dictionary<string, object?> dict) { }
}
