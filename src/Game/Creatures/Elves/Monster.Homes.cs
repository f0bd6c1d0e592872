namespace Zuvivi.Creatures;

// Entering and leaving homes, and dragging a creature.
public partial class Monster
{
    private const float LevelCounts = 0.01f;

    /// <summary>Shows it on the board or hides it in its home.</summary>
    public void SetActiveState(bool active)
    {
        Root.SetActive(active);
        if (!active)
            ActiveMonsters.Remove(this);
        else if (!ActiveMonsters.Contains(this))
            ActiveMonsters.Add(this);
    }

    public void ExitedHome(bool setToWander, DrawnObject home)
    {
        m_beingHomeObject = home;
        if (setToWander)
            SetToWander();
        else
            SetToIdle();
    }

    public void TryEjectFromHome() => HomeCurrentlyInside.OrNone()?.ForceZuviviOutOfHome(this, spreadOut: true, setToWander: false);

    /// <summary>Chooses the home whose buttons show: the one with the most sleepers.</summary>
    public static void SetHomeFocus()
    {
        Component_MonsterHome? best = null;
        float most = -1;
        foreach (var home in Component_MonsterHome.GetAllMonsterHomes())
        {
            float score = home.Sleepers.Count + LevelCounts * (home.m_drawnObject?.Definition?.ItemLevel ?? 0);
            if (score > most)
                (best, most) = (home, score);
        }
        best?.SetFocused();
    }

    public override void Select()
    {
        base.Select();
        SetToIdleIfInterruptible(allowForceDropOfItem: true);
        ShowNameLabel();
    }

    public void ShowNameLabel() => SetLabel(TextMarkup.Escape(ShownName));

    public override void Deselect()
    {
        base.Deselect();
        ClearLabel();
    }

    public override bool TryClaimForMatch(DrawnObject? claimer) => !AwayFromHome && !InAHome && base.TryClaimForMatch(claimer);

    public override bool IsMergeableFromZuviviBookUI() =>
        Definition is { Matchable: true }
        && MatchPartners is not { Count: > 0 }
        && (HomeCurrentlyInside.Exists() || base.IsMergeableFromZuviviBookUI());

    public override string GetDescriptionForInfoBar()
    {
        string works =
            Game.InAHomeArea && ExistHome()
                ? LocalizedText
                    .Zuvivi_ActionsLeft_Counted.Replace("{0}", Number(m_workCapacityLeft), StringComparison.Ordinal)
                    .Replace("{1}", Number(MonsterDef?.WorkCapacity ?? 0), StringComparison.Ordinal)
                : LocalizedText.Zuvivi_ActionsLeft_Unlimited;
        return $"{works} {Definition?.DescriptionShort_Base}";

        static string Number(int number) => number.ToThousandthString();
    }
}
