using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The programs themselves belong to the renderer: as a resource, a shader is a material that names it, with the values to start from.
/// </summary>
public static class ShaderFinder
{
    /// <summary>Among the resources that are loaded.</summary>
    public static Material? FindShaderByFileName(string name)
    {
        var shader = ResMgr.S.GetAsset<Material>(name);
        if (shader == null)
            Log.e("Not Find Shader:" + name);
        return shader;
    }

    public static Material FindShader(string name) => ResHolder.S.FindShader(name);
}
