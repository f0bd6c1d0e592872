namespace Zuvivi.Seasonal;

/// <summary>A reward of the merge challenge, with the button that claims it.</summary>
public sealed class UI_MergeChallenge_Card : Component
{
    [Authored]
    private KitCell iconCard { get; set; } = null!;

    /// <summary>Only the card for two rewards has it.</summary>
    [Authored(Optional = true)]
    private KitCell? iconCard2 { get; set; }

    [Authored]
    private KitButton btn_Receive { get; set; } = null!;

    [Authored]
    private SceneObject lockIcon { get; set; } = null!;

    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    public void SetInfo(MergeChallengeCardType type, List<GiftReward> rewards, int phase)
    {
        bool isVip = type != MergeChallengeCardType.Free;
        var state =
            phase >= Challenge.currentPhase ? MergeChallengeCardState.NotYetReach
            : Challenge.GetIfReceiveByPhase(phase, isVip) ? MergeChallengeCardState.HasReceive
            : MergeChallengeCardState.ReachedButNorReceived;
        ShowRewards(rewards);
        if (type == MergeChallengeCardType.Free)
            SetAllIcon_Free(state);
        else if (type == MergeChallengeCardType.PayOne)
            SetAllIcon_Payone(state);
        else
            SetAllIcon_Paytwo(state);
    }

    /// <summary>Shows the rewards as earned, without a button.</summary>
    public void SetInfo_Complete(List<GiftReward> rewards)
    {
        ShowRewards(rewards);
        SetAllIcon_Free(MergeChallengeCardState.ReachedButNorReceived);
        btn_Receive.Object.SetActive(false);
    }

    public void SetAllIcon_Free(MergeChallengeCardState state) => SetAllIcon(state, isLocked: false);

    public void SetAllIcon_Payone(MergeChallengeCardState state) => SetAllIcon(state, isLocked: !Challenge.hasBuyVip);

    public void SetAllIcon_Paytwo(MergeChallengeCardState state)
    {
        SetAllIcon_Payone(state);
        iconCard2!.SetState(LookOf(state));
    }

    /// <summary>Any card's button claims all unclaimed rewards.</summary>
    public void ClickReceiveButton()
    {
        Challenge.ClickReceiveButton(directSend: false);
        if (UIManager.TryGetUI<UIPanel_MergeChallenge_Main>(UIPanel_MergeChallenge_Main.Panel, out var panel))
            panel.ShowProgress();
    }

    protected override void OnCreated() => btn_Receive.SetClick(ClickReceiveButton);

    private static KitCellState LookOf(MergeChallengeCardState state) =>
        state switch
        {
            MergeChallengeCardState.ReachedButNorReceived => KitCellState.Ready,
            MergeChallengeCardState.HasReceive => KitCellState.Claimed,
            _ => KitCellState.ToCome,
        };

    private void ShowRewards(List<GiftReward> rewards)
    {
        if (rewards.Count == 0)
            return;
        bool isPair = iconCard2 is not null && rewards.Count > 1;
        iconCard.Show(rewards[0].name!, isPair ? rewards[0].num : rewards.Sum(static reward => reward.num));
        if (isPair)
            iconCard2!.Show(rewards[1].name!, rewards[1].num);
    }

    private void SetAllIcon(MergeChallengeCardState state, bool isLocked)
    {
        iconCard.SetState(LookOf(state));
        lockIcon.SetActive(isLocked);
        btn_Receive.Object.SetActive(state == MergeChallengeCardState.ReachedButNorReceived && !isLocked);
        btn_Receive.SetText(LocalizedText.Get("Dialogs/Messaging_Claim"));
    }
}
