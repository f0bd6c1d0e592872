/*
 * Scales a sprite below the camera in the hierarchy so that it covers the whole view, whatever the
 * zoom or window shape. OnCreated finds the camera and renderer, OnEnabled decides by the kind of
 * area whether the picture is visible, and OnLateFrame rescales it when size or aspect has
 * changed.
 */
namespace Zuvivi.Presentation;

/// <summary>A picture behind the world that always fills the view.</summary>
public sealed class Component_CameraBg : Component
{
    private const float Depth = 37;
    private const float Margin = 1.01f;

    private Camera? mainCamera;
    private SpriteRenderer? LevelBgSpriteRender;
    private float lastOrthographicSize;
    private float lastAspect;

    /// <summary>For ordinary levels; else for those of events.</summary>
    [Authored]
    public bool isLevelBg { get; set; }

    protected override void OnCreated()
    {
        mainCamera = Object.GetAbove<Camera>();
        LevelBgSpriteRender = Get<SpriteRenderer>();
    }

    protected override void OnEnabled()
    {
        if (LevelBgSpriteRender.OrNone() is { } picture)
            picture.Visible = !Game.InAHomeArea && (isLevelBg ? Game.InAwayLevel : Game.InAnEventArea);
    }

    protected override void OnLateFrame()
    {
        if (mainCamera.OrNone() is not { } camera || LevelBgSpriteRender.OrNone()?.Sprite is not { } sprite)
        {
            // Without a camera or sprite the whole object is switched off, not just the picture.
            Object.SetActive(false);
            return;
        }
        // A window can change its shape as well.
        if (camera.Size == lastOrthographicSize && camera.Aspect == lastAspect)
            return;
        (lastOrthographicSize, lastAspect) = (camera.Size, camera.Aspect);
        float width = sprite.Bounds.Size.X;
        float height = sprite.Bounds.Size.Y;
        float seen = camera.Size * 2 * Margin;
        // The tighter side decides. At size 5 and aspect 1.6, seen is 10.1: a 20 x 10 sprite gets
        // 1.01 by height, a 10 x 10 one 1.616 by width.
        float scale = width / height >= camera.Aspect ? seen / height : seen * camera.Aspect / width;
        LocalPosition = new Vector3(0, 0, Depth);
        Object.LocalScale = new Vector3(scale, scale, 1);
    }
}
