namespace Zuvivi.Seasonal;

/// <summary>A reward of the merge challenge, with the button that claims it.</summary>
public sealed class UI_MergeChallenge_Card : Component
{
    [Authored] private KitCell iconCard { get; set; } = null!;

    /// <summary>Only the card for two rewards has it.</summary>
    [Authored(Optional = true)] private KitCell? iconCard2 { get; set; }

    [Authored] private KitButton btn_Receive { get; set; } = null!;
    [Authored] private SceneObject lockIcon { get; set; } = null!;

    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    public void SetInfo(MergeChallengeCardType type, List<GiftReward> rewards, int phase)
    {
        bool isVip = type != MergeChallengeCardType.Free;
        var state = phase >= Challenge.currentPhase ? MergeChallengeCardState.NotYetReach
            : Challenge.GetIfReceiveByPhase(phase, isVip) ? MergeChallengeCardState.HasReceive : MergeChallengeCardState.ReachedButNorReceived;
        bool isLocked = isVip && !Challenge.hasBuyVip;
        Show(rewards, state, isLocked, canClaim: state == MergeChallengeCardState.ReachedButNorReceived && !isLocked);
    }

    /// <summary>Shows the rewards as earned, without a button.</summary>
    public void SetInfo_Complete(List<GiftReward> rewards) => Show(rewards, MergeChallengeCardState.ReachedButNorReceived, isLocked: false, canClaim: false);

    /// <summary>Any card's button claims all that waits.</summary>
    public void ClickReceiveButton()
    {
        Challenge.ClickReceiveButton(directSend: false);
        if (UIManager.TryGetUI<UIPanel_MergeChallenge_Main>(UIPanel_MergeChallenge_Main.Panel, out var panel))
            panel.ShowProgress();
    }

    protected override void OnCreated() => btn_Receive.SetClick(ClickReceiveButton);

    private void Show(List<GiftReward> rewards, MergeChallengeCardState state, bool isLocked, bool canClaim)
    {
        if (rewards.Count == 0)
            return;
        var look = state switch
        {
            MergeChallengeCardState.ReachedButNorReceived => KitCellState.Ready,
            MergeChallengeCardState.HasReceive => KitCellState.Claimed,
            _ => KitCellState.ToCome,
        };
        bool isPair = iconCard2 is not null && rewards.Count > 1;
        iconCard.Show(rewards[0].name!, isPair ? rewards[0].num : rewards.Sum(static reward => reward.num), look);
        if (isPair)
            iconCard2!.Show(rewards[1].name!, rewards[1].num, look);
        lockIcon.SetActive(isLocked);
        btn_Receive.Object.SetActive(canClaim);
        btn_Receive.SetText(LocalizedText.Get("Dialogs/Messaging_Claim"));
    }
}
