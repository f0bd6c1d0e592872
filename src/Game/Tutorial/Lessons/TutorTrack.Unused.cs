namespace Zuvivi.Tutorial;

/// <summary>The names of a new player's milestones, in their order. No lesson reports them.</summary>
public enum TutorTrack
{
    step1_merge_airelf,
    step2_unlock_area1,
    step3_merge_flower,
    step4_gather_flower,
    step5_click_magicorbs,
    step6_merge_earthelf,
    step7_unlock_area2,
    step8_buyegg_success,
    step9_merge_fireelf,
    step10_unlock_area3,
    step11_unlock_eggnest,
    step12_5in2_success,
    step13_unlock_area4,
    step14_enter_levelmap,
    step15_level1_success,
    step16_back_garden,
    step17_show_freelife,
    step18_get_freelife,
}
