using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Lets a piece of goods vanish into a machine and come out of it: cut at the machine's mouth, it is seen only on one side.
/// </summary>
public class ItemMaterialCtller : SceneComponent
{
    [Authored] public Material mat4ClipIn = null!, mat4ClipOut = null!;

    MeshRenderer? m_Mesh;
    Material m_MatOrigin = null!;

    protected override void OnCreated()
    {
        m_Mesh = Object.GetBelow<MeshRenderer>(includeInactive: true);
        m_MatOrigin = m_Mesh?.SharedMaterial ?? Material.Paint;
    }

    /// <summary>Nobody gets it back while it is still cut.</summary>
    protected override void OnDisabled() => Switch(m_MatOrigin);

    /// <summary>The answer is what the model is drawn with now, for the caller to change.</summary>
    public Material? SwitchMaterialIn(bool toClip) => Switch(toClip ? mat4ClipIn : m_MatOrigin);
    public Material? SwitchMaterialOut(bool toClip) => Switch(toClip ? mat4ClipOut : m_MatOrigin);

    Material? Switch(Material material)
    {
        if (m_Mesh == null)
            return null;
        m_Mesh.DropMaterial();
        m_Mesh.SharedMaterial = material;
        // Uncut ones share their material, and are drawn together.
        return material == m_MatOrigin ? material : m_Mesh.Material;
    }
}
