namespace Quillmar.Game;

/// <summary>What the shop gives away from time to time.</summary>
public enum ShopFreeItemType { Mgr, Money }
