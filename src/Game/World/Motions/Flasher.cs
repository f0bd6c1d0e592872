/*
 * Replaces the materials of an object's sprites and puppets with one tinted copy, blends that copy
 * from a start to an end tint, and then gives the old materials back. The static methods read the
 * current tint and add a Flasher, whose Begin makes the swap at once. OnFrame drives the blend and
 * destroys the component when it is over, and OnDestroyed restores the materials, so an early
 * removal is covered too.
 */
namespace Zuvivi.Worlds;

/// <summary>Lets a thing flash, or swing its colours, and settle back to its own in a moment.</summary>
public sealed class Flasher : Component
{
    private const float k_FLASH_FAST = 0.15f;

    private readonly List<(Renderer Renderer, Material Own)> m_spriteRenderers = [];
    private Material? m_sharedHSVMaterial;
    private HSV m_start = new();
    private HSV m_end = new();
    private float m_totalTargetDuration;
    private float m_secondsElapsed;
    private bool m_done;

    public static bool IsFlashing(SceneObject obj) => obj.Get<Flasher>().Exists();

    public static void FlashWhite(DrawnObject? item) => FlashWhite(item.OrNone()?.Object);

    public static void FlashWhite(SceneObject? rootOfTargetObj)
    {
        if (FindColours(rootOfTargetObj) is { } own)
            Flash(rootOfTargetObj, own with { V = HSV.V_WHITE }, own, k_FLASH_FAST);
    }

    public static void NudgeHue(DrawnObject? item, bool flashAlso) => NudgeHue(item.OrNone()?.Object, flashAlso);

    /// <summary>Swings the colours to their opposites.</summary>
    public static void NudgeHue(SceneObject? rootOfTargetObj, bool flashAlso)
    {
        // The flash begins at the far side of the colour circle and returns: a hue of 30 starts at
        // 210 and runs back to 30. With flashAlso, a brightness of 1 starts at 1.5.
        if (FindColours(rootOfTargetObj) is { } own)
            Flash(rootOfTargetObj, own with { H = own.H + 180, V = flashAlso ? own.V + 0.5f : own.V }, own, k_FLASH_FAST);
    }

    public static void Flash(SceneObject? rootOfTargetObj, HSV startingHSV, HSV targetHSV, float seconds)
    {
        if (rootOfTargetObj.Exists())
            rootOfTargetObj.Add<Flasher>().Begin(startingHSV, targetHSV, seconds);
    }

    protected override void OnFrame()
    {
        // The end waits for the frame after the last blend, so the final tint is applied for one
        // frame before the materials change back.
        if (m_done)
        {
            Enabled = false;
            Destroy();
            return;
        }
        m_secondsElapsed += Session.Clock.FrameTime;
        // Once time is up the end tint is taken as it is, so a long frame can't overshoot, and a
        // duration of 0 never gets to the division.
        m_done = m_secondsElapsed >= m_totalTargetDuration;
        var now = m_done ? m_end : HSV.GetLerpSnapshot(m_start, m_end, m_secondsElapsed, m_totalTargetDuration);
        now.ApplyTo(m_sharedHSVMaterial!);
    }

    // A renderer that got another material meanwhile, as dying land does, keeps it.
    protected override void OnDestroyed()
    {
        foreach (var (renderer, own) in m_spriteRenderers)
            if (renderer.Exists() && renderer.SharedMaterial == m_sharedHSVMaterial)
                renderer.SharedMaterial = own;
    }

    /// <summary>
    /// A running flash has to be refused, since its passing tint would be read as the object's own
    /// and become the end of the new flash. Flash itself doesn't check this, so direct callers
    /// must.
    /// </summary>
    private static HSV? FindColours(SceneObject? thing) => thing.Exists() && !IsFlashing(thing) ? HSV.ExtractFrom(thing) : null;

    private void Begin(HSV start, HSV end, float seconds)
    {
        (m_start, m_end, m_totalTargetDuration) = (start, end, seconds);
        // A copy keeps the tint off the material shared by the session. As all the renderers use
        // this one copy, a single ApplyTo a frame recolours them together.
        m_sharedHSVMaterial = HSV.HSV_Material.Copy();
        start.ApplyTo(m_sharedHSVMaterial);
        foreach (var renderer in Object.GetAllBelow<Renderer>(includeInactive: true))
        {
            if (!HSV.IsColoured(renderer))
                continue;
            // The old material must be noted before the next line replaces it, or there would be
            // nothing to restore.
            m_spriteRenderers.Add((renderer, renderer.SharedMaterial));
            renderer.SharedMaterial = m_sharedHSVMaterial;
        }
    }
}
