namespace Zuvivi.Stores;

/// <summary>The rewards for all that was paid in a while.</summary>
[Pending]
public sealed partial class CumulativePaymentManager : SingletonClass<CumulativePaymentManager>
{
    [Pending] public bool isFreshVerson => false;
    /// <summary>When it closes; none without a plan.</summary>
    [Pending] public DateTime? EndTime => null;
    [Pending] public bool CheckIfShowPip() => false;
    [Pending] public void OnClickOpenBtn() { }

    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSavaData() => saved;

    [Pending] public bool isOpen => false;
    [Pending] public int CalculateScore(PremiumCurrencyPackDefinition packDef, bool add) => 0;
    [Pending] public void UpdateCheckOpenState() { }
    [Pending] public void ShowIconEffectInHome() { }
}
