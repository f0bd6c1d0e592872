namespace Zuvivi.Worlds;

/// <summary>What a block outside the board reports.</summary>
public enum OOBErrorTypeID
{
    SuppressErrors = 0,
    ShowIfLowerLeftAnchorIsOOB = 1,
    ShowIfAnyOOB = 2,
    ShowIfOverNullCell = 3,
}
