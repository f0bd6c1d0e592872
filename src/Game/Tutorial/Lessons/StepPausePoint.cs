namespace Zuvivi.Tutorial;

/// <summary>A control to highlight while a page of a tip shows. An empty path means the control of the point before.</summary>
public sealed record StepPausePoint(int Step, string HighLightPoint);
