using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Names the shader that an object asks for.</summary>
public class CustomShaderFinder : SceneComponent
{
    [Authored] public string specifyShaderName = "";
}
