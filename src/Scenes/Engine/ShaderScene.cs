namespace Zuvivi.Scenes;

/// <summary>One thing in every way that the engine can colour it, and a picture blurred as behind a panel.</summary>
internal sealed class ShaderScene : Component
{
    private readonly Material light = new("Flow light", ShaderKind.FlowLight);

    [Scene("shaders", Backdrop.None)]
    public static void Open() => new SceneObject("Shader scene").Add<ShaderScene>();

    [Scene("blur", Backdrop.None)]
    public static void OpenBlurred() => new SceneObject("Shader scene, blurred").Add<ShaderScene>();

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add(
            new Camera
            {
                IsMain = true,
                Size = 3,
                Background = Color.FromBytes(0xB4, 0xE0, 0x69),
            }
        );
        var flash = new Material("Flash", ShaderKind.Flash);
        flash.SetFloat("_FlashAmount", 0.7f);
        var turned = new Material("Turned", ShaderKind.Hsv);
        turned.SetFloat("_Hue", 180);
        var white = new Material("White", ShaderKind.Board);
        white.SetFloat("_Value", 10);
        var circle = new Material("Circle", ShaderKind.CircleClip);
        circle.SetVector("_Area", new Vector4(1.2f, -0.9f, 0.5f, 0));
        var half = new Material("Half", ShaderKind.AreaClip);
        half.SetVector("_Area", new Vector4(2.4f, -2, 3.6f, 2));
        var shine = new Material("Shine", ShaderKind.Plain);
        shine.SetFloat("_Additive", 1);
        (Material Material, Color Color)[] ways =
        [
            (Material.Default(ShaderKind.Plain), Color.White),
            (Material.Default(ShaderKind.Board), Color.Unchanged),
            (Material.Default(ShaderKind.Board), new Color(0.6f, 0.5f, 0.5f)),
            (Material.Default(ShaderKind.Board), new Color(1, 0.05f, 0.45f)),
            (Material.Default(ShaderKind.Board), new Color(0, 0, 0, 0.8f)),
            (white, Color.Unchanged),
            (turned, Color.White),
            (Material.Default(ShaderKind.Gray), Color.White),
            (flash, Color.White),
            (light, Color.White),
            (Material.Default(ShaderKind.Black), Color.White.WithAlpha(0.5f)),
            (circle, Color.White),
            (half, Color.White),
            (shine, Color.White.WithAlpha(0.6f)),
        ];
        for (int i = 0; i < ways.Length; i++)
        {
            var picture = BoardScene.Picture("Dreamflower_7", new Vector3(i % 7 * 1.2f - 3.6f, 1.2f - i / 7 * 2.6f, 0), "Items", 0);
            (picture.SharedMaterial, picture.Color) = ways[i];
        }
        if (Object.Name.Contains("blurred"))
            camera.Object.Add<SoftPicture>();
    }

    protected override void OnFrame() => light.SetFloat("_FlowLightOffset", (float)(Session.Clock.GameTime % 2));

    private sealed class SoftPicture : Component, IImageEffect
    {
        public void OnImagePostProcess(Texture source, Texture? destination) => Stage.Blur(source, destination, 5, 4);
    }
}
