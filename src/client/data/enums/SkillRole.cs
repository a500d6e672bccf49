/*
 * Numbers skill roles from 1, with the two Cast roles set apart at 10 and 11.
 */
namespace Tessary.Constants.Game;

public enum SkillRole
{
    SkillRoleAttack = 1,
    SkillRoleHeal = 2,
    SkillRoleSupport = 3,
    SkillRoleCast2 = 10,
    SkillRoleCast3 = 11,
}
