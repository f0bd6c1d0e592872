namespace Zuvivi.BattlePass;

/// <summary>How the time limits of the table are scaled.</summary>
public enum ChallengeLevelV2VariantID
{
    Variant1_Easier = 0,
    Variant2_Normal = 1,
    Variant3_Harder = 2,
    Variant4_EasierFirstPartOnly = 3,
    Variant5_V1TimesPlus2Levels = 4,
}
