namespace Cubegrove.Game.Map;

/// <summary>Pages of the home screen from left to right. The first and the last value stand for the empty space beyond the pages.</summary>
public enum MainTab { left_none, shop, ranking, home, team, chapter, right_none }

/// <summary>Direction of a drag. Undecided (none) until the drag is long enough.</summary>
public enum DragAxis { none, horizontal, vertical }
