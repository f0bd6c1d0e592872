/*
 * Runs one particle effect on an object: each frame OnFrame ages and moves the live particles,
 * lets BearAll work out how many each emitter owes, and marks the picture as changed. Bear creates
 * single particles, for BearAll and for Emit. Draw turns them into quads and, on the way, measures
 * the box that Bounds reports. The live particles are the first Count entries of one array, which
 * Age keeps without gaps. Stopping ends only the emission; frames go on being processed until the
 * last particle is gone.
 */
namespace Zuvivi.Engine;

/// <summary>Emits, moves and fades particles as a particle file describes.</summary>
public sealed class ParticleSystem : Renderer
{
    /// <summary>
    /// At and Velocity are in the object's space if the emitter is local, otherwise in the world's.
    /// Each particle keeps its own Emitter, so those alive carry on unchanged when the system gets
    /// another effect.
    /// </summary>
    private struct Particle
    {
        public ParticleEffect.Emitter Emitter;
        public Sprite Sprite;
        public Vector2 At;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
        public float Spin;
        public float Phase;
    }

    private ParticleEffect? effect;
    private Particle[] particles = [];
    /// <summary>
    /// Particles due but not yet born, fractions included, one entry per emitter in the order of
    /// effect.Emitters.
    /// </summary>
    private float[] owed = [];
    private float time;
    /// <summary>
    /// Where the object was at the last processed frame; Bear places new particles between there
    /// and the present position.
    /// </summary>
    private Vector3 lastPlace;
    private Vector2 low;
    private Vector2 high;

    public ParticleSystem() => SortingLayer = "Particles";

    /// <summary>Name of the particle file.</summary>
    [Authored(Names = typeof(TextFile))]
    public string EffectName
    {
        get;
        set
        {
            field = value;
            effect = ParticleEffect.Find(value);
            // Has to be replaced together with the effect, because BearAll indexes it by emitter.
            owed = new float[effect?.Emitters.Count ?? 0];
        }
    } = "";

    /// <summary>Starts on its own when it becomes active.</summary>
    [Authored]
    public bool PlaysAtStart { get; set; } = true;

    /// <summary>Multiplies the emission rate.</summary>
    [Authored]
    public float RateFactor { get; set; } = 1;

    /// <summary>Multiplies the particle size.</summary>
    [Authored]
    public float SizeFactor { get; set; } = 1;

    /// <summary>Multiplies the simulation speed.</summary>
    [Authored]
    public float SpeedFactor { get; set; } = 1;

    /// <summary>Keeps running while game time is paused, as in panels.</summary>
    [Authored]
    public bool IgnoresTimeScale { get; set; }

    /// <summary>Destroys its object when the last particle is gone.</summary>
    [Authored]
    public bool EndsObject { get; set; }

    /// <summary>True while it emits.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>True while it emits or has live particles.</summary>
    public bool IsAlive => IsPlaying || Count > 0;

    /// <summary>The number of live particles.</summary>
    public int Count { get; private set; }

    public override Bounds Bounds =>
        Count == 0
            ? new Bounds(Object.Position, Vector3.Zero)
            : Bounds.FromMinMax(new Vector3(low, Object.Position.Z), new Vector3(high, Object.Position.Z));

    /// <summary>Restarts emission; live particles stay.</summary>
    public void Play()
    {
        IsPlaying = effect is not null;
        time = 0;
        Array.Clear(owed);
        // Without this, the first particles would be strewn along the way from wherever the object
        // was when it last ran.
        lastPlace = Object.Position;
    }

    /// <summary>Stops emission; live particles stay.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Removes the live particles.</summary>
    public void Clear()
    {
        // Also lets go of the sprites and emitters that the old entries refer to.
        Array.Clear(particles);
        Count = 0;
        MarkChanged();
    }

    /// <summary>Emits a burst from each emitter. Single particles, such as a flash, aren't repeated.</summary>
    public void Emit(int count)
    {
        lastPlace = Object.Position;
        // Makes count particles per emitter whatever its own burst, skipping those with a burst of
        // 1. It works without Play, since live particles alone keep OnFrame going.
        foreach (var emitter in effect?.Emitters ?? [])
            for (int i = 0; i < count && emitter.Burst != 1; i++)
                Bear(emitter, 1);
        MarkChanged();
    }

    public override void Draw(DrawList list)
    {
        // Starts inside out, so that the first particle sets both corners.
        low = new Vector2(float.MaxValue);
        high = new Vector2(float.MinValue);
        float scale = MathF.Abs(Object.WorldScale.X);
        var paint = SharedMaterial;
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            var emitter = particle.Emitter;
            // Age drops a particle as soon as its age reaches its life, so this share of its life
            // stays below 1; Bear keeps Life above 0 for the division.
            float part = particle.Age / particle.Life;
            float size = particle.Size * Curve(emitter.Grow, part) * SizeFactor * scale;
            var color = Blend(emitter.Colors, part) * Color;
            color = color.WithAlpha(color.A * Curve(emitter.Fade, part));
            var at = particle.At;
            if (emitter.Sway.Y != 0)
                at.X += MathF.Sin(particle.Age * emitter.Sway.Y * MathF.Tau + particle.Phase) * emitter.Sway.X;
            if (emitter.IsLocal)
            {
                var moved = Object.PointToWorld(new Vector3(at, 0));
                at = new Vector2(moved.X, moved.Y);
            }
            // A full size on each side is more than the half diagonal, at most 0.71 of the size,
            // so the box holds the quad at any angle.
            low = Vector2.Min(low, at - new Vector2(size));
            high = Vector2.Max(high, at + new Vector2(size));
            var area = particle.Sprite.Area;
            var (sin, cos) = MathF.SinCos(particle.Turn * MathF.PI / 180);
            // Size is the longer side and the other keeps the sprite's proportions: an area of 40
            // by 20 at size 1 gives halves of 0.5 and 0.25.
            var half = new Vector2(area.Width, area.Height) * (size / 2 / Math.Max(area.Width, area.Height));
            Vector2 right = new Vector2(cos, sin) * half.X;
            Vector2 up = new Vector2(-sin, cos) * half.Y;
            list.Quad(
                particle.Sprite.Texture,
                new Corners(at - right - up, at + right - up, at + right + up, at - right + up),
                area,
                color,
                emitter.Light > 0 ? Lights.Of(emitter.Light) : paint
            );
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysAtStart)
            Play();
    }

    protected override void OnFrame()
    {
        if (effect is null || !IsAlive)
            return;
        float step = (IgnoresTimeScale ? Session.Clock.UnscaledFrameTime : Session.Clock.FrameTime) * SpeedFactor;
        if (step == 0)
            return;
        // Ageing comes first, so that new particles are drawn once at age 0 where they were born.
        Age(step);
        if (IsPlaying)
            BearAll(effect, step);
        // Only after BearAll, which needs the previous place.
        lastPlace = Object.Position;
        MarkChanged();
        // Reached only if the system was alive when the frame began, so one that never played
        // doesn't destroy its object.
        if (EndsObject && !IsAlive)
            Object.Destroy();
    }

    /// <summary>
    /// Moves survivors forward over expired entries and keeps their order. As kept never passes i,
    /// no unread entry is overwritten.
    /// </summary>
    private void Age(float step)
    {
        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            if ((particle.Age += step) >= particle.Life)
                continue;
            var emitter = particle.Emitter;
            // The exponential makes drag independent of the frame rate: two half steps slow a
            // particle as much as a whole one.
            particle.Velocity = (particle.Velocity + emitter.Gravity * step) * MathF.Exp(-emitter.Drag * step);
            particle.At += particle.Velocity * step;
            particle.Turn += particle.Spin * step;
            particles[kept++] = particle;
        }
        Count = kept;
    }

    private void BearAll(ParticleEffect effect, float step)
    {
        float before = time;
        time += step;
        bool goesOn = false;
        for (int i = 0; i < effect.Emitters.Count; i++)
        {
            var emitter = effect.Emitters[i];
            float end = emitter.Delay + emitter.Duration;
            goesOn |= emitter.Loops || time < end;
            // The end is compared with the time before the step, so the frame that crosses it
            // still emits.
            if (time < emitter.Delay || !emitter.Loops && before >= end)
                continue;
            // Equality counts because with a delay of 0 the first frame starts at exactly 0.
            if (before <= emitter.Delay)
                owed[i] += emitter.Burst * RateFactor;
            owed[i] += emitter.Rate * RateFactor * step;
            // The fraction is carried over: at a rate of 50 and steps of 0.016, 0.8 is owed and
            // none is born, then 1.6 is owed, one is born and 0.6 remains.
            int count = (int)owed[i];
            owed[i] -= count;
            // Spread along the object's path, or a fast one would leave clumps.
            for (int n = 0; n < count; n++)
                Bear(emitter, (n + 1f) / count);
        }
        IsPlaying = goesOn;
    }

    /// <summary>
    /// The way runs from 0, the object's last place, to 1, its present one; local emitters ignore
    /// it. Nothing is born if the emitter has no sprites or the one picked is null.
    /// </summary>
    private void Bear(ParticleEffect.Emitter emitter, float way)
    {
        if (emitter.Sprites.Length == 0 || emitter.Sprites[Looks.Next(emitter.Sprites.Length)] is not { } sprite)
            return;
        if (Count == particles.Length)
            Array.Resize(ref particles, Math.Max(16, Count * 2));
        float angle = Looks.Range(0, MathF.Tau);
        // The root spreads particles evenly over the circle: half the radius holds a quarter of
        // the area, and a quarter of the draws fall below 0.25.
        var place = emitter.Shape switch
        {
            ParticleEffect.Shape.Box => new Vector2(Looks.Range(-1, 1), Looks.Range(-1, 1)) * emitter.Extent / 2,
            ParticleEffect.Shape.Ring => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * emitter.Extent,
            _ => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * MathF.Sqrt(Looks.Range(0, 1)) * emitter.Extent,
        };
        float direction = Looks.Range(emitter.Away) * MathF.PI / 180;
        var velocity = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * Looks.Range(emitter.Speed);
        place += emitter.Offset;
        // World particles take the object's place and scale at birth and don't follow it later;
        // local ones are converted at each Draw.
        if (!emitter.IsLocal)
        {
            float scale = MathF.Abs(Object.WorldScale.X);
            var from = Vector3.Lerp(lastPlace, Object.Position, way);
            place = new Vector2(from.X, from.Y) + place * scale;
            velocity *= scale;
        }
        particles[Count++] = new Particle
        {
            Emitter = emitter,
            Sprite = sprite,
            At = place,
            Velocity = velocity,
            Life = Math.Max(Looks.Range(emitter.Life), 0.01f),
            Size = Looks.Range(emitter.Size),
            Turn = Looks.Range(emitter.Turn),
            Spin = Looks.Range(emitter.Spin),
            Phase = angle,
        };
    }

    /// <summary>
    /// Interpolates between evenly spaced values: 0, 1, 0 at part 0.75 gives position 1.5, so index
    /// 1 and a result of 0.5. Capping the index keeps index + 1 inside the array even at part 1.
    /// </summary>
    private static float Curve(float[] values, float part)
    {
        if (values.Length == 1)
            return values[0];
        float at = part * (values.Length - 1);
        int index = Math.Min((int)at, values.Length - 2);
        return values[index] + (values[index + 1] - values[index]) * (at - index);
    }

    private static Color Blend(Color[] values, float part)
    {
        if (values.Length == 1)
            return values[0];
        float at = part * (values.Length - 1);
        int index = Math.Min((int)at, values.Length - 2);
        return Color.Lerp(values[index], values[index + 1], at - index);
    }

    /// <summary>Additive materials, shared by all systems.</summary>
    private sealed class Lights
    {
        private readonly Material?[] made = new Material?[5];

        public static Material Of(float strength)
        {
            // Rounds to quarters, so that at most four materials exist and quads can share them:
            // 0.3 becomes 0.25, and anything above 1 becomes 1.
            int step = Math.Clamp((int)MathF.Round(strength * 4), 1, 4);
            var made = Session.Of<Lights>().made;
            if (made[step] is { } known)
                return known;
            var light = new Material("Light", ShaderKind.Plain);
            light.SetFloat("_Additive", step / 4f);
            return made[step] = light;
        }
    }
}
