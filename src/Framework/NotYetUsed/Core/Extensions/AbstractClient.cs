/*
 * Two component bases that add no members of their own to SceneComponent.
 */
using Quillmar.Engine;

namespace Tolvane;

public abstract class AbstractClient : SceneComponent;

public abstract class AbstractServer : SceneComponent;
