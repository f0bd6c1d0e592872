namespace Zuvivi.Shop;

/// <summary>Tells how many days of the daily pass were collected.</summary>
public sealed class Component_ModalCollectDailyGems : PackDialog
{
    [Authored]
    private Label Label_PlusGems { get; set; } = null!;

    public override void OnRefresh()
    {
        if (DailyPass.Instance is not { } pass)
            return;
        string days = NumberText.Of(
            $"{LocalizedText.Get("Dialogs/DailyPassCollect_Num")}{pass.DaysCollected}/{pass.TotalDaysStartedWith}{LocalizedText.Get("Script/Days")}"
        );
        Fill(
            LocalizedText.Get("Dialogs/DailyPassConfirm_Title"),
            $"{days}\n{LocalizedText.Get(pass.DaysLeftToCollect > 0 ? "GemShop/ComeBack" : "GemShop/AllCollected")}",
            LocalizedText.Button_Okay
        );
        Label_PlusGems.Text = pass.GemsPerDay.ToThousandthString();
    }
}
