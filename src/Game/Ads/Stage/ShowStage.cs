namespace Zuvivi.Ads;

/// <summary>
/// The stage of the intermission: backdrop, curtains, three elves and some props. Acts place them in UI units from the
/// middle of the floor; x from -330 to 330 and y up to 380 are in view.
/// </summary>
public sealed class ShowStage : Component
{
    private const float ElfScale = 165;
    private const float CurtainSeconds = 0.45f;
    private const float OpenCurtainWidth = 0.17f;

    private static readonly string[] breeds = ["Grass", "Crimson", "Toadstool", "Butterfly", "Pegasus"];

    private readonly List<SpriteRenderer> props = [];
    private int elvesPlaced;
    private int propsPlaced;
    private float time;
    private float lastTime;

    [Authored]
    public Puppet[] Elves { get; private set; } = [];

    [Authored]
    private SpriteRenderer backdrop { get; set; } = null!;

    [Authored]
    private SceneObject[] curtains { get; set; } = [];

    [Authored]
    private SceneObject propRoot { get; set; } = null!;

    public ShowAct Act { get; private set; } = ShowActs.All[0];

    /// <summary>Sets the stage for the show of that number. Acts, breeds and ages go round at different paces, so a cast seldom repeats.</summary>
    public void Begin(int number)
    {
        Act = ShowActs.All[number % ShowActs.All.Count];
        backdrop.Sprite = Resources.Load<Sprite>(Act.Backdrop);
        for (int i = 0; i < Elves.Length; i++)
            Elves[i].FigureName = $"Zuvivi_{breeds[(number + 2 * i) % breeds.Length]}_{2 + (number / 2 + i) % 2}_Root";
        if (props.Count == 0)
            props.AddRange(propRoot.GetAllBelow<SpriteRenderer>(includeInactive: true));
        time = 0;
        Show(0);
    }

    public void Show(float seconds)
    {
        (lastTime, time, elvesPlaced, propsPlaced) = (time, seconds, 0, 0);
        Act.Pose(this, seconds);
        for (int i = 0; i < Elves.Length; i++)
            Elves[i].Object.SetActive(i < elvesPlaced);
        for (int i = 0; i < props.Count; i++)
            props[i].Object.SetActive(i < propsPlaced);
        float open = Math.Clamp(Math.Min(seconds, ShowAct.Length + 0.2f - seconds) / CurtainSeconds, 0, 1);
        foreach (var curtain in curtains)
            curtain.LocalScale = new Vector3(
                MathF.CopySign(float.Lerp(1, OpenCurtainWidth, open * open * (3 - 2 * open)), curtain.LocalScale.X),
                1,
                1
            );
    }

    /// <summary>Places the next elf with its feet at a point. It turns about its waist.</summary>
    public void Elf(float x, float y, string clip, int facing = 1, float turn = 0, float size = 1)
    {
        var elf = Elves[elvesPlaced++];
        elf.Play(clip);
        elf.Facing = facing;
        Place(elf.Object, new Vector2(x, y), new Vector2(0, 0.45f), ElfScale * size, turn);
    }

    /// <summary>Places a picture of that height with its foot at a point. It turns about its middle.</summary>
    public void Prop([Names(ContentKind.Picture)] string picture, float x, float y, float height, float turn = 0, Color? tint = null)
    {
        if (height <= 0 || propsPlaced == props.Count || Resources.Load<Sprite>(picture) is not { } sprite)
            return;
        var prop = props[propsPlaced++];
        (prop.Sprite, prop.Color) = (sprite, tint ?? Color.White);
        Vector3 low = sprite.BodyBounds.Min;
        Vector3 high = sprite.BodyBounds.Max;
        float scale = height / (high.Y - low.Y);
        Place(prop.Object, new Vector2(x, y - low.Y * scale), new Vector2(0, (low.Y + high.Y) / 2), scale, turn);
    }

    /// <summary>Plays a sound as the act passes that moment.</summary>
    public void Cue(float at, [Names(ContentKind.Sound)] string sound)
    {
        if (lastTime < at && at <= time)
            AudioManager.Play(Resources.Load<Sound>(sound));
    }

    /// <summary>Stars fly apart from a point, from that moment on.</summary>
    public void Burst(float at, float x, float y)
    {
        const int Stars = 7;
        float way = (time - at) / 0.7f;
        if (way is < 0 or > 1)
            return;
        for (int i = 0; i < Stars; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Stars + at);
            float reach = 120 * MathF.Sqrt(way);
            Prop("show_star", x + cos * reach, y + sin * reach * 0.8f, 46 * (1 - way * way), 200 * way);
        }
    }

    private static void Place(SceneObject thing, Vector2 foot, Vector2 pivot, float scale, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
        var arm = pivot * scale;
        thing.LocalPosition = new Vector3(foot + arm - Vector2.Transform(arm, turn), 0);
        thing.LocalRotation = turn;
        thing.LocalScale = new Vector3(scale, scale, 1);
    }
}
