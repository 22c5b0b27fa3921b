/*
 * Reduces a sound to a small fingerprint of its tone colour that can be compared with others. The
 * constructor does all the work: it cuts the sound into overlapping windows, transforms each one,
 * adds up the power and spreads it over the bands. Between and DistanceTo then only read the
 * finished shares.
 */
using System.Numerics;

namespace Varrow.Synth;

/// <summary>Where the power of a sound lies: its shares in thirds of an octave from 50 Hz to 16 kHz, and the middle of all.</summary>
internal sealed class Spectrum
{
    private const int Size = 4096, Bands = 26;
    private const double LowestHz = 50;

    public Spectrum(Audio audio)
    {
        var power = new double[Size / 2];
        var window = new Complex[Size];
        // The first window is taken even from a sound shorter than it, with zeros behind the end.
        // Later ones must fit whole: of 10000 samples, those from 8192 on are left out.
        for (var at = 0; at == 0 || at + Size <= audio.Length; at += Size / 2)
        {
            // The raised cosine fades both ends of the window, so that the cuts do not smear power
            // over the bands.
            for (var i = 0; i < Size; i++)
                window[i] = at + i < audio.Length ? (audio.Left[at + i] + audio.Right[at + i]) * (0.5 - 0.5 * Math.Cos(Math.Tau * i / Size)) : 0;
            Transform(window);
            // Bin 0 is a constant offset, not sound, and is left out; the upper half of the bins
            // only mirrors the lower.
            for (var k = 1; k < power.Length; k++) power[k] += window[k].Real * window[k].Real + window[k].Imaginary * window[k].Imaginary;
        }
        // The tiny addend keeps silence from dividing by zero: its shares and centre are 0.
        var sum = power.Sum() + 1e-20;
        for (var k = 1; k < power.Length; k++)
        {
            var hz = (double)k * Audio.Rate / Size;
            CentreHz += hz * power[k] / sum;
            // Rounds to the nearest centre: 100 Hz gives band 3, 150 Hz gives 4.75 and so band 5.
            // Power outside the bands still counts in the sum, so the shares may add up to less
            // than 1.
            var band = (int)Math.Round(3 * Math.Log2(hz / LowestHz));
            if (band is >= 0 and < Bands) Shares[band] += power[k] / sum;
        }
    }

    public double CentreHz { get; }
    public double[] Shares { get; } = new double[Bands];

    /// <summary>The part of the power between two pitches.</summary>
    public double Between(double fromHz, double toHz) =>
        Shares.Where((_, band) => LowestHz * Math.Pow(2, band / 3.0) is var hz && hz >= fromHz && hz < toHz).Sum();

    /// <summary>0 for the same colour, up to 2.</summary>
    public double DistanceTo(Spectrum other) => Shares.Zip(other.Shares, (a, b) => Math.Abs(a - b)).Sum();

    /// <summary>Fast Fourier transform in place.</summary>
    private static void Transform(Complex[] values)
    {
        // Puts the values in the order of their mirrored indices, which the passes below need; j
        // is i with its bits reversed. Of 8 values, 1 changes with 4 and 3 with 6. The length must
        // be a power of two.
        for (int i = 1, j = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (values[i], values[j]) = (values[j], values[i]);
        }
        // Joins neighbouring transforms into ones of twice the length until one is left.
        for (var length = 2; length <= values.Length; length <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / length);
            for (var start = 0; start < values.Length; start += length)
            {
                var phase = Complex.One;
                for (var i = start; i < start + length / 2; i++)
                {
                    var (even, odd) = (values[i], values[i + length / 2] * phase);
                    (values[i], values[i + length / 2]) = (even + odd, even - odd);
                    phase *= turn;
                }
            }
        }
    }
}
