/*
 * Gives pages and panels their common base on top of SceneComponent.
 */
using Quillmar.Engine;

namespace Tolvane;

public abstract class AbstractUIElement : SceneComponent;
