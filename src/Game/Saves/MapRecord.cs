using Tolvane;

namespace Quillmar.Game;

/// <summary>A record of which each map has one.</summary>
public abstract class MapRecord : DataDirtyHandler
{
    public int mapId;

    public virtual void SetMapIndex(int id)
    {
        mapId = id;
        SetDataDirty();
    }
}
