using System;

namespace Tolvane;

/// <summary>What a panel does to those below it.</summary>
[Flags]
public enum PanelHideMask : byte
{
    None = 0,
    /// <summary>They stay in sight but cannot be touched.</summary>
    UnInteractive = 1,
    Hide = 2,
}
