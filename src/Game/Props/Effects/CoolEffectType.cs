namespace Game.Props.Effects;

/// <summary>The celebrations shown over the board. Queued ones play in the order of this list.</summary>
public enum CoolEffectType
{
    None,
    Amazing,
    Combo3,
    Combo4,
    Combo5,
    Combo6,
    Combo7,
    Combo8,
    BreakRecord,
    BreakWeekRecord,
    BreakMonthRecord,
    BreakYearRecord,
    BreakAllTimeRecord,
}
