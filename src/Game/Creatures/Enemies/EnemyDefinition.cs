namespace Zuvivi.Creatures;

/// <summary>A kind of enemy.</summary>
public partial class EnemyDefinition : BeingDefinition
{
    public RangeF IdleTimeRange = new(0, 0);
    public float Chance_EvilAction;
    public float AttackObjectRange;
    public float Weight_Break;
    public float Weight_KillTile;
    public float Weight_Steal;
    public bool Breaks;
    public bool KillsTiles;
    public bool Steals;
    public int Break_UpToLevel;
    public RangeF SecondsToAttackForRange = new(0, 0);
    public RangeF KillTile_Level = new(0, 0);
    public float KillTile_Seconds;
    public int Steal_UpToLevel;
    public float Steal_SecondsPerLevel;
    public string ChannelSpellTemplateEffectName = "";

    [Pending] public static void LoadEnemyDefs() { }
}
