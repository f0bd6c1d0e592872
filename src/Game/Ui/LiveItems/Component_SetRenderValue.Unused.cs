namespace Zuvivi.Ui;

/// <summary>Keeps one renderer on the sorting layer of another.</summary>
public sealed class Component_SetRenderValue : Component
{
    [Authored]
    public Renderer? render { get; set; }

    [Authored]
    public SpriteRenderer? value { get; set; }

    protected override void OnStarted() => OnFrame();

    protected override void OnFrame()
    {
        if (render.Exists() && value.Exists())
            render.SortingLayer = value.SortingLayer;
    }
}
