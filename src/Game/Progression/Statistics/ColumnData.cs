namespace Game.Progression.Statistics;

/// <summary>One bar's value and name. The name is a text key when the chart localises its names.</summary>
public readonly record struct ColumnData(int Number, string ColName);
