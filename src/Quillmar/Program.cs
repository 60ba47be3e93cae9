namespace Quillmar;

static class Program
{
    static int Main() => 0;
}
