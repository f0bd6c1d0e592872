namespace Zuvivi.Seasonal;

/// <summary>The weekly merge challenge.</summary>
[Pending]
public sealed partial class MergeChallengeManager : SingletonClass<MergeChallengeManager>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSaveData() => saved;

    [Pending] public void OnStart() { }
    [Pending] public bool UpdateCheckEventState() => false;
    [Pending] public void OnClickOpenBtn() { }
    [Pending] public void UpdateCheckIfFinished() { }
    [Pending] public void TryGetConfig() { }

    /// <summary>Hands the current event to <see cref="ActivityDiamondStoreMgr.SetRemoteCfg"/>, which opens the gem store.</summary>
    [Pending] public void SetDiamondConfig() { }

    public string seasonActivityType { get; private set; } = "";

    public void InitActivitySeasonType() => seasonActivityType = LeafActivityManager.Instance.GetCurrentSeasonType().type.ToString();

    [Pending] public static bool OpenState_Normal => false;
    [Pending] public static bool OpenState_Plus => false;
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
