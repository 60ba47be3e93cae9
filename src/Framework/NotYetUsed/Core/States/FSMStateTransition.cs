/*
 * As a record, two transitions with equal T and equal names are equal.
 */
namespace Tolvane;

public sealed record FSMStateTransition<T>(string sourceStateName, string targetStateName);
