namespace Zuvivi.Social;

public partial class QVUserModel
{
    /// <summary>Which counts of creatures were rewarded already.</summary>
    [Pending] public bool[]? GoogleAchieveMonsterNumber { get; set; }
}
