namespace Tolvane;

/// <summary>A row as large as its template.</summary>
public class UListItemView : IUListItemView;
