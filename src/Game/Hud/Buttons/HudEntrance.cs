namespace Zuvivi.Hud;

/// <summary>How a new button comes: it hops, and a sign beside it tells that it is new.</summary>
public static class HudEntrance
{
    private const float HopSeconds = 0.25f;
    private const float BubbleSeconds = 8;
    private const string Bubble = "HUD_NewsBubble";

    /// <param name="bubbleAt">Where the sign stands; zero for beside the button, towards the middle of the screen.</param>
    public static void HopIn(SceneObject button, Vector2 bubbleAt)
    {
        Tweener.Run(
            new TweenPlan
            {
                Target = button,
                Name = nameof(HopIn),
                Kind = TweenKind.PunchScale,
                To = new Vector3(0.3f, 0.3f, 0),
                Time = HopSeconds,
            }
        );
        ShowBubble(
            button,
            bubbleAt != Vector2.Zero
                ? bubbleAt
                : new Vector2(button.GetAbove<UiRoot>() is { } root && root.Object.PointToLocal(button.Position).X > 0 ? -160 : 160, 0)
        );
    }

    /// <summary>Tells for some seconds that a button is new, or what else a term says.</summary>
    public static void ShowBubble(SceneObject button, Vector2 at, [Names(ContentKind.Term)] string? term = null)
    {
        if (Globals.CreateFromTemplate(Bubble, button) is not { } bubble)
            return;
        if (term is not null)
            bubble.GetBelow<TermLabel>(includeInactive: true)!.Term = term;
        bubble.SetLayerOfTree(button.Layer);
        bubble.LocalPosition = new Vector3(at, 0);
        bubble.SetActive(true);
        DelayInvoke.DelayDo(() => bubble.OrNone()?.Destroy(), BubbleSeconds);
    }
}
