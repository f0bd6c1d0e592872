using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Darkens the world but for some items or a block of cells, and waits for the player's click or merge there.</summary>
public sealed partial class UI_TutorShowWorldMask : UI_TutorAtomBaseData
{
    private const float LongestFogWait = 15;
    private const float SecondsToMove = 0.5f;

    // At the very edge a thing can't be pointed at.
    private const float PartInSight = 0.95f;
    private const string Ship = "Zevi_Ship";

    private static readonly Vector2 stepRight = new(1.2f, 0.258f);
    private static readonly Vector2 stepDown = new(0.51f, -0.63f);

    private string highlightTemplateName = "";
    private string highlightCategory = "";
    private string hint = "";
    private string fogSign = "";
    private float GoNextTutorTime;
    private int highlightObjNum = 1;
    private int needTapCount = 1;
    private int leftTopCellDeadLevelValue;
    private int rightCount;
    private int downCount;
    private int animatorState;
    private bool digHoleMask = true;
    private bool highlightObjIncludeDead;
    private bool drawnObjectNeedDoubleTap;
    private bool highlightArea;
    private bool notToNextTutor;
    private bool withSleepers;
    private Vector3 leftTopCellIdx;
    private List<DrawnObject> litItems = [];

    /// <summary>The corners of a block of cells: lower, left, upper, right.</summary>
    public static Vector2[] AreaOutline(Vector2 topLeft, int rightCount, int downCount)
    {
        var (corners, right, down) = (Tools.singleGridShadowOffset, rightCount * stepRight, downCount * stepDown);
        return [topLeft + corners[0] + down, topLeft + corners[1], topLeft + corners[2] + right, topLeft + corners[3] + right + down];
    }

    /// <summary>The living items of a category outside the fog.</summary>
    /// <param name="withSleepers">Only homes in which somebody sleeps.</param>
    public static List<DrawnObject> ItemsOfCategory(string name, bool withSleepers)
    {
        if (!Enum.TryParse(name, out CategoryID category))
        {
            Session.Log.Error("CategoryID类型出错");
            return [];
        }
        var items = Tools.GetDrawnObjectsByCategoryID(category, DeadOnly: false, OwnedOnly: true) ?? [];
        return withSleepers ? items.FindAll(static item => item.Home.OrNone() is { Sleepers.Count: > 0 }) : items;
    }

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        UIManager.Instance?.CloseAllUI(progressCB: false, isUseTween: false);
        Manager.RunInStep(Play(layer, animator));
    }

    public override void OnEndTutor(UI_TutorLayer layer)
    {
        layer.ShowHint("");
        foreach (var item in litItems)
        {
            item.SetTutorTapAction(null, 1);
            item.SetTutorDoubleTapAction(null);
        }
        (litItems, kinds) = ([], []);
    }

    public override void Check(ILessonNames names)
    {
        names.Item(highlightTemplateName);
        names.Term(hint);
        if (fogSign.Length > 0 && !Enum.TryParse<FogGroupID>(fogSign, out _))
            names.Fault($"no fog area is called \"{fogSign}\"");
        if (
            highlightTemplateName.Length == 0
            && fogSign.Length == 0
            && !highlightArea
            && !Enum.TryParse<CategoryID>(highlightCategory, out _)
        )
            names.Fault($"no category is called \"{highlightCategory}\"");
        CheckMoves(names);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("GoNextTutorTime_", ref GoNextTutorTime);
        fields.Map("digHoleMask", ref digHoleMask);
        fields.Map("highlightTemplateName", ref highlightTemplateName);
        fields.Map("highlightObjNum", ref highlightObjNum);
        fields.Map("highlightObjIncludeDead", ref highlightObjIncludeDead);
        fields.Map("needTapCount", ref needTapCount);
        fields.Map("drawnObjectNeedDoubleTap", ref drawnObjectNeedDoubleTap);
        fields.Map("highlightArea", ref highlightArea);
        fields.Map("leftTopCellIdx", ref leftTopCellIdx);
        fields.Map("leftTopCellDeadLevelValue", ref leftTopCellDeadLevelValue);
        fields.Map("rightCount", ref rightCount);
        fields.Map("downCount", ref downCount);
        fields.Map("animatorState", ref animatorState);
        fields.Map("highlightCategory", ref highlightCategory);
        fields.Map("notToNextTutor", ref notToNextTutor);
        fields.Map("hint", ref hint);
        fields.Map("fogSign", ref fogSign);
        fields.Map("withSleepers", ref withSleepers);
        fields.Map("takes", ref takes);
        fields.Map("dropCells", ref dropCells);
        fields.Map("pointer", ref pointer);
        fields.Map("mayBeLeft", ref mayBeLeft);
        fields.Map("keepsItem", ref keepsItem);
    }

    private IEnumerator Play(UI_TutorLayer layer, TutorAnimator? animator)
    {
        // What the lesson is about may still lie under lifting fog.
        for (float waited = 0; waited < LongestFogWait && UI_TutorManager.IsFogLifting; waited += 0.1f)
            yield return Wait.Seconds(0.1f);
        if (FindItems() is not { } items || Outline(items) is not { } outline)
        {
            Manager.GoNextTutor();
            yield break;
        }
        if (BringIntoSight(outline))
            yield return Wait.Seconds(SecondsToMove);
        (litItems, kinds) = ([.. items, .. OthersToTake], items.ConvertAll(static item => item.GetTemplateName));
        MasterObjectMover.Instance.DeselectActiveObject(false);
        if (!highlightArea)
            items.ForEach(Arm);
        var mask = Manager.ShowWorldMask(UI_TutorManager.worldMaskPos, outline, litItems, digHoleMask, Move);
        Point(mask);
        layer.ShowHint(hint);
        if (GoNextTutorTime > 0)
            Manager.After(GoNextTutorTime, Manager.GoNextTutor);
        Manager.PlayAnimator(animator, animatorState);
        while (mask.Exists() && (items.Count == 0 || mask.target.Exists()))
            yield return null;
        Session.Log.Warning("HaveTargetErrorNull error!name:" + Manager.CurrentTutorName);
        Manager.GoNextTutor();
    }

    /// <returns>Null when the step can't be played on the board as it is.</returns>
    internal List<DrawnObject>? FindItems()
    {
        if (Enum.TryParse<FogGroupID>(fogSign, out var group))
            return
                Board.Instance?.m_fogMap?.FogAreas[group].OrNone() is { m_fogGoal.isFull: true } area && area.Get<DrawnObject>() is { } sign
                ? [sign]
                : null;
        if (highlightTemplateName.Length == 0)
            return highlightArea ? []
                : ItemsOfCategory(highlightCategory, withSleepers) is { Count: > 0 } ofCategory ? ofCategory
                : null;
        var items = Tools.GetDefAvailableObject(highlightTemplateName, !highlightObjIncludeDead, removeInFog: true);
        if (items is null || items.Count < Math.Max(highlightObjNum, 1))
            return null;
        return Move is var (from, to) ? ItemsOfMerge(items, from, to) : items;
    }

    // The board takes only the shown move, so it must really merge. The player may have moved things before the lesson.
    private static List<DrawnObject>? ItemsOfMerge(List<DrawnObject> candidates, Vector3 from, Vector3 to)
    {
        var board = Board.Instance!;
        if (
            board.GetCell(from.X, from.Y)?.m_occupant.OrNone() is not { } moved
            || !candidates.Contains(moved)
            || board.GetCell(to.X, to.Y) is not { Dead: false } target
        )
            return null;
        var kind = moved.Definition is { IsSoulEgg: true } ? target.m_occupant.OrNone()?.Definition : moved.Definition;
        if (kind is null || target.Occupied && target.m_occupant!.Definition != kind)
            return null;
        List<DrawnObject> group =
        [
            moved,
            .. new[] { target, target.m_left, target.m_right, target.m_up, target.m_down }
                .Select(static cell => cell?.m_occupant.OrNone())
                .OfType<DrawnObject>()
                .Where(item => item != moved && item.Definition == kind && !item.Dead),
        ];
        return group.Count >= 3 ? group : null;
    }

    private Vector2[]? Outline(List<DrawnObject> items)
    {
        // A fog sign doesn't stand at its item's root.
        if (fogSign.Length > 0)
            return Array.ConvertAll(Tools.singleGridShadowOffset, corner => Globals.Vec2(items[0].Position) + corner * 1.6f);
        if (!highlightArea)
            return Tools.GetTargetRect(items[0], highlightTemplateName == Ship ? 4 : 1);
        var (board, x, y) = (Board.Instance!, (int)leftTopCellIdx.X, (int)leftTopCellIdx.Y);
        if (board.GetCell(x, y, true, false) is null)
            board.LoadGroundCellFromData(MapTileLayerID.Ground, x, y);
        if (board.GetCell(x, y, false, false) is not { } cell)
        {
            Session.Log.Error($"cell load failed:::{x}, {y}");
            return null;
        }
        if (leftTopCellDeadLevelValue > 0)
            board.AddDeathComponentToCell(cell)?.InitDeadLevel(leftTopCellDeadLevelValue, cell.Object, giveRevivalScore: true);
        return AreaOutline(new Vector2(cell.X, cell.Y), rightCount, downCount);
    }

    // The player may have moved the view, or be closer than the lesson expects.
    private static bool BringIntoSight(Vector2[] outline)
    {
        if (CameraManager.Instance is not { } camera || Array.TrueForAll(outline, corner => camera.Shows(corner, PartInSight)))
            return false;
        var middle = outline.Aggregate(static (sum, corner) => sum + corner) / outline.Length;
        camera.ReleaseForTutor();
        camera.MoveTo(new Vector3(middle, camera.Z), SecondsToMove);
        return true;
    }

    private void Arm(DrawnObject item)
    {
        if (drawnObjectNeedDoubleTap)
            item.SetTutorDoubleTapAction(Manager.GoNextTutor);
        else if (!notToNextTutor)
            item.SetTutorTapAction(Manager.GoNextTutor, TapsToWaitFor(item));
    }

    // The player may have used up some of the item's taps before the lesson began.
    private int TapsToWaitFor(DrawnObject item) => item.m_tapsLeft > 0 ? Math.Min(needTapCount, item.m_tapsLeft) : needTapCount;
}
