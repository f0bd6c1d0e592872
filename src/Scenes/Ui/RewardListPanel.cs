namespace Zuvivi.Scenes;

/// <summary>Many live items on cards, in a list that only keeps the rows that can be seen.</summary>
internal sealed class RewardListPanel : PopupUIBase
{
    private const int Count = 200;
    private const int InRow = 6;

    private readonly List<string> items = [];

    public static void Show()
    {
        Templates.FromPattern("Window_Cards", "Demo_Rewards", fill: made => made.Add<RewardListPanel>());
        UIManager.Instance?.OpenUIPanel("Demo_Rewards", UILayer.Popup);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        Object.Find("Window")!.Get<KitWindow>()!.SetTitle(LocalizedText.Get("Dialogs/Level_UI_Reward"));
        var kinds = MatchObjectDefinition.Definitions.Values.Where(kind => kind.HasChain).Select(kind => kind.TemplateName).ToArray();
        for (int i = 0; i < Count; i++)
            items.Add(kinds[i % kinds.Length]);

        var rows = Object.Find("Rows")!.Get<UICustom_WrapContent>()!;
        rows.InitWrapContent(1 - (Count + InRow - 1) / InRow, 0);
        rows.Fill = FillRow;
    }

    private void FillRow(SceneObject row, int place, int index)
    {
        for (int i = 0; i < InRow; i++)
        {
            int item = -index * InRow + i;
            var card = row.Children[i];
            card.SetActive(item >= 0 && item < Count);
            if (card.Active)
                card.Get<Common_Card>()!.SetInfo(items[item], item % 9 + 1);
        }
    }
}
