namespace Cubegrove.Game.Map;

/// <summary>The pages of the home screen from left to right. There is an empty place at each end.</summary>
public enum MainTab { left_none, shop, ranking, home, team, chapter, right_none }

/// <summary>What a drag has turned out to be.</summary>
public enum DragAxis { none, horizontal, vertical }
