/*
 * Shifts a camp's saved contents when the home map has changed size.
 * CheckToOffsetSaveDataWhenMapChange decides whether the record is from the old map and adds up
 * the offsets; OffsetSaveDate then moves objects, cells, fog and the camp's monsters together.
 */
namespace Zuvivi.Player;

// The home map once grew: camps saved on the old one move to their places on the new one.
public sealed partial class SaveData_Level
{
    private const int OldHomeWidth = 36;
    private const int OldHomeHeight = 45;

    public void CheckToOffsetSaveDataWhenMapChange()
    {
        // An old camp is known by its fog array of 36 by 45, so a record without fog data is left
        // alone.
        if (
            HomeMap.Offsets is not { Length: > 0 } offsets
            || m_boardData?.m_fogMapData?.m_fogGroupIDMap is not { Length: OldHomeWidth } fog
            || fog[0].Length != OldHomeHeight
            || HomeMap.Size == new QVIndex(OldHomeWidth, OldHomeHeight)
        )
        {
            return;
        }
        // Offsets add up: (2, 0) and (0, 3) move everything by (2, 3).
        OffsetSaveDate(new Vector2(offsets.Sum(offset => offset.x), offsets.Sum(offset => offset.y)));
    }

    public void OffsetSaveDate(Vector2 offset)
    {
        // The cast drops fractions, so 2.7 moves by 2 cells.
        short x = (short)offset.X;
        short y = (short)offset.Y;
        var shift = new Vector3(Board.MapGridToWorld(x, y), 0);
        if (x == 0 && y == 0)
            return;
        foreach (var item in m_drawnObjectsData ?? [])
            Move(item);
        if (m_boardData is not null)
        {
            foreach (var cell in m_boardData.m_cellsData ?? [])
            {
                cell.m_xIndex += x;
                cell.m_yIndex += y;
            }
            m_boardData.m_fogMapData?.OffsetSaveDateWhenMapChange(x, y);
        }
        // These monsters come from their manager, not from this record's list, so they need their
        // own pass.
        foreach (var monster in OwnedMonsterManager.GetMonstersWithHomeLevel(Level.LevelHomeID))
            Move(monster);

        void Move(SaveData_DrawnObject item)
        {
            if (item.m_exists_position)
                item.m_position += shift;
        }
    }
}
