namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UI_TutorAtomData
{
    public int GetDataCount() => dataList_.Count;
}
