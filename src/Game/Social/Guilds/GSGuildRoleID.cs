namespace Zuvivi.Social;

/// <summary>A member's rank in a guild.</summary>
public enum GSGuildRoleID
{
    NEW_MEMBER = 1,
    STUDENT = 2,
    BUILDER = 3,
    CONTROLLER = 4,
    LEADER = 5,
}
