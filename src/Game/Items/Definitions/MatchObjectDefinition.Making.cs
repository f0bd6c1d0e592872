/*
 * Creates live items from a definition, either loose or placed on a board cell. CreateInMetaCell
 * checks the block, creates the item, positions it and plays its appearance;
 * CreateInMetaCell_SwoopFrom builds on it and adds a flight from a point. Failure comes back as
 * null, so callers must test the result.
 */
namespace Zuvivi.Items;

// Creates items of this definition.
public partial class MatchObjectDefinition
{
    public DrawnObject? CreateInstance()
    {
        if (Template is not null)
            return DrawnObject.Create(TemplateName);
        GuiManager.ErrorMessage($"The item definition {Name} has no template.");
        return null;
    }

    /// <summary>A new item on a block; null when something is there already.</summary>
    public DrawnObject? CreateInMetaCell(MetaCell block, bool isLevelLoad = false, bool isFromFreshMapData = false)
    {
        if (!block.HasCell)
        {
            GuiManager.ErrorMessage("CreateInMetaCell! target.HasCell false");
            return null;
        }
        if (block.Occupied)
        {
            MyDebug.LogErrorSp(
                $"{TemplateName} was to be made at {block.Center}, where {block.Anchor?.m_occupant.OrNone()?.Object.Name ?? "something"} is already."
            );
            return null;
        }
        // The block is still untouched here, so a failed creation leaves nothing to undo.
        if (DrawnObject.Create(TemplateName) is not { } item)
            return null;
        item.CreatedDuringFreshMapLoad = isFromFreshMapData;
        item.SetRootPosition(block.X, block.Y);
        // An item that needs no cell gets only the position; the block isn't occupied for it.
        if (item.RequiresCellPlacement)
            item.OccupyMetaCell(block);
        // During a level load the board must exist and ask for animations; otherwise they play
        // regardless.
        if (!isLevelLoad || Board.Instance is { PlayObjectAppearAnimsOnLoad: true })
            ObjectAnim.PlayNewObjectAppear(item);
        return item;
    }

    /// <summary>A new item that flies to its block from a point.</summary>
    public DrawnObject? CreateInMetaCell_SwoopFrom(MetaCell block, bool isLevelLoad, float fromX, float fromY)
    {
        var item = CreateInMetaCell(block, isLevelLoad);
        if (item is not null)
            Globals.SwoopDropToMetaCell(item, block, new Vector2(fromX, fromY));
        return item;
    }
}
