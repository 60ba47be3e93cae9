using Quillmar.Engine;

namespace Tolvane;

/// <summary>A button that can be heard.</summary>
public class SoundButton : Button;
