using Quillmar.Engine;

namespace Tolvane;

/// <summary>Catches touches and shows nothing.</summary>
public sealed class RaycastArea : TouchArea;
