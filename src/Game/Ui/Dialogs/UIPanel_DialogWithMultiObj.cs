/*
 * Fills a dialog with up to three pooled cards taken from two parallel lists. SetInfo spawns the
 * cards and stores the callbacks; the main button runs its action and asks to close; OnRemove
 * gives the cards back and reports the closing. The cards list is the record of what is borrowed,
 * so a spawned card must be added to it or RecycleObj won't return it.
 */
namespace Zuvivi.Ui;

/// <summary>Shows up to three reward cards, with or without a button.</summary>
public sealed class UIPanel_DialogWithMultiObj : PopupUIBase
{
    [Names(ContentKind.Template)]
    private const string Card = "UI_CommonCard_Type1";
    private const int MostCards = 3;
    private const int PooledCards = 5;

    private readonly List<Common_Card> cards = [];
    private Action? closedCallback;
    private Action? mainAction;

    [Authored]
    private Widget window { get; set; } = null!;

    [Authored]
    private Label Header { get; set; } = null!;

    [Authored]
    private KitButton mainBtn { get; set; } = null!;

    [Authored]
    private SceneObject posUp { get; set; } = null!;

    [Authored]
    private SceneObject posMid { get; set; } = null!;

    [Authored]
    private Grid itemRootGrid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void SetInfo(PopupUIBaseData? data)
    {
        // Both lists must exist and hold at least one entry. Otherwise the error is logged and the
        // dialog is asked to close before a callback is stored or a card spawned.
        if (data is not DialogWithMultiObjData { objsName: { Count: > 0 } names, objsAmount: { Count: > 0 } amounts } goods)
        {
            MyDebug.LogErrorSp("DialogWithMultiObj_1:" + data?.ErrorInfo, true);
            ClickCloseBtnEvent();
            return;
        }
        Header.Text = goods.header;
        (closedCallback, mainAction) = (goods.closeCallBack, goods.mainAction);
        // The shorter list decides, capped at three: 5 names with 2 amounts give 2 cards and a
        // window 900 wide, while 3 or more pairs give 1200.
        int count = Math.Min(Math.Min(names.Count, amounts.Count), MostCards);
        window.Width = count < MostCards ? 900 : 1200;
        // Cards of an earlier call go back first, or the new ones would be added beside them.
        RecycleObj();
        for (int i = 0; i < count; i++)
        {
            var card = UIPoolManager.Instance!.Spawn(Card, itemRootGrid.Object)!.Get<Common_Card>()!;
            card.SetInfo(names[i], amounts[i]);
            card.SetIsShowEffect(goods.showEffect);
            cards.Add(card);
        }
        bool hasButton = goods.mainBtnColor != ColorType.None;
        mainBtn.Object.SetActive(hasButton);
        mainBtn.SetText(goods.mainBtnLabel);
        mainBtn.SetColor(
            goods.mainBtnColor switch
            {
                ColorType.red => KitButtonColor.Red,
                ColorType.grey => KitButtonColor.Grey,
                ColorType.blue => KitButtonColor.Blue,
                ColorType.yellow => KitButtonColor.Gold,
                _ => KitButtonColor.Green,
            }
        );
        itemRootGrid.Object.LocalPosition = (hasButton ? posUp : posMid).LocalPosition;
        // Comes after spawning, so that the grid lays out the final set of cards.
        itemRootGrid.Reposition();
    }

    public void RecycleObj()
    {
        foreach (var card in cards)
        {
            card.DestroyIcon();
            UIPoolManager.Instance?.UnSpawn(Card, card.Object, PooledCards);
        }
        cards.Clear();
    }

    [Authored]
    public void MainButtonPressed()
    {
        var action = mainAction;
        // Cleared before it runs, so a second press can't run it again.
        mainAction = null;
        action?.Invoke();
        ClickCloseBtnEvent();
    }

    // Not at the end of the hide tween: a dialog that was only covered comes back with its cards.
    public override void OnRemove()
    {
        RecycleObj();
        var closed = closedCallback;
        (closedCallback, mainAction) = (null, null);
        // The fields are emptied first, so a callback that fills this dialog again keeps its new
        // callbacks, and a second removal reports nothing.
        closed?.Invoke();
    }
}
