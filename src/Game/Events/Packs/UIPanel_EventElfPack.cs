namespace Zuvivi.Events;

/// <summary>An event's elf packs, each with a limit for one run of the event.</summary>
public sealed class UIPanel_EventElfPack : EventPackPanel
{
    public override void OnShowBegin()
    {
        base.OnShowBegin();
        titleLabel.Text = LocalizedText.Get("Script/Event_Halloween_ElfPack");
        tipLabel.Text = LocalizedText.Get("Script/Event_Halloween_ElfPack_1");
        foreach (var (i, card) in cards.Index())
        {
            var flag = card.Object.Find("Left")!;
            flag.SetActive(true);
            flag.Find("Text")!.Get<Label>()!.Text = LocalizedText
                .Get("Script/PurchaseLimit")
                .Replace("{0}", Left(i + 1).ToThousandthString(), StringComparison.Ordinal)
                .Replace("{1}", EventElfPakcManager.LimitOf(i + 1).ToThousandthString(), StringComparison.Ordinal);
        }
    }

    protected override bool CanBuy(int number) => Left(number) > 0;

    private int Left(int number) =>
        Math.Max(EventElfPakcManager.LimitOf(number) - EventRecorder.GetKXEventElfPackBuyRecord(eventName, number), 0);
}
