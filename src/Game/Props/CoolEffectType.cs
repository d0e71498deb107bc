/*
 * Numbers the combo effects 2 to 7 and the record effects 9 to 12.
 */
namespace Game.Props;

public enum CoolEffectType { None = 0, Combo3 = 2, Combo4, Combo5, Combo6, Combo7, Combo8, BreakWeekRecord = 9, BreakMonthRecord, BreakYearRecord, BreakAllTimeRecord }
