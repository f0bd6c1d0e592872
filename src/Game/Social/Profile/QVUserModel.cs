namespace Zuvivi.Social;

/// <summary>What is known of one user.</summary>
[Pending]
public partial class QVUserModel
{
    public string Id = "";
    public string ProfilePicUrl = "";

    public string CampName { get; set; } = "";
}
