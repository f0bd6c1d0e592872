namespace Zuvivi.Creatures;

/// <summary>How creatures move while they work, and when they go home.</summary>
public static class MonsterAnim
{
    public const float k_PlayGoInside_AnimTime = 0.5f;
    public const string k_BuildMonsterAnimName = "Build_MonsterAnim";

    private const string HarvestAnimName = "Harvest_MonsterAnim";
    private const string GoInsideAnimName = "Go Inside Home - Scale";
    private const float SwingTime = 0.35f;
    private const float HarvestTilt = 45;

    public static void PlayHarvest(DrawnObject drawnObject)
    {
        drawnObject.Object.LocalAngles = drawnObject.Object.LocalAngles with { Z = 0 };
        Tween.RotateByWithCallback(drawnObject, HarvestAnimName, SwingTime, HarvestTilt, TweenLoop.PingPong, EaseKind.QuadOut);
    }

    public static void StopHarvest(DrawnObject drawnObject)
    {
        Tweener.Stop(drawnObject.Object, HarvestAnimName);
        Tween.EaseBackToOriginalRotation(drawnObject);
    }

    /// <summary>Lets it bob while it builds.</summary>
    public static void PlayBuild(DrawnObject drawnObject)
    {
        float x = Globals.Random(-0.75f, 0.75f);
        float y = Globals.Random(0.5f, 0.7f);
        if (drawnObject is Being { FlipController: { } flip } being && flip.Exists())
        {
            being.DisableFlipController();
            x = Globals.Random(-0.5f, 0.5f);
            if (flip.FacingRight)
                x = -x;
        }
        drawnObject.m_tweenBuildVFXThrottle = 0;
        if (drawnObject.LocalPositionAnimTarget.Exists())
            Tweener.Run(
                new TweenPlan
                {
                    Target = drawnObject.LocalPositionAnimTarget,
                    Name = k_BuildMonsterAnimName,
                    Kind = TweenKind.MoveBy,
                    To = new Vector3(x, y, 0),
                    Time = SwingTime,
                    Loop = TweenLoop.PingPong,
                    IsLocal = true,
                    OnDone = () => drawnObject.OrNone()?.TweenBuildOnUpdateCallback(k_BuildMonsterAnimName),
                }
            );
    }

    public static void StopBuild(DrawnObject drawnObject)
    {
        Tweener.Stop(drawnObject.LocalPositionAnimTarget, k_BuildMonsterAnimName);
        Tween.EaseBackToOriginalPosition(drawnObject);
        (drawnObject as Being)?.EnableFlipController();
    }

    /// <summary>Makes itself thin at the door, and the house swells.</summary>
    public static void PlayGoInside(Monster monster, DrawnObject? home)
    {
        if (!home.Exists())
        {
            GuiManager.ErrorMessage("PlayGoInside(home) was passed a null home.");
            return;
        }
        Tween.ScaleTo(monster, GoInsideAnimName, k_PlayGoInside_AnimTime, 0, monster.m_restingScale.Y / 2, TweenLoop.None);
        Tween.PunchScale(home, "Go Inside Home - Home Punch", 0.1f, resetToRestingScaleFirst: true);
    }

    /// <summary>It stays outside after all, and would otherwise end up too thin to be seen.</summary>
    public static void StopGoInside(Monster monster)
    {
        Tweener.Stop(monster.Object, GoInsideAnimName);
        Tween.EaseBackToOriginalScale(monster);
    }
}
