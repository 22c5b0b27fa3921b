namespace Varrow.Workbench;

internal static class Benchmarks
{
    public static int Run() => 0;
}
