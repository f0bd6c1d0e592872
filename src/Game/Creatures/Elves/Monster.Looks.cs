namespace Zuvivi.Creatures;

// The creature's body animation.
public partial class Monster
{
    private const float SpriteShownAbove = 0.2f;
    private const float SpriteHiddenBelow = 0.1f;
    private const float SecondsOfJoy = 1.6f;

    // Steps are seen for this long, so that a pause between two frames doesn't stop the legs.
    private const float SecondsOfStep = 0.12f;

    // At work the body stands a little aside, to leave what it works on in view.
    private const float AsideAtWork = 0.26f;
    private const float SecondsAside = 0.25f;
    private const float SecondsOfStroke = 0.5f;

    [SharesLife]
    private Puppet? body;
    private Vector2 lastPlace;
    private float joyLeft;
    private float stepLeft;
    private float aside;
    private float strokeLeft;

    /// <summary>Hops for joy a little, when it has nothing better to do.</summary>
    public void Cheer() => joyLeft = SecondsOfJoy;

    // Icons show the flat picture, the board the moving body.
    private void SetSkeletalAnimation()
    {
        if (!skeletalAnimation.Exists() || !spriteRender.Exists())
            return;
        bool isShown = skeletalAnimation.Active;
        float alpha = spriteRender.Color.A;
        if (IsIcon ? isShown || alpha <= SpriteShownAbove : !isShown || alpha >= SpriteHiddenBelow)
        {
            spriteRender.Color = spriteRender.Color.WithAlpha(
                !IsIcon ? 0
                : alpha > SpriteShownAbove ? alpha
                : 1
            );
            skeletalAnimation.SetActive(!IsIcon);
        }
        if (!IsIcon)
            MoveBody(Session.Clock.FrameTime);
    }

    private void MoveBody(float seconds)
    {
        if (body is null)
        {
            body = skeletalAnimation!.GetBelow<Puppet>(includeInactive: true);
            skeletalAnimation.LocalScale *= new Vector3(SizeForAge, SizeForAge, 1);
        }
        if (body is null)
            return;
        var place = Position2D;
        stepLeft = place == lastPlace ? stepLeft - seconds : SecondsOfStep;
        lastPlace = place;
        joyLeft -= seconds;
        StandAtWork(seconds);
        // A won level is celebrated also by those who walk or work.
        body.Play(
            Selected || joyLeft > 0 && Game.CurrentLevel is { State: LevelStateID.Complete } ? "cheer"
            : stepLeft > 0 ? "walk"
            : IsWorking ? "work"
            : joyLeft > 0 ? "cheer"
            : "idle"
        );
    }

    // Bodies are drawn looking to the left, so the right is away from the work.
    private void StandAtWork(float seconds)
    {
        bool works = IsWorking;
        float next = Math.Clamp(aside + (works ? seconds : -seconds) * AsideAtWork / SecondsAside, 0, AsideAtWork);
        if (next != aside)
        {
            skeletalAnimation!.LocalPosition += new Vector3(next - aside, 0, 0);
            aside = next;
        }
        if (!works || (strokeLeft -= seconds) > 0)
            return;
        strokeLeft = SecondsOfStroke;
        if (m_actionTarget.OrNone() is { } target)
            ObjectAnim.PlayWorkedOn(target);
    }

    // Young elves are drawn smaller, so that they don't hide the low things they work on; the star ages are drawn larger.
    private float SizeForAge =>
        Definition?.ItemLevel switch
        {
            1 => 0.7f,
            2 => 0.82f,
            7 => 1,
            8 => 1.1f,
            9 => 1.25f,
            _ => 0.92f,
        };

    // Grown elves are wider and have wings, so they stand further from their work to leave it in view.
    private float WorkRange =>
        Definition?.ItemLevel switch
        {
            1 => 0.4f,
            2 => 0.52f,
            >= 8 => 0.9f,
            _ => 0.76f,
        };

    private bool IsWorking =>
        MonsterState is MonsterStateID.Harvest or MonsterStateID.Build or MonsterStateID.WorkOn
        && BeingSubState_UseObjectState == BeingSubState_UseObjectStateID.UsingObject;
}
