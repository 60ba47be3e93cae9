namespace Tolvane;

/// <summary>The layer in which a panel opens. Within it, later ones lie above earlier ones.</summary>
public enum PanelType : byte { Bottom, Auto, Top }
