namespace Tolvane;

public static class LayerDefine
{
    public const int
        LAYER_UI = 5,
        LAYER_FLOOR = 8,
        LAYER_AVATAR_SHOW = 9,
        /// <summary>Part of the interface, but neither drawn nor touched.</summary>
        LAYER_HIDE_UI = 10,
        LAYER_NPC = 11,
        LAYER_PLAYER = 12,
        LAYER_AR = 20;
}
