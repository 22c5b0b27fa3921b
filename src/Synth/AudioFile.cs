/*
 * Turns a stereo Audio into the bytes of a file and reads the length back from such bytes.
 * PackWave writes a 44-byte head and 16-bit samples; PackVorbis feeds the encoder in chunks and
 * collects its Ogg pages. LengthOf tells the two apart by the Ogg mark at the start, and relies on
 * the fixed head that PackWave writes.
 */
using System.Buffers.Binary;
using OggVorbisEncoder;

namespace Varrow.Synth;

/// <summary>Packs sound as plain samples or, where size counts, as Vorbis; and tells how long a packed one is.</summary>
internal static class AudioFile
{
    private const int WaveHead = 44, FrameBytes = 4;
    private const float VorbisQuality = 0.5f;       // about 160 kbit/s

    public static int LengthOf(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith("OggS"u8)) return (file.Length - WaveHead) / FrameBytes;
        var lastPage = file[file.LastIndexOf("OggS"u8)..];
        // In an Ogg page the position follows mark, version and type, thus at byte 6. On the last
        // page it is the count of samples per channel.
        return (int)BinaryPrimitives.ReadInt64LittleEndian(lastPage[6..]);
    }

    public static byte[] PackWave(Audio audio)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        var bytes = audio.Length * FrameBytes;
        writer.Write("RIFF"u8);
        // The RIFF size leaves out the mark and the size field itself, 8 bytes.
        writer.Write(WaveHead - 8 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Audio.Rate);
        writer.Write(Audio.Rate * FrameBytes);
        writer.Write((short)FrameBytes);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        // A fixed seed, so that the same sound packs to the same bytes.
        var dither = new Rng(1);
        // Exact zeros get no dither, so digital silence stays silent. The clamp keeps full-scale
        // samples plus dither from wrapping around in the cast.
        short Round(float x) => (short)Math.Clamp(Math.Round(x * 32767 + (x == 0 ? 0 : (dither.Signed() + dither.Signed()) * 0.5)), short.MinValue, short.MaxValue);
        for (var i = 0; i < audio.Length; i++)
        {
            writer.Write(Round(audio.Left[i]));
            writer.Write(Round(audio.Right[i]));
        }
        return file.ToArray();
    }

    public static byte[] PackVorbis(Audio audio)
    {
        const int Lost = 1024, Chunk = 4096;
        var file = new MemoryStream();
        var info = VorbisInfo.InitVariableBitRate(2, Audio.Rate, VorbisQuality);
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Vorbis wants the audio to begin on a fresh page after the headers.
        Flush(all: true);

        // The encoder swallows its first samples. Give it the end of the loop first, so that length and seam stay exact.
        float[] Part(float[] channel, int start, int end) =>
            start >= 0 ? channel[start..end] : [.. audio.Loop ? channel[^-start..] : new float[-start], .. channel[..end]];
        var state = ProcessingState.Create(info);
        // The first chunk holds 1024 samples of lead-in and up to 3072 of the sound.
        for (var i = -Lost; i < audio.Length; i += Chunk)
        {
            var end = Math.Min(i + Chunk, audio.Length);
            state.WriteData([Part(audio.Left, i, end), Part(audio.Right, i, end)], end - i);
            // Must be announced before the packets are drained, so that the last one carries the
            // end mark.
            if (end == audio.Length) state.WriteEndOfStream();
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                Flush(all: false);
            }
        }
        Flush(all: true);
        return file.ToArray();

        void Flush(bool all)
        {
            while (stream.PageOut(out var page, all))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
