namespace Tolvane;

/// <summary>The device's vibration. A desktop has none.</summary>
public static class CustomVibration
{
    public static bool isAvailable => false;

    public static void Vibrate(long milliseconds) { }
}
