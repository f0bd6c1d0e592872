namespace Zuvivi.BattlePass;

/// <summary>Marks a line of the gold pass card's list of benefits.</summary>
public sealed class UI_GoldPassItem : UIBase;
