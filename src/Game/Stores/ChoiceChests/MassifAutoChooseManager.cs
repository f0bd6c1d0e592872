namespace Zuvivi.Stores;

/// <summary>Chests with a choice.</summary>
[Pending]
public sealed partial class MassifAutoChooseManager : SingletonClass<MassifAutoChooseManager>
{
    public void TimeChoiceChestCreated(DrawnObject item)
    {
    }

    [Pending] public void TryGetConfig() { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
