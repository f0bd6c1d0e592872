namespace Zuvivi.Stores;

/// <summary>One row of the star fund: the free reward above its stars, the ticket's reward below.</summary>
public sealed class UI_StarFund_Card : Component
{
    [Authored]
    private KitCell upBtn { get; set; } = null!;

    [Authored]
    private KitCell downBtn { get; set; } = null!;

    [Authored]
    private Label upReceiveLabel { get; set; } = null!;

    [Authored]
    private Label DownReceiveLabel { get; set; } = null!;

    [Authored]
    private Label starNum { get; set; } = null!;

    [Authored]
    private SceneObject reached { get; set; } = null!;

    private static StarFundManager Fund => StarFundManager.Instance;

    public void SetInfo(StarFundConfigData row)
    {
        starNum.Text = row.starNum.ToThousandthString();
        reached.SetActive(Fund.StarNum >= row.starNum);
        Show(upBtn, upReceiveLabel, row, vip: false);
        Show(downBtn, DownReceiveLabel, row, vip: true);
    }

    /// <summary>Claims all rows, whichever card was clicked.</summary>
    public void TryGetAllRewards()
    {
        Fund.TryGetAllRewards();
        // It has closed if this fund level is finished.
        if (UIManager.ContainesUI(UIPanel_StarFund.Panel))
            Object.GetAbove<UIPanel_StarFund>()!.OnRefresh();
    }

    private void Show(KitCell cell, Label prompt, StarFundConfigData row, bool vip)
    {
        int gems = vip ? row.paidGemNum : row.freeGemNum;
        var state =
            Fund.IsClaimed(row, vip) ? KitCellState.Claimed
            : Fund.CanClaim(row, vip) ? KitCellState.Ready
            : vip && !Fund.HasVip ? KitCellState.Locked
            : KitCellState.ToCome;
        cell.Show("gems", gems, state);
        cell.SetAmount(NumberText.Of($"x{gems}"));
        cell.SetClick(TryGetAllRewards);
        prompt.Text = LocalizedText.Get("Script/Receive");
        prompt.Object.Parent!.SetActive(state == KitCellState.Ready);
    }
}
