using System;

namespace Quillmar.Benchmarks;

/// <summary>Measures what the budgets name. Run by hand: dotnet run -c Release --project tests/Benchmarks</summary>
static class Program
{
    static void Main()
    {
        Console.WriteLine($"{"",-44}{"ms",8}{"bytes",10}{"draws",8}");
        WorldLogic.Measure();
        WorldDrawing.Measure();
    }
}
