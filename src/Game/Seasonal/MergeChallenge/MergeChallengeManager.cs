namespace Zuvivi.Seasonal;

/// <summary>The weekly merge challenge.</summary>
[Pending]
public sealed partial class MergeChallengeManager : SingletonClass<MergeChallengeManager>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSaveData() => saved;

    [Pending] public void OnStart() { }
    [Pending] public void UpdateCheckEventState() { }
    [Pending] public void UpdateCheckIfFinished() { }
    [Pending] public void TryGetConfig() { }

    /// <summary>Hands the current event to <see cref="ActivityDiamondStoreMgr.SetRemoteCfg"/>, which opens the gem store.</summary>
    [Pending] public void SetDiamondConfig() { }

    [Pending] public string seasonActivityType => "";
    [Pending] public static bool OpenState_Normal => false;
    [Pending] public static bool OpenState_Plus => false;
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
