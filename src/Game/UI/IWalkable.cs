using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Hangs over the open world and is there to be tapped. A thumb that drags on it walks, as beside it.</summary>
public interface IWalkable : IBeginDrag, IDrag
{
    void IBeginDrag.OnBeginDrag(PointerEvent pointer) => Joystick.Find(JoystickMgr.Movement)?.TakeOver();
    void IDrag.OnDrag(PointerEvent pointer) { }
}
