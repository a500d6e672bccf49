/*
 * Adds no members of its own to what SceneParameters carries.
 */
namespace Tessary;

public class ArenaSceneParameters : SceneParameters;
