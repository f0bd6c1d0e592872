namespace Zuvivi.Social;

public partial class QVUserModel
{
    /// <summary>Which counts of creatures were rewarded already.</summary>
    public bool[]? GoogleAchieveMonsterNumber { get; set; }
}
