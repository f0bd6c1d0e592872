using static Zuvivi.Tutorial.TutorStep;
using static Zuvivi.Tutorial.UI_TutorManager;

namespace Zuvivi.Presentation;

// Lessons let only their own items and cells through.
public sealed partial class MasterObjectMover
{
    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    private static bool MaySelect(DrawnObject item)
    {
        if (!Game.InAHomeArea || !Lessons.IsTutoring())
            return true;
        var cell = item.m_metaCell?.Anchor;
        var (x, y) = (cell?.m_xIndex ?? -1, cell?.m_yIndex ?? -1);
        return Lessons.CurrentTutorName switch
        {
            nameof(SD_ZuviviEggs) or nameof(SD_MergeStep1) or nameof(SD_MergeStep2) or nameof(SD_MergeStep3) => Lessons.WorldMask?.LitItems.Contains(item) == true,
            nameof(Tip_SoulEgg1) or nameof(Tip_SoulEgg2) => item.GetTemplateName is "Element_SoulEgg_5" or "Element_SoulEgg_6"
                || y == Three2OneCellYIndex && (x is Three2OneCellXIndex1 or Three2OneCellXIndex2)
                    && item.GetTemplateName is "Zuvivi_Crimson_0" or "PlainGrass" or "Dreamflower_1",
            _ => true,
        };
    }

    /// <summary>Whether a press may do something while an item is selected.</summary>
    private static bool MayPress() =>
        !Lessons.IsTutoring() || (IsOnLessonsCell(Globals.Vec2(InputManager.MouseFingerPositionWorldSpace)) ?? true);

    private static bool MayDragTo(Vector2 point) => Lessons.HoldsBoard
        ? IsOnLessonsCell(point) ?? false
        : !Lessons.IsBoardLocked;

    /// <summary>Whoever brings a lesson's item to any of its equals means the shown place: the next lesson may need there what comes of it.</summary>
    private static Vector2 PlaceMeantBy(Vector2 point, DrawnObject item) =>
        Lessons.WorldMask?.GoalOf(point) is { } goal && (item.BroughtFrom ?? item.m_metaCell)?.Contain(Board.Instance!.GetCell(point.X, point.Y)!) != true ? goal : point;

    /// <summary>Whether it is one of the lesson's cells, or lies in the light.</summary>
    /// <returns>Nothing when the running lesson names no cells.</returns>
    private static bool? IsOnLessonsCell(Vector2 point)
    {
        string lesson = Lessons.CurrentTutorName;
        if (lesson is not (nameof(SD_ZuviviEggs) or nameof(SD_MergeStep1) or nameof(SD_MergeStep2) or nameof(SD_MergeStep3) or nameof(Tip_SoulEgg1) or nameof(Tip_SoulEgg2)))
            return null;
        if (Lessons.WorldMask?.GoalOf(point) is not null)
            return true;
        if (Board.Instance?.GetCell(point.X, point.Y) is not { m_xIndex: var x, m_yIndex: var y })
            return false;
        return lesson switch
        {
            nameof(SD_ZuviviEggs) => (x is SD_ZuviviEggs_PCX1 or SD_ZuviviEggs_PCX2) && y == SD_ZuviviEggs_PCY,
            nameof(SD_MergeStep1) => (x is SD_MergeStep1_PCX or SD_MergeStep1_PCX2) && y == SD_MergeStep1_PCY2,
            nameof(SD_MergeStep2) => (x is SD_MergeStep2_PCX or SD_MergeStep2_PCX2) && y == SD_MergeStep2_PCY,
            nameof(SD_MergeStep3) => (x is SD_MergeStep3_PCX or SD_MergeStep3_PCX2) && y == SD_MergeStep3_PCY,
            nameof(Tip_SoulEgg1) => x == SoulEgg_X && (y is SoulEgg_Y or SoulEgg_Y2),
            _ => x == SoulEgg2_X && (y is SoulEgg2_Y or SoulEgg2_Y2),
        };
    }
}
