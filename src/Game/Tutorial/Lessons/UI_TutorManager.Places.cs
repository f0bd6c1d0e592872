namespace Zuvivi.Tutorial;

// Cells of the camp where the lessons' items lie.
public sealed partial class UI_TutorManager
{
    public const int SD_ZuviviEggs_PCX1 = 17;
    public const int SD_ZuviviEggs_PCX2 = 18;
    public const int SD_ZuviviEggs_PCY = 19;
    public const int SD_MergeStep1_PCX = 17;
    public const int SD_MergeStep1_PCX2 = 18;
    public const int SD_MergeStep1_PCY2 = 18;
    public const int SD_MergeStep2_PCX = 18;
    public const int SD_MergeStep2_PCX2 = 19;
    public const int SD_MergeStep2_PCY = 18;
    public const int SD_MergeStep3_PCX = 21;
    public const int SD_MergeStep3_PCX2 = 22;
    public const int SD_MergeStep3_PCY = 20;
    public const int Three2OneCellXIndex1 = 4;
    public const int Three2OneCellXIndex2 = 7;
    public const int Three2OneCellYIndex = 25;
    public const int SoulEgg_X = 23;
    public const int SoulEgg_Y = 24;
    public const int SoulEgg_Y2 = 23;
    public const int SoulEgg2_X = 23;
    public const int SoulEgg2_Y = 25;
    public const int SoulEgg2_Y2 = 24;
}
