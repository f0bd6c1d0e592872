namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class ShopRecorder
{
    public int Get_FreeChoiceStore_HistoryPayType() => GetInt("FreeChoiceStore", "HistoryPayType");

    public void Set_FreeChoiceStore_HistoryPayType(int value) => SetData("FreeChoiceStore", "HistoryPayType", value);
}
