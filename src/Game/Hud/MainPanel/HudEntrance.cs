namespace Zuvivi.Hud;

/// <summary>
/// Holds an icon back until a fog area of the home has gone, so that a new player meets the buttons one after the other. Its feature
/// needn't know: the icon has no size until then.
/// </summary>
public sealed class HudEntrance : Component
{
    private const double SecondsBetween = 180;
    private const float HopSeconds = 0.25f, BubbleSeconds = 8;
    private const string Bubble = "HUD_NewsBubble";

    [Authored] public FogGroupID area { get; set; }

    /// <summary>It waits for the area only in the run in which the camp began.</summary>
    [Authored] public bool orLaterVisit { get; set; }

    public bool IsOpen { get; private set; }

    protected override void OnFrame()
    {
        if (IsOpen)
            return;
        Object.LocalScale = Vector3.Zero;
        var my = Session.Of<Entrances>();
        if (!UI_TutorManager.Instance.IsNewPlayer)
        {
            Open();
        }
        else if (Game.GameState == GameStateID.InLevel && Game.InHomeCampArea && Board.Instance?.m_fogMap is { } fog)
        {
            if (fog.IsExistFogArea(area) && (!orLaterVisit || UI_TutorManager.Instance.IsFirstVisit))
                my.Awaited.Add(Object.Name);
            else if (!my.Awaited.Contains(Object.Name))
                Open();
            else if (Session.Clock.UnscaledTime - my.LastAt >= SecondsBetween && !UIManager.HasUI && !UI_TutorManager.Instance.IsTutoring())
                HopIn(my);
        }
    }

    private void Open()
    {
        IsOpen = true;
        Object.LocalScale = Vector3.One;
    }

    private void HopIn(Entrances my)
    {
        my.Awaited.Remove(Object.Name);
        my.LastAt = Session.Clock.UnscaledTime;
        Open();
        Tweener.Run(new TweenPlan { Target = Object, Name = nameof(HopIn), Kind = TweenKind.PunchScale, To = new Vector3(0.3f, 0.3f, 0), Time = HopSeconds });
        if (Globals.CreateFromTemplate(Bubble, Object) is not { } bubble)
            return;
        bubble.SetLayerOfTree(Object.Layer);
        // Towards the middle of the screen.
        bubble.LocalPosition = new Vector3(Object.GetAbove<UiRoot>() is { } root && root.Object.PointToLocal(Object.Position).X > 0 ? -160 : 160, 0, 0);
        bubble.SetActive(true);
        DelayInvoke.DelayDo(() => bubble.OrNone()?.Destroy(), BubbleSeconds);
    }

    private sealed class Entrances
    {
        /// <summary>Icons that this run has held back. All others were there before.</summary>
        public readonly HashSet<string> Awaited = [];
        public double LastAt = double.NegativeInfinity;
    }
}
