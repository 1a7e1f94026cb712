/*
 * Names the direction of a role change, without the resulting role.
 */
namespace Network;

partial class ChangePlayerRoleRequest
{
    public enum RoleChangeType
    {
        Promotion = 0,
        Demotion = 1,
    }
}
