namespace Varrow.Game;

/// <summary>The gear that can be broken up.</summary>
public sealed class MaterialScrollView : OptimizedVerticalScrollView;
