using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The player's loudspeakers. Without any the game plays on, silent.</summary>
public static unsafe class SoundDevice
{
    const int Frames = 1024;

    static SDL_AudioStream* s_stream;
    static readonly float[] s_block = new float[Frames * 2];

    public static bool IsOpen => s_stream != null;

    public static void Open()
    {
        if (IsOpen || !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return;
        var form = new SDL_AudioSpec { channels = 2, format = SDL_AUDIO_F32, freq = Mixer.Rate };
        // Linux without a sound card writes a page to the console when asked for one.
        if (HasDevice()) s_stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        if (s_stream == null)
        {
            Log.Info("There is no sound device: the game is silent.");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return;
        }
        SDL_ResumeAudioStreamDevice(s_stream);
    }

    static bool HasDevice() =>
        SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound") && Directory.EnumerateDirectories("/proc/asound", "card*").Any();

    public static void Close()
    {
        if (!IsOpen) return;
        SDL_DestroyAudioStream(s_stream);
        s_stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Called by the device's own thread when it wants more.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        for (var left = wanted / sizeof(float); left > 0; left -= s_block.Length)
        {
            var part = s_block.AsSpan(0, Math.Min(left, s_block.Length) & ~1);
            // A fault that left this thread would end the game.
            try { Mixer.Main.Render(part); }
            catch (Exception fault) { Log.Exception(fault, "The mixer"); }
            fixed (float* start = part) SDL_PutAudioStreamData(stream, (nint)start, part.Length * sizeof(float));
        }
    }
}
