namespace Quillmar.Game;

/// <summary>The shapes of track, named after their places on a plain ring. The values stand in save files.</summary>
public enum RailroadType { StraightL = 1, StraightR, StraightU, StraightB, CornerLU, CornerRU, CornerLB, CornerRB }
