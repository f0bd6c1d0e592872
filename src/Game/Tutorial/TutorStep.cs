namespace Zuvivi.Tutorial;

/// <summary>The lessons.</summary>
public enum TutorStep
{
    Tip_EvilFog = 0,
    Tome_DeadLand = 1,
    Tome_Essence = 2,
    Tip_HomeLevelGoal = 15,
    SD_MergeStep1 = 19,
    SD_MergeStep2 = 20,
    SD_TapBall = 21,
    SD_MergeStep3 = 22,
    Tip_SoulEgg1 = 40,
}
