namespace Zuvivi.Engine;

/// <summary>A jointed creature: sprites of its parts, animated by clips and drawn as one entry. It blinks by itself; the game adds its shadow.</summary>
public sealed class Puppet : Renderer
{
    private const float FadeSeconds = 0.12f;
    private const float BlinkSeconds = 0.12f;
    private static readonly Vector2 betweenBlinks = new(3, 5);

    private Figure? figure;
    private FigureClip? playing;
    private FigureClip? before;
    private float time;
    private float timeBefore;
    private float fade = 1;
    private float untilBlink;
    private bool loops;
    private Matrix3x2[] poses = [];
    private Sprite? whole;

    /// <summary>Name of its picture; its parts are called "name/part".</summary>
    [Authored(Names = typeof(Sprite))]
    public string FigureName
    {
        get;
        set
        {
            field = value;
            figure = Figure.Find(value);
            whole = Resources.Load<Sprite>(value);
            poses = new Matrix3x2[figure?.Parts.Count ?? 0];
            playing = figure?.Clip(Clip);
            before = null;
            fade = 1;
            MarkChanged();
        }
    } = "";

    /// <summary>Name of the clip that plays, empty for none.</summary>
    [Authored]
    public string Clip
    {
        get;
        set
        {
            field = value;
            playing = figure?.Clip(value);
            loops = true;
        }
    } = "";

    /// <summary>Multiplies the playback speed.</summary>
    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>1 as drawn, -1 mirrored.</summary>
    [Authored]
    public int Facing
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>False when a clip that doesn't loop has come to its end.</summary>
    public bool IsPlaying => playing is not null && (loops || time < playing.Seconds);

    public bool IsBlinking => untilBlink is < 0 and > -BlinkSeconds;

    public override Bounds Bounds
    {
        get
        {
            if (whole is null)
                return new Bounds(Object.Position, Vector3.Zero);
            var at = whole.Corners.Through(Object.ToWorld);
            Vector3 a = new(at.BottomLeft, Object.Position.Z);
            Vector3 b = new(at.TopRight, Object.Position.Z);
            return Bounds.FromMinMax(Vector3.Min(a, b), Vector3.Max(a, b));
        }
    }

    /// <summary>Starts a clip with a cross-fade. One that doesn't loop ends in its last pose.</summary>
    public void Play(string clip, bool loop = true)
    {
        if (clip == Clip && loop && loops && playing is not null)
            return;
        (before, timeBefore) = (playing, time);
        Clip = clip;
        loops = loop;
        time = 0;
        fade = before is null ? 1 : 0;
        MarkChanged();
    }

    /// <summary>Goes to a point of the clip, in seconds: creatures of one kind shouldn't move in step.</summary>
    public void Seek(float seconds) => time = seconds;

    /// <summary>Seconds that a clip lasts, 0 for an unknown one.</summary>
    public float ClipLength(string clip) => figure?.Clip(clip)?.Seconds ?? 0;

    public IEnumerable<string> ClipNames => figure?.ClipNames ?? [];

    /// <summary>Where a part's joint is in the world now; the creature's own place for an unknown part.</summary>
    public Vector3 PlaceOf(string part)
    {
        for (int i = 0; i < poses.Length; i++)
            if (figure!.Parts[i].Name == part)
            {
                Pose(figure);
                var at = Vector2.Transform(figure.Parts[i].Joint, poses[i]);
                return Object.PointToWorld(new Vector3(at.X * Facing, at.Y, 0));
            }
        return Object.Position;
    }

    public override void Draw(DrawList list)
    {
        if (figure is null)
            return;
        Pose(figure);
        ref readonly var toWorld = ref Object.ToWorld;
        for (int i = 0; i < poses.Length; i++)
        {
            var part = figure.Parts[i];
            if (part.Sprite is not { } sprite || !IsShown(part))
                continue;
            var pose = poses[i];
            var corners = sprite.Corners;
            var at = new Corners(Place(corners.BottomLeft), Place(corners.BottomRight), Place(corners.TopRight), Place(corners.TopLeft));
            list.Quad(sprite.Texture, at.Through(toWorld), sprite.Area, Color, SharedMaterial);

            Vector2 Place(Vector2 corner)
            {
                var moved = Vector2.Transform(corner + part.Joint, pose);
                return new Vector2(moved.X * Facing, moved.Y);
            }
        }
    }

    protected override void OnCreated() => untilBlink = Looks.Range(betweenBlinks);

    protected override void OnFrame()
    {
        float step = Session.Clock.FrameTime;
        if (step == 0)
            return;
        untilBlink -= step;
        if (untilBlink < -BlinkSeconds)
            untilBlink = Looks.Range(betweenBlinks);
        if (playing is not null)
        {
            time += step * Speed;
            if (time >= playing.Seconds)
                time = loops ? time % playing.Seconds : playing.Seconds;
        }
        if (before is not null)
        {
            timeBefore = (timeBefore + step * Speed) % before.Seconds;
            fade += step / FadeSeconds;
            if (fade >= 1)
                before = null;
        }
        MarkChanged();
    }

    private bool IsShown(Figure.Part part) =>
        part.Name switch
        {
            "eyes" => !IsBlinking,
            "eyes_shut" => IsBlinking,
            _ => !part.IsHidden,
        };

    private void Pose(Figure figure)
    {
        foreach (int i in figure.FromRoot)
        {
            var part = figure.Parts[i];
            var pose = playing?.At(i, time) ?? PartPose.Rest;
            if (before is not null)
                pose = PartPose.Lerp(before.At(i, timeBefore), pose, fade);
            var own =
                Matrix3x2.CreateTranslation(-part.Joint)
                * Matrix3x2.CreateScale(pose.Scale)
                * Matrix3x2.CreateRotation(pose.Turn * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(part.Joint + pose.Offset);
            poses[i] = part.Parent < 0 ? own : own * poses[part.Parent];
        }
    }
}
