
namespace Quillmar.Content;

/// <summary>How goods lie on each other: the place of each piece, counted from the bottom.</summary>
static class Piles
{
    /// <summary>On the deck of a yard, in two rows of seven.</summary>
    public static Matrix4x4 Log(int i) => Lie(0.37f * (i / 2 % 7 - 3), 0.12f + 0.33f * (i / 14), 1.16f * (i % 2));

    /// <summary>Parcels of boards in a truck, from the cab backwards.</summary>
    public static Matrix4x4 Cargo(int i) =>
        Matrix4x4.CreateTranslation(0.55f * (i % 3 - 1), 0.86f + 0.4f * (i / 9), 0.8f - 0.55f * (i % 9 / 3));

    /// <summary>On a back, in the frame of the hips. The height is that of one piece.</summary>
    public static Matrix4x4 Load(int i, float height) => Matrix4x4.CreateTranslation(0, 0.62f + i * height, -0.47f);

    /// <summary>Logs on the ground: so many in the lowest row, one less in each that follows.</summary>
    public static Matrix4x4 Heap(int i, int wide = 3)
    {
        var row = 0;
        for (; i >= wide - row; row++)
            i -= wide - row;
        return Matrix4x4.CreateTranslation(0, 0.01f + row * 0.28f, (i - (wide - row - 1) / 2f) * 0.33f);
    }

    static Matrix4x4 Lie(float x, float y, float z) => ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(x, y, z);
}
