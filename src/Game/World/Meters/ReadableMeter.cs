namespace Zuvivi.Worlds;

/// <summary>Enlarges a bar with text in the world as the camera zooms out, so that it stays readable.</summary>
public sealed class ReadableMeter : Component
{
    protected override void OnLateFrame()
    {
        var scale = Component_ProgressMeter.ReadableScale;
        if (Object.LocalScale != scale)
            Object.LocalScale = scale;
    }
}
