namespace Zuvivi.Presentation;

/// <summary>
/// A figure of a group that idles together. After every three idle plays all do the same thing, whatever it is.
/// </summary>
public sealed partial class SkeletalAnimationPlay : Component
{
    private const int UpdateInterralFace = 3;
    private const float EqualWeight = 20;

    [Authored]
    public string daxiaoAnimation { get; set; } = "";

    [Authored]
    public string henaiAnimation { get; set; } = "";

    [Authored]
    public string jingyaAnimation { get; set; } = "";

    [Authored]
    public string paishouAnimation { get; set; } = "";

    /// <summary>The idle clip.</summary>
    [Authored]
    public string daijiAnimation { get; set; } = "";

    [Authored]
    public string zuoyoukanAnimation { get; set; } = "";

    [Authored(Optional = true)]
    public Puppet? skeletonAnimation { get; set; }

    public static bool IsDaiJiCountMax => My.IdleCount >= UpdateInterralFace;

    private static State My => Session.Of<State>();

    /// <summary>Who belongs to the group.</summary>
    public static void SetBabyList(IEnumerable<Puppet?> list)
    {
        My.Babies.Clear();
        foreach (var baby in list)
            SafeAddSkeletalAnimation(baby);
    }

    public static void SafeAddSkeletalAnimation(Puppet? animation)
    {
        if (animation.OrNone()?.Get<SkeletalAnimationPlay>() is not { } figure)
            return;
        figure.skeletonAnimation = animation;
        My.Babies.Add(figure);
    }

    /// <summary>One frame of the group, called by whoever shows it.</summary>
    public static void OnPlayUpdate()
    {
        var my = My;
        my.Babies.RemoveAll(static baby => !baby.Exists());
        if (my.Babies.Count == 0 || !my.Timer.IsUpdateDone(Session.Clock.FrameTime))
            return;
        if (IsDaiJiCountMax && my.Playing == my.Babies[0].daijiAnimation)
            OnRandomPlay();
        else
            OnIdlePlay();
    }

    public static void OnIdlePlay()
    {
        var my = My;
        foreach (var baby in my.Babies)
            baby.Idle();
        my.Playing = my.Babies is [var first, ..] ? first.daijiAnimation : "";
        my.Timer.Set(my.IdleSeconds);
        my.IdleCount++;
    }

    public static void OnRandomPlay()
    {
        var my = My;
        if (GetRandomBabyAnimationState() is not { } reaction)
            return;
        foreach (var baby in my.Babies)
            baby.Play(reaction);
        my.Playing = reaction.animatioName;
        my.Timer.Set(reaction.duration);
        my.IdleCount = 0;
    }

    public static AnimationPlay? GetRandomBabyAnimationState() => My.Reactions.GetRandomElementWeighted();

    public void Idle() => skeletonAnimation.OrNone()?.Play(daijiAnimation, loop: false);

    public void Play(AnimationPlay animation) => skeletonAnimation.OrNone()?.Play(animation.animatioName, loop: false);

    protected override void OnStarted()
    {
        var my = My;
        skeletonAnimation = skeletonAnimation.OrNone() ?? Get<Puppet>();
        if (my.Reactions.Count == 0)
            foreach (string clip in new[] { zuoyoukanAnimation, jingyaAnimation, paishouAnimation, daxiaoAnimation, henaiAnimation })
                my.Reactions.Add(new AnimationPlay(clip, LengthOf(clip)), EqualWeight);
        my.IdleSeconds = LengthOf(daijiAnimation);
        my.Timer.Set(my.IdleSeconds);
        Idle();
    }

    private float LengthOf(string clip) => skeletonAnimation?.ClipLength(clip) ?? 0;

    /// <summary>Something that all do at once.</summary>
    public sealed record AnimationPlay(string animatioName, float duration);

    private sealed class State
    {
        public readonly List<SkeletalAnimationPlay> Babies = [];
        public readonly WeightedList<AnimationPlay> Reactions = new();
        public readonly Timer Timer = new(0);
        public float IdleSeconds;
        public int IdleCount;
        public string Playing = "";
    }
}
