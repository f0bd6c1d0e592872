namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class UI_TutorAtomData
{
    public int GetDataCount() => dataList_.Count;
}
