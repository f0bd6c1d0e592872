namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_FogArea
{
    public bool IsFogAreaVisibility => m_drawnObject.Exists() && m_drawnObject.Root.Active && m_progressMeter.Exists();

    /// <summary>The area is being pressed.</summary>
    public void HightScaleState()
    {
        if (!CanBePressed)
            return;
        if (m_areaRoot.Exists())
            Tween.ScaleTo(m_areaRoot, PressAnimation, 0.5f, PressedRootScale, PressedRootScale, TweenLoop.PingPong, EaseKind.Linear);
        else
            foreach (var piece in Fog)
                Tween.ScaleTo(
                    piece.Object,
                    PressAnimation,
                    0.5f,
                    piece.defaultScale.X * PressedPieceScale,
                    piece.defaultScale.Y * PressedPieceScale,
                    TweenLoop.PingPong,
                    EaseKind.Linear
                );
    }

    public bool IsInUnFogAction => isInUnFogAction;
}
