namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ShopRecorder
{
    public int Get_FreeChoiceStore_HistoryPayType() => GetInt("FreeChoiceStore", "HistoryPayType");

    public void Set_FreeChoiceStore_HistoryPayType(int value) => SetData("FreeChoiceStore", "HistoryPayType", value);
}
