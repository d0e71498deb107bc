/*
 * Writes a rich-text report in four blocks: machine, program, screen and capabilities. Write reads
 * the hardware once and hands the same result, with one shared builder, to the methods that need
 * it. Figures that are not determined here are printed as "unknown".
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Game.Debugging.SysInfo;

/// <summary>Describes the machine, the program and the screen in rich text.</summary>
static class SystemReport
{
    const string Unknown = "unknown";
    /// <summary>
    /// 1,048,576 bytes, so 8,589,934,592 bytes are shown as 8192MB.
    /// </summary>
    const long Megabyte = 1 << 20;

    /// <summary>What a phone or a 3D renderer may offer, and this program has no use for.</summary>
    static readonly string[] unusedCapabilities =
    [
        "Vibration",
        "Accelerometer",
        "Location Service",
        "Gyroscope",
        "Shadows",
        "Raw Shadow Depth Sampling",
        "Image Effects",
        "Instancing",
        "Motion Vectors",
        "Copy Texture",
        "NPOT Texture",
        "3D Textures",
        "2D Array Textures",
        "3D Array Textures",
        "Cubemap Array Textures",
        "Multisampled Textures",
        "Sparse Textures",
        "Texture Wrap Mirror Once",
        "Render Target Count",
        "Render To Cubemap",
        "Async Compute",
        "Compute Shaders",
        "GPU Fence",
    ];

    public static string Write(App app)
    {
        var hardware = app.ReadHardware();
        var text = new StringBuilder();
        // This block must come first: it starts without a newline, while the later ones open with
        // their own blank line.
        WriteMachine(text, app, hardware);
        WriteProgram(text, app);
        WriteScreen(text, app, hardware);
        WriteCapabilities(text, hardware);
        return text.ToString();
    }

    /// <summary>
    /// The RAM figure is the memory available to the garbage collector, which a container or a
    /// configured limit can make smaller than what is installed. The shader model is passed as 0
    /// and so prints "unknown".
    /// </summary>
    static void WriteMachine(StringBuilder text, App app, HardwareInfo hardware) =>
        text.Append($"<b>OS:</b> {RuntimeInformation.OSDescription}")
            .Append($"\n<b>Device:</b> {Environment.MachineName} {app.Device.Model}")
            .Append($"\n<b>UDID:</b> {Unknown}")
            .Append($"\n\n<b>CPU:</b> {RuntimeInformation.ProcessArchitecture}")
            .Append($", <b>Detail:</b> {Unknown} Hz, {Environment.ProcessorCount} cores")
            .Append($"\n<b>GPU:</b> {hardware.Gpu}, <b>API:</b> {hardware.GraphicsApi}")
            .Append($", <b>SM:</b> {DebugConsoleSysInfoPage.GetShaderModeText(0)}")
            .Append($"\n<b>GPU Vendor:</b> {hardware.GpuVendor}, <b>ID:</b> {Unknown}")
            .Append($"\n<b>RAM:</b> {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte}MB")
            .Append($", <b>VRAM:</b> {Unknown} MB");

    static void WriteProgram(StringBuilder text, App app) =>
        text.Append($"\n\n<b>Product:</b> Vorlet, <b>Company:</b> Brannow, <b>Version:</b> {app.Setup.Version}")
            .Append($"\n<b>Identifier:</b> {AppDomain.CurrentDomain.FriendlyName}")
            .Append($"\n<b>Build GUID:</b> {typeof(SystemReport).Module.ModuleVersionId:N}")
            .Append($"\n<b>System Language:</b> {app.Device.Language}")
            .Append($"\n<b>Engine Version:</b> {typeof(App).Assembly.GetName().Version!.ToString(3)} Free");

    /// <summary>
    /// The window and the safe area are given in pixels, the latter as left, bottom, width and
    /// height.
    /// </summary>
    static void WriteScreen(StringBuilder text, App app, HardwareInfo hardware)
    {
        var window = ScreenPixels.Size;
        // The four values are insets from the window's edges, not the corners of a rectangle.
        var (left, bottom, right, top) = app.Device.SafeArea;
        var corner = new Vector2(left, bottom) * ScreenPixels.PerUnit;
        // Takes the insets of both sides off the window. With a window of 1080x2340, a scale of
        // 1.5 and insets of 20 below and 40 above, the corner is 0,30 and the size 1080,2250.
        var safe = window - corner - new Vector2(right, top) * ScreenPixels.PerUnit;
        text.Append($"\n\n<b>Screen:</b> {hardware.Screen?.ToString() ?? Unknown}")
            .Append($", <b>Window:</b> {window.X}x{window.Y}, <b>DPI:</b> {app.Device.DotsPerInch}")
            .Append($"\n<b>Safe Area:</b> {corner.X},{corner.Y},{safe.X},{safe.Y}");
        // The heading is left out when there are no modes to list beneath it.
        if (hardware.ScreenModes.Count > 0)
            text.Append("\n<b>Support Resolutions:</b> ");
        foreach (var mode in hardware.ScreenModes)
            text.Append($"\n\t{mode}");
    }

    static void WriteCapabilities(StringBuilder text, HardwareInfo hardware)
    {
        // Appends one indented line under the heading. The value is an object so that booleans and
        // texts can both be passed.
        void Line(string label, object value) => text.Append($"\n\t<b>{label}:</b> {value}");

        text.Append("\n\n<b>Capacity Support:</b> ");
        // The three audio lines rest on the channel count alone: 0 gives False, "0 channels" and
        // "None", and any positive count gives True and "Stereo".
        Line("Audio", hardware.SpeakerChannels > 0);
        Line("Audio Driver Capabilities", $"{hardware.SpeakerChannels} channels");
        Line("Audio Speaker Mode", hardware.SpeakerChannels > 0 ? "Stereo" : "None");
        // A label added to the array gets its line here without further changes.
        foreach (var label in unusedCapabilities)
            Line(label, "not used");
    }
}
