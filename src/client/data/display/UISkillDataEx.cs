/*
 * Declares a class without members, so it holds no data or behavior.
 */
namespace Tessary.UI.Data;

public class UISkillDataEx;
