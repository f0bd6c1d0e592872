namespace Zuvivi.Offers;

/// <summary>The pack that gives on three days.</summary>
[Pending]
public sealed partial class SuperValue3DayPackManager : SingletonClass<SuperValue3DayPackManager>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSaveDataString() => saved;

    [Pending] public void ChangeOnDaySwitch() { }
    [Pending] public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack) { }
}
