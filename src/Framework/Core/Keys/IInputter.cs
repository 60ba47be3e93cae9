using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Calls back when watched keys go down, stay down and go up.</summary>
public interface IInputter
{
    bool isEnabled { get; set; }
    void RegisterKeyCodeMonitor(Key keyCode, Action? begin, Action? end, Action? processing);
    void Release();
    void LateUpdate();
}
