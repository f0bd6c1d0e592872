namespace Zuvivi.Engine;

/// <summary>A jointed creature: pictures of its parts, moved by clips. It blinks by itself.</summary>
[Pending]
public sealed partial class Puppet : Renderer
{
    /// <summary>Name of its picture; its parts are called "name/part".</summary>
    [Authored] public string Figure { get; set; } = "";

    /// <summary>Name of the clip that plays, empty for none.</summary>
    public string Clip { get; private set; } = "";

    /// <summary>Factor of how fast clips play.</summary>
    [Authored] public float Speed { get; set; } = 1;

    /// <summary>1 as drawn, -1 mirrored, for a creature that goes left.</summary>
    [Authored]
    public int Facing
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkChanged();
        }
    } = 1;

    public override Bounds Bounds => new(Object.Position, Vector3.Zero);

    /// <summary>Begins a clip. One that doesn't loop ends in its last pose.</summary>
    public void Play(string clip, bool loop = true) => Clip = clip;

    /// <summary>Seconds that a clip lasts, 0 for an unknown one.</summary>
    public float ClipLength(string clip) => 0;

    public override void Draw(DrawList list)
    {
    }
}
