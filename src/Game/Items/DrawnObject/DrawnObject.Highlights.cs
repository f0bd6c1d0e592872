/*
 * Shows highlights by creating templates under an item's root, with m_highlight holding the
 * current one. ShowHighlight overwrites that field without destroying what was there, so
 * RemoveHighlight has to come first. HighlightGreen chooses the look of the dragged item, while
 * CheckForMatchSameObjects_CellBased keeps mathchSameObjects in step with the items that are
 * marked as its equals, until ClearMatchSameObjects empties it. The green arrow is an item of its
 * own, independent of m_highlight.
 */
namespace Zuvivi.Items;

// Highlights under items: the dragged item, its possible partners, and its drop target.
public partial class DrawnObject
{
    private const string GreenHighlight = "Highlight_SelectedObject";
    private const string CircleHighlight = "Highlight Circle";
    private const string GreenArrow = "GreenDownArrow_Root";

    private DrawnObject? m_greenDownArrow;

    private static bool HasHighlightOfSize(int width, int height) => (width, height) is (3, 3) or (3, 2) or (2, 2) or (2, 1) or (1, 2) or (1, 1);

    /// <summary>Highlights the dragged item: green when it can merge, yellow when it can only move, brown otherwise.</summary>
    public void HighlightGreen()
    {
        RemoveHighlight();
        if (Definition is not { } definition)
            return;
        // Asked first, so an item that can merge but not be dragged is still brown.
        if (!definition.Draggable)
        {
            ShowHighlight(GetBrownHighlightTemplateName());
        }
        else if (!definition.Matchable && !definition.IsWildcard || leafConstructible.Exists())
        {
            // Also reached by a matchable item as long as it has a leafConstructible.
            ShowHighlight(GetBlackHighlightTemplateName());
            if (Game.InAHomeArea && !HasTapsAvailable && GetObjectCountOfType(definition) > 0)
                TomeTip.ShowGameTip(GameTipTypeID.Tip_NonMatchingObjects);
        }
        else if (definition.RequiresCellPlacement)
        {
            SetGridObjectHighlight(GreenHighlight);
        }
        else
        {
            ShowHighlight(CircleHighlight);
        }
    }

    /// <summary>Marks another item as equal to this one, more faintly.</summary>
    public void HighlightGreen(DrawnObject item)
    {
        item.RemoveHighlight();
        item.SetGridObjectHighlight(GreenHighlight);
        // Halves the colour and keeps the alpha: 0.8 becomes 0.4. The highlight has just been
        // created anew, so repeated calls don't darken it further.
        foreach (var sprite in item.m_highlight.OrNone()?.GetAllBelow<SpriteRenderer>() ?? [])
            sprite.Color = sprite.Color with { R = sprite.Color.R / 2, G = sprite.Color.G / 2, B = sprite.Color.B / 2 };
    }

    /// <summary>While an item is dragged, all others of its kind are highlighted.</summary>
    public void CheckForMatchSameObjects_CellBased()
    {
        if (Definition is not { Matchable: true } definition)
            return;
        var same = new List<DrawnObject>();
        bool isInHand = false;
        foreach (var item in DrawnObjectLists[definition] ?? [])
        {
            // Items without a cell, on dead or fogged cells, or with a leafConstructible are
            // neither marked nor counted as being in hand.
            if (!item.Exists() || item.m_metaCell is not { DeadOrFog: false } || item.leafConstructible.Exists())
                continue;
            isInHand |= item.m_selected;
            // Partners stay out of the list, so this pass doesn't mark them.
            if (item != this && MatchPartners?.Contains(item) != true)
                same.Add(item);
        }
        // Nothing of this kind is selected any more, so the drag is over and the marks go.
        if (!isInHand)
        {
            ClearMatchSameObjects();
            return;
        }
        var marked = mathchSameObjects;
        // Only the differences are touched, so a highlight that stays isn't created again. With A
        // and B marked and B and C found, A loses its mark, C gets one and B keeps its own.
        foreach (var item in marked)
            if (item.Exists() && !same.Contains(item))
                item.RemoveHighlight();
        foreach (var item in same)
            if (!marked.Contains(item))
                HighlightGreen(item);
        marked.Clear();
        marked.AddRange(same);
    }

    public void ClearMatchSameObjects()
    {
        var marked = mathchSameObjects;
        // The first entry stands for the whole list, which holds one kind at a time. Marks of
        // another kind are left alone.
        if (marked is not [var first, ..] || first.Definition != Definition)
            return;
        foreach (var item in marked)
            if (item.Exists())
                item.RemoveHighlight();
        marked.Clear();
    }

    /// <summary>Marks the item's cells. False when there is no mark of its size, and a plain one is taken.</summary>
    public bool SetGridObjectHighlight(string baseName)
    {
        string name = baseName + SizeSuffix;
        if (TemplateDB.TemplateExists(name))
        {
            ShowHighlight(name);
            return true;
        }
        GuiManager.ErrorMessage($"There is no highlight {name} for {this}.");
        // The fallback is the plain green one, whatever baseName was asked for.
        ShowHighlight(GreenHighlight);
        return false;
    }

    public void RemoveHighlight()
    {
        m_highlight.OrNone()?.Destroy();
        m_highlight = null;
    }

    /// <summary>The yellow one.</summary>
    public string GetBlackHighlightTemplateName() => GetHighlightName("Yellow", "a Yellow highlight");

    public string GetBrownHighlightTemplateName() => GetHighlightName("Brown", "a Brown highlight");

    public string GetBlueHighlightTemplateName() => GetHighlightName("Blue", "a blue highlight");

    public void AddGreenArrow(Vector2 point)
    {
        // An arrow that still exists is reused: it is moved, and its appearance is played again.
        if (!m_greenDownArrow.Exists())
        {
            m_greenDownArrow = Create(GreenArrow);
            if (m_greenDownArrow is null)
                return;
            m_greenDownArrow.InitAsDrawOnly();
        }
        m_greenDownArrow.SetRootPosition(point);
        ObjectAnim.PlayGreenArrowAppear(m_greenDownArrow);
    }

    public void RemoveGreenArrow()
    {
        if (m_greenDownArrow.OrNone() is { } arrow)
        {
            // Tweens are stopped first, so that none goes on moving an arrow that is being
            // destroyed.
            Tween.StopTweensOn(arrow);
            arrow.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        }
        m_greenDownArrow = null;
    }

    /// <summary>
    /// An item without a definition counts as 1 by 1.
    /// </summary>
    private string SizeSuffix => GetDimensionSuffix(Definition?.WidthInTiles ?? 1, Definition?.HeightInTiles ?? 1);

    /// <summary>
    /// Items that need no cell get the circle without an error. For the others, width and height
    /// must be a listed pair: 3 by 2 is, but 2 by 3 isn't, so that one logs an error and gets the
    /// circle as well.
    /// </summary>
    private string GetHighlightName(string color, string what)
    {
        if (RequiresCellPlacement && Definition is { } definition)
        {
            if (HasHighlightOfSize(definition.WidthInTiles, definition.HeightInTiles))
                return $"Highlight_{color}{SizeSuffix}";
            GuiManager.ErrorMessage($"Unhandled object dimensions for finding {what}: {this} ({definition.WidthInTiles}, {definition.HeightInTiles})");
        }
        return $"{CircleHighlight}_{color}1x1";
    }

    private void ShowHighlight(string template)
    {
        m_highlight = Globals.CreateFromTemplate(template, m_root);
        if (m_highlight is not null)
            m_highlight.LocalPosition = Vector3.Zero;
    }
}
