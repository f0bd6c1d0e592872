namespace Zuvivi.Worlds;

// The sign over the area: when it shows, and what it says.
public sealed partial class Component_FogArea
{
    private const float BarHeight = -0.34f;
    private const float SignOverCloud = 0.1f;
    private const float CostOfCovering = 3;

    // The room for the count on the sign; beside the icon of elf power there is less.
    private const float CountFontSize = 0.23f;
    private const float WidestCount = 1.08f;
    private const float WidestLeafCount = 1.24f;

    // Half its width and height, with half of what it might cover.
    private static readonly Vector2 SignReach = new(1.3f, 0.8f);

    // The round button and the words below it, which may be all that shows beside the HUD.
    private static readonly Vector2 openSignSize = new(1.7f, 1.6f);
    private static readonly Vector2 openSignOffset = new(0, -0.16f);

    // The bars at the top of the screen take that part of its height; signs step down before them, then go at once.
    private const float PartUnderBars = 0.15f;
    private const float MostSliding = 0.45f;
    private const float SlackUnderBars = 0.15f;
    private const float SecondsToGo = 0.15f;

    // From farther away than this, half of what signs lose is made up for.
    private const float HeightOfViewForSize = 8;
    private const float PressedRootScale = 1.02f;
    private const float PressedPieceScale = 1.1f;
    private const string PressAnimation = "scalerepeat";

    private Component_ProgressMeter? m_progressMeter;
    private bool isMovePosition = true;
    private Vector2 signPlace;

    // How much of the sign has grown back after it lay under the bars.
    private float grownPart = 1;

    public void UpdateCountText()
    {
        if (m_fogGoal is { } goal)
        {
            ShowCount(goal);
            if (m_progressMeter.OrNone()?.ProgressBarSlider.OrNone() is { } bar)
                bar.Value = Progress;
        }
        if (Game.GameState == GameStateID.InLevel && Game.InAHomeArea)
            LeafTreeKeeper.Instance?.UpdateLeafActivityState();
    }

    // A text that has a place for the count takes it there.
    private void ShowCount(Goal goal)
    {
        string count = GetIndicatorTextAppend(false);
        bool hasPlace = LocalizedText
            .Get(goal.m_locKey_text)
            .Contains(Localization_TextObjectToggler.k_REPLACE_NUMBER_SIGN, StringComparison.Ordinal);
        TextObjectToggler?.SetText_ByLocKey(goal.m_locKey_text, append: hasPlace ? "" : count, replace: count.Trim());
        if (TextObjectToggler is not { m_plainTextObjs: [var text, ..] })
            return;
        text.FontSize = CountFontSize;
        // Measuring lays the text out, which a short count doesn't need.
        if (count.Length > " 99 / 99".Length)
            text.FontSize *= Math.Min((isLeafActivityFog ? WidestLeafCount : WidestCount) / text.WrittenWidth, 1);
    }

    public string GetIndicatorTextAppend(bool isPremium) => " " + m_fogGoal?.m_countLabelText;

    public void UpdateIconAndTextColor()
    {
        if (m_fogGoal is not { } goal)
            return;
        bool isFull = goal.isFull;
        InfoIcon?.SetActive(!isFull);
        TextObjectToggler?.SetActive(!isFull);
        ExclamationIcon?.SetActive(isFull);
        TapToUnlockToggler?.SetActive(isFull);
        if (isFull)
            TapToUnlockToggler?.SetText_ByLocKey("Script/TapToUnlock");
        if (TweenPulser is not null)
            TweenPulser.Enabled = isFull;
        if (isFull)
        {
            if (Get<Collider>() is { } hit)
                (hit.Size, hit.Offset) = (openSignSize, openSignOffset);
            KillProgressMeter();
            if (IsAnyPremiumType())
                TextObjectToggler?.SetText(LocalizedText.PremiumFog_UnlockNow);
            return;
        }
        InfoIcon?.Find("Zuvivi Power Icon")?.SetActive(!isLeafActivityFog);
        InfoIcon?.Find("MapleLeafIcon")?.SetActive(isLeafActivityFog);
    }

    /// <summary>The goal has been reached.</summary>
    public void GoalComplete()
    {
        UpdateIconAndTextColor();
        AudioManager.Play(AudioManager.SFX_FogAreaCompleted);
    }

    /// <summary>Shows the sign when the area lies beside open land.</summary>
    public void SetVisibilityBasedOnNeighbors()
    {
        if (m_drawnObject is null || !m_drawnObject.Verify())
            return;
        bool shows =
            IsAnyPremiumType()
            || (
                isLeafActivityFog
                    ? m_fogGoal is { isFull: false, TimesDoneSoFar: >= 1 }
                    : Fog.Exists(piece => TryGetCell(piece, "SetVisibilityBasedOnNeighbors", out int x, out int y) && BordersOpenLand(x, y))
            );
        if (shows)
        {
            PlaceSign();
            // A new board is drawn once before the first late frame of its areas.
            FitSignToView();
            EnableFogAreaVisibility();
        }
        else
        {
            DisableFogAreaVisibility();
        }
    }

    // The middle of an area can lie beside open land or in the sea: there the sign moves to its own cloud nearby that covers nothing.
    private void PlaceSign()
    {
        if (m_drawnObject is null || Board.Instance is not { m_fogMap: { } map } board)
            return;
        var middle = m_drawnObject.Position2D;
        var best = middle;
        float least = float.MaxValue;
        foreach (var piece in Fog)
        {
            var at = piece.Position2D + new Vector2(0, SignOverCloud);
            float cost = Vector2.Distance(at, middle);
            var cell = Board.MapWorldToGrid(piece.Position2D);
            int cellX = (int)cell.X;
            int cellY = (int)cell.Y;
            for (int x = cellX - 2; x <= cellX + 2; x++)
            for (int y = cellY - 2; y <= cellY + 2; y++)
                if (board.InBounds(x, y, false) && !map.FoggedAt(x, y) && !board.OverNullCell(x, y))
                {
                    // What stands on that cell reaches up from its middle.
                    var off = at - Board.MapGridToWorld(x + 0.5f, y + 0.5f);
                    if (MathF.Abs(off.X) < SignReach.X && off.Y > -SignReach.Y && off.Y < 1 + SignReach.Y)
                        cost += CostOfCovering;
                }
            foreach (var other in Fog)
                if (
                    other.Get<FogCloud>()?.GlimpseBounds is { } seen
                    && MathF.Abs(at.X - seen.Center.X) < seen.Extents.X + SignReach.X
                    && at.Y > seen.Center.Y - SignReach.Y
                    && at.Y < seen.Max.Y + SignReach.Y / 2
                )
                    cost += CostOfCovering;
            if (cost < least)
                (least, best) = (cost, at);
        }
        signPlace = best - middle;
    }

    public void NotifyNeighborsToCheckVisibility()
    {
        foreach (var neighbor in m_fogAreaNeighbors.Values)
            neighbor.OrNone()?.SetVisibilityBasedOnNeighbors();
    }

    public void EnableFogAreaVisibility()
    {
        if (!m_drawnObject.Exists())
            return;
        m_drawnObject.Root.SetActive(true);
        if (m_fogGoal is not { } goal)
            return;
        if (goal.isFull || isInCompletionPhase)
        {
            KillProgressMeter();
            return;
        }
        if (isLeafActivityFog)
        {
            foreach (var piece in Fog)
                LetPulse(piece);
            Board.Instance!.LoadFogUnderTemplate(m_fogGroup);
            if (isMovePosition && TextObjectToggler is not null)
                TextObjectToggler.LocalPosition = TextObjectToggler.LocalPosition with { X = 0 };
            isMovePosition = false;
        }
        if (m_progressMeter.Exists())
            m_progressMeter.ProgressBar.OrNone()?.SetActive(true);
        else
            m_progressMeter = m_drawnObject.AttachProgressBar(
                isLeafActivityFog ? "WorldUI_Slider_ScoreFog" : "WorldUI_Slider_Fog",
                true,
                BarHeight,
                Object
            );
        if (m_progressMeter is not { } meter)
            return;
        meter.isScore = isLeafActivityFog;
        if (meter.ProgressBarSlider.OrNone() is { } bar)
            bar.Value = Progress;
    }

    public void DisableFogAreaVisibility()
    {
        if (isInUnFogAction || isInCompletionPhase)
            return;
        m_drawnObject.OrNone()?.Root.SetActive(false);
        if (!isKeyedFog)
            KillProgressMeter();
    }

    public void KillProgressMeter()
    {
        m_progressMeter.OrNone()?.DetachProgressBar();
        m_progressMeter = null;
    }

    public void CancelHightScale()
    {
        if (!CanBePressed)
            return;
        if (m_areaRoot.Exists())
        {
            Tweener.Stop(m_areaRoot, PressAnimation);
            m_areaRoot.LocalScale = Vector3.One;
            return;
        }
        foreach (var piece in Fog)
        {
            Tweener.Stop(piece.Object, PressAnimation);
            piece.Object.LocalScale = piece.defaultScale;
        }
    }

    protected override void OnLateFrame() => FitSignToView();

    private void FitSignToView()
    {
        if (m_drawnObject is null || Camera.Main is not { View: var view })
            return;
        float over = m_drawnObject.Position2D.Y + signPlace.Y - (view.Top - view.Height * PartUnderBars);
        // It is either there or not: a view that rests must not leave it half grown.
        bool isUnderBars = over > MostSliding + (grownPart > 0 ? SlackUnderBars : 0);
        grownPart = Math.Clamp(grownPart + (isUnderBars ? -1 : 1) * Session.Clock.UnscaledFrameTime / SecondsToGo, 0, 1);
        float size = grownPart * MathF.Sqrt(Math.Max(view.Height / HeightOfViewForSize, 1));
        var place = new Vector3(signPlace.X, signPlace.Y - Math.Clamp(over, 0, MostSliding), Object.LocalPosition.Z);
        var scale = new Vector3(size, size, 1);
        if (scale != Object.LocalScale || place != Object.LocalPosition)
            (Object.LocalPosition, Object.LocalScale) = (place, scale);
        scale *= Component_ProgressMeter.k_UItoWorldProgressMeterScale;
        if (m_progressMeter.Exists())
            m_progressMeter.SizeOfAnchor = size;
        if (m_progressMeter.OrNone()?.ProgressBar.OrNone() is { } bar && bar.LocalScale != scale)
            bar.LocalScale = scale;
    }

    private bool CanBePressed => !Game.InAwayLevel && m_fogGoal is { isFull: false } && !IsAnyPremiumType();

    private float Progress => m_fogGoal is { TimesToComplete: > 0 } goal ? (float)goal.TimesDoneSoFar / goal.TimesToComplete : 0;
}
