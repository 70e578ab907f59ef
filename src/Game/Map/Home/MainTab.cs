namespace Cubegrove.Game.Map;

/// <summary>Pages of the home screen from left to right. The first and the last value mean that there is no further page.</summary>
public enum MainTab { left_none, shop, ranking, home, team, chapter, right_none }

/// <summary>Direction of a drag. Has the value none until the drag is long enough.</summary>
public enum DragAxis { none, horizontal, vertical }
