/*
 * Gives ERunner its callback shapes, with zero to three arguments.
 */
namespace Tolvane;

public delegate void Run();
public delegate void Run<in T>(T p);
public delegate void Run<in T1, in T2>(T1 p1, T2 p2);
public delegate void Run<in T1, in T2, in T3>(T1 p1, T2 p2, T3 p3);
