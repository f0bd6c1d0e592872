namespace Zuvivi.Seasonal;

// Claims, the mail for what wasn't claimed, and the pass.
public sealed partial class MergeChallengeManager
{
    [Names(ContentKind.Term)]
    private const string MailTitle = "Script/MondayActivities_New_1";

    [Names(ContentKind.Term)]
    private const string MailBody = "Script/Activity_End_Rewards";

    private const int MailDays = 30;

    private PremiumCurrencyPackDefinition? packDef;

    /// <summary>The running purchase began on the completion panel.</summary>
    private bool completeBuyFlag;

    public bool GetIfReceiveByPhase(int phase, bool VIPReward) => Claims(VIPReward).ElementAtOrDefault(phase);

    /// <summary>A phase's rewards, with the items of the month and the season; null when it has none.</summary>
    public List<GiftReward>? GetRewardByPhase(int phase, bool VIPReward)
    {
        bool isMaple = LeafActivityManager.Instance.IsActivityNow();
        return GetCurrentRewardList()
            .Where(row => row.Phase == phase)
            .Select(row => RewardsDefination.GetRewards(row.GetKey(VIPReward, isMaple)))
            .FirstOrDefault(static rewards => rewards.Count > 0)
            ?.ConvertAll(static reward => new GiftReward(reward.name!, reward.num));
    }

    /// <summary>Marks a passed phase as claimed and returns what the caller must grant.</summary>
    public List<GiftReward> TakeReward(int phase, bool VIPReward)
    {
        if (phase >= currentPhase || VIPReward && !hasBuyVip)
            return [];
        SetReceivedState(phase, VIPReward);
        return GetRewardByPhase(phase, VIPReward) ?? [];
    }

    public void SetReceivedState(int phase, bool VIPReward)
    {
        if (phase < 0 || phase >= Math.Min(GetCurrentRewardList().Count, MergeChallengeSaveData.MostPhases))
            return;
        Claims(VIPReward)[phase] = true;
        QVAnalyticsHelper.MergeChallenge_ReceivedReward(phase, VIPReward, currentEventID);
    }

    public bool CheckIfcCanGetReward() => Unclaimed().Any();

    /// <summary>Claims all that can be claimed.</summary>
    public void ClickReceiveButton(bool directSend)
    {
        using var save = QVSaveLoad.Together();
        GameRewardHelper.GrantHere(
            TakeUnclaimed(),
            GameRewardHelper.Tip_Event,
            options: directSend ? GrantOptions.AtOnce : GrantOptions.None
        );
        QVSaveLoad.SavePlayerData();
        UpdateIconState();
    }

    /// <summary>Mails what was earned in the stored window and not claimed.</summary>
    public void CheckSendUnreceivedReward()
    {
        if (currentEndTime == default)
            return;
        // The window may have ended in an earlier run, so its theme is found by its date.
        currentConfig = EntryAt(currentStartTime);
        TryUpPhase();
        var claims = Unclaimed().ToList();
        if (claims.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        var rewards = claims
            .SelectMany(claim =>
                TakeReward(claim.Phase, claim.IsVip)
                    .Select(reward => ($"{claim.Phase}{(claim.IsVip ? " pass" : "")}", new GiftItem(reward.name, reward.num)))
            )
            .ToList();
        MailUtil.SendUnreceivedRewardMail(
            $"MergeChallenge {TimeUtils.ToUtcTimeStr(currentStartTime)}",
            rewards,
            MailTitle,
            MailBody,
            MailDays
        );
        QVSaveLoad.SavePlayerData();
    }

    /// <summary>The pass; null without a configuration.</summary>
    public PremiumCurrencyPackDefinition? TrySetPackDef() =>
        mcCfg is { } config
            ? packDef ??= PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
                "MergeChallenge_bp",
                config.payID,
                [],
                "mergeChallengeBP",
                0
            )
            : null;

    public void BuyPass(bool fromCompletePanel)
    {
        if (hasBuyVip)
            return;
        completeBuyFlag = fromCompletePanel;
        Billing.TryMakePurchase(TrySetPackDef());
    }

    /// <summary>Called for every delivered pack.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.Contains("MergeChallenge", StringComparison.Ordinal))
            return;
        bool fromCompletePanel = completeBuyFlag;
        (SaveData.hasBuyVip, completeBuyFlag) = (true, false);
        if (fromCompletePanel)
        {
            UIManager.Instance?.CloseAllUI(true, true);
            ClickReceiveButton(directSend: true);
        }
        else if (IsPlayable)
        {
            UIManager.Instance?.OpenUIPanel(UIPanel_MergeChallenge_Main.Panel);
        }
        QVAnalyticsHelper.MergeChallenge_BuyBattlePass(fromCompletePanel, currentEventID);
    }

    /// <summary>The pass is offered once, when every phase is passed without it.</summary>
    public bool IsCompletePanelDue =>
        IsPlayable && !SaveData.hasPopupFinishedPanel && !hasBuyVip && IsFinishedAllPhase() && Billing.MayOffer(TrySetPackDef());

    public void OpenCompletePanel()
    {
        UIManager.Instance?.OpenUIPanel(UIPanel_MergeChallenge_Complete.Panel, hideOpenUI: false);
        QVAnalyticsHelper.MergeChallenge_ShowCompletePanel(currentEventID);
    }

    internal void RememberCompletePanel() => SaveData.hasPopupFinishedPanel = true;

    private bool[] Claims(bool isVip) => isVip ? SaveData.receiveState_VIP : SaveData.receiveState_Normal;

    private IEnumerable<(int Phase, bool IsVip)> Unclaimed()
    {
        for (int phase = 0; phase < Math.Min(currentPhase, MergeChallengeSaveData.MostPhases); phase++)
        {
            if (!GetIfReceiveByPhase(phase, false))
                yield return (phase, false);
            if (hasBuyVip && !GetIfReceiveByPhase(phase, true))
                yield return (phase, true);
        }
    }

    private List<GiftReward> TakeUnclaimed() => [.. Unclaimed().SelectMany(claim => TakeReward(claim.Phase, claim.IsVip))];
}
