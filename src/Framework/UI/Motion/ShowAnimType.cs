namespace Tolvane;

/// <summary>From which side an element comes, or which way it grows.</summary>
public enum ShowAnimType { Top, Bottom, Left, Right, Scale, Fade, ScaleY, ScaleX }
