/*
 * Creates and removes the visual hints that belong to one item. Frames are children of the item's
 * root and follow it, with one held at a time in a shared field; the arrow is a separate drawn
 * object that stands at the destination. Blinking creates nothing: it runs a named colour tween on
 * the item's own sprites, and StopBlinking finds them again by that name.
 */
namespace Zuvivi.Items;

/// <summary>
/// What shows the player what an item is about: the frame under what is in the hand, its partners and its equals, the arrow where it is
/// going, and the blinking of what a hint means.
/// </summary>
public sealed class Marks(DrawnObject item)
{
    private const string Green = "Highlight_SelectedObject";
    private const string Circle = "Highlight Circle";
    private const string Arrow = "GreenDownArrow_Root";
    private const string BlinkName = "PotentialMatchFlash";
    private const float BlinkSeconds = 0.5f;
    private const float BlinkBrightness = 0.6f;

    private SceneObject? frame;
    private DrawnObject? arrow;
    /// <summary>
    /// The first sprite's colour, taken at the first blink; the default value means that none has
    /// been taken yet.
    /// </summary>
    private Color ownColor;

    public bool HasFrame => frame.Exists();

    public string YellowFrame => FrameOf("Yellow", "a Yellow highlight");

    public string BrownFrame => FrameOf("Brown", "a Brown highlight");

    public string BlueFrame => FrameOf("Blue", "a blue highlight");

    /// <summary>
    /// Without a definition the item counts as 1 by 1.
    /// </summary>
    private string Size => DrawnObject.GetDimensionSuffix(item.Definition?.WidthInTiles ?? 1, item.Definition?.HeightInTiles ?? 1);

    /// <summary>Green when the item can merge, yellow when it can only move, brown otherwise.</summary>
    public void ShowFrame()
    {
        // Put overwrites the field without destroying what it held, so the old frame has to go
        // first or it would stay on the item.
        HideFrame();
        if (item.Definition is not { } definition)
            return;
        if (!definition.Draggable)
        {
            Put(BrownFrame);
        }
        else if (!definition.CanMerge || item.leafConstructible.Exists())
        {
            // An item with a leafConstructible gets this frame even if its kind can merge.
            Put(YellowFrame);
            if (Game.InAHomeArea && !item.HasTapsAvailable && DrawnObject.GetObjectCountOfType(definition) > 0)
                TomeTip.ShowGameTip(GameTipTypeID.Tip_NonMatchingObjects);
        }
        else if (definition.RequiresCellPlacement)
        {
            ShowGridFrame(Green);
        }
        else
        {
            Put(Circle);
        }
    }

    /// <summary>A fainter one, for what equals the item in the hand.</summary>
    public void ShowFaintFrame()
    {
        HideFrame();
        ShowGridFrame(Green);
        // Halves red, green and blue but keeps alpha, so 0.8 becomes 0.4: the frame gets darker,
        // not more transparent.
        foreach (var sprite in frame.OrNone()?.GetAllBelow<SpriteRenderer>() ?? [])
            sprite.Color = sprite.Color with { R = sprite.Color.R / 2, G = sprite.Color.G / 2, B = sprite.Color.B / 2 };
    }

    /// <returns>False when there is no frame of its size, and a plain one is taken.</returns>
    public bool ShowGridFrame(string baseName)
    {
        string name = baseName + Size;
        if (TemplateDB.TemplateExists(name))
        {
            Put(name);
            return true;
        }
        GuiManager.ErrorMessage($"There is no highlight {name} for {item}.");
        // The plain name has no size suffix, so the frame may not match the item's blocks, but the
        // item is still marked.
        Put(Green);
        return false;
    }

    public void HideFrame()
    {
        frame.OrNone()?.Destroy();
        frame = null;
    }

    private string FrameOf(string color, string what)
    {
        // The name is built from colour and size, so a listed size needs a template of that name.
        // Items that need no cell get the circle, as does a size outside the list, such as 1 by 3,
        // after an error message.
        if (item.RequiresCellPlacement && item.Definition is { } definition)
        {
            if ((definition.WidthInTiles, definition.HeightInTiles) is (3, 3) or (3, 2) or (2, 2) or (2, 1) or (1, 2) or (1, 1))
                return $"Highlight_{color}{Size}";
            GuiManager.ErrorMessage(
                $"Unhandled object dimensions for finding {what}: {item} ({definition.WidthInTiles}, {definition.HeightInTiles})"
            );
        }
        return $"{Circle}_{color}1x1";
    }

    public void PointAt(Vector2 place)
    {
        // A living arrow is moved instead of made anew, so repeated calls leave just one.
        if (!arrow.Exists())
        {
            arrow = DrawnObject.Create(Arrow);
            if (arrow is null)
                return;
            arrow.InitAsDrawOnly();
        }
        arrow.SetRootPosition(place);
        ObjectAnim.PlayGreenArrowAppear(arrow);
    }

    public void StopPointing()
    {
        if (arrow.OrNone() is { } gone)
        {
            // Its tweens are stopped before it is destroyed, so that none goes on working on a
            // dying arrow.
            Tween.StopTweensOn(gone);
            gone.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        }
        arrow = null;
    }

    public void Blink()
    {
        if (!item.Exists() || item.InFog || item.Object.GetAllBelow<SpriteRenderer>() is not [var first, ..] sprites)
            return;
        var color = first.Color;
        // Taken only once, because a later call may find the sprite in the middle of a blink, and
        // that tint would then be restored as its own.
        if (ownColor == default)
            ownColor = color;
        foreach (var sprite in sprites)
        {
            // Each sprite starts from the same colour, so a repeated call doesn't begin at a
            // half-blended one. The tween then swings to the first sprite's current colour with
            // its blue set to 0.6.
            sprite.Color = ownColor;
            Tweener.Run(
                new TweenPlan
                {
                    Target = sprite.Object,
                    Name = BlinkName,
                    Kind = TweenKind.Color,
                    ToColor = color with { B = BlinkBrightness },
                    Time = BlinkSeconds,
                    Loop = TweenLoop.PingPong,
                }
            );
        }
    }

    public void StopBlinking()
    {
        foreach (var sprite in item.Object.GetAllBelow<SpriteRenderer>())
        {
            // Sprites that aren't blinking are left alone, since ownColor would otherwise
            // overwrite their colours.
            if (!Tweener.IsRunning(sprite.Object, BlinkName))
                continue;
            Tweener.Stop(sprite.Object, BlinkName);
            sprite.Color = ownColor;
        }
    }

    private void Put(string template)
    {
        // If the template yields nothing, the field becomes null and HasFrame is false.
        frame = Globals.CreateFromTemplate(template, item.m_root);
        if (frame is not null)
            frame.LocalPosition = Vector3.Zero;
    }
}
