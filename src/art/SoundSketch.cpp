/*
 * Adds up sounds in one buffer of samples and writes it as a WAV file with one channel. The
 * operations hand a function to Each(), which adds its values to what is already there, so sounds
 * can overlap freely. They all draw from one row of random numbers, so changing or moving an
 * operation also changes the noise of those after it. The sum may go beyond 1, as Wave() limits it
 * at the end.
 */
#include "art/SoundSketch.h"

#include "art/Lot.h"
#include "engine/Math.h"

#include <numbers>

// Samples per second. Pitches above half of it can't be represented.
static constexpr int Rate = 22050;
static constexpr float Pi = std::numbers::pi_v<float>;

// Calls `sound` strictly in the order of time, which lets the operations keep phases and filters
// in captured variables. What lies beyond the buffer is dropped, but `part` still follows the full
// length. `at` and `length` must not be negative, because they become unsigned numbers.
template <typename Sound>
void SoundSketch::Each(float at, float length, Sound sound) {
    const auto first = static_cast<size_t>(at * Rate), count = static_cast<size_t>(length * Rate);
    for (size_t i = 0; i < count && first + i < samples.size(); ++i)
        samples[first + i] += sound(static_cast<float>(i) / Rate, static_cast<float>(i) / static_cast<float>(count));
}

// The lowest bit is set so that the state doesn't start at zero; seeds 6 and 7 therefore give the
// same noise.
SoundSketch::SoundSketch(float length, uint32_t seed) : samples(static_cast<size_t>(length * Rate)), state(seed | 1) {}

float SoundSketch::Chance() {
    // A float holds 24 bits exactly, so the result stays below 1.
    return static_cast<float>(NextRandom(state) >> 8) / 16777216.f;
}

void SoundSketch::Pluck(float at, float length, float pitch, float loud, float bend) {
    // A sample comes round once in each wave. It waits for whole samples in `string`, for half a sample in the mean of
    // two neighbours, and for the rest in a filter, which must wait at least a little.
    constexpr float WaitOfMean = 0.5f, LeastRest = 0.1f;
    // At 220 hertz a wave takes 100.23 samples: 99 in `string`, 0.5 in the mean and 0.73 in the
    // filter. The pitch must stay below about 13,700 hertz, or `string` would be empty.
    const float period = Rate / pitch - WaitOfMean - LeastRest;
    std::vector<float> string(static_cast<size_t>(period));
    float soft = 0;
    for (float& point : string) {
        // Smoothed noise makes a softer pluck than raw noise.
        soft = soft * 0.45f + (Chance() * 2 - 1) * 0.55f;
        point = soft;
    }
    const float rest = period - std::floor(period) + LeastRest;
    size_t place = 0;
    float before = 0, meanBefore = 0, heldBefore = 0;
    Each(at, length, [&](float time, float part) {
        // A longer wait means a lower note, so `bend` starts below the pitch and reaches it after
        // a seventh of a second.
        const float wait = rest + bend * 0.8f * std::max(0.f, 1 - time * 7), hold = (1 - wait) / (1 + wait);
        // Slightly less than half of each neighbour, so the string loses strength with every round
        // and the note dies away.
        const float mean = (string[place] + before) * 0.4988f;
        before = string[place];
        // An all-pass filter: it delays without changing the loudness. It needs its previous input
        // and output, so `meanBefore` may be replaced only afterwards.
        heldBefore = hold * (mean - heldBefore) + meanBefore;
        meanBefore = mean;
        string[place] = heldBefore;
        place = (place + 1) % string.size();
        return heldBefore * loud * (1 - part * part);
    });
}

void SoundSketch::Blow(float at, float length, float pitch, float loud) {
    float turn = 0, breath = 0;
    Each(at, length, [&](float time, float part) {
        const float tremble = 1 + 0.012f * std::sin(time * 33) * std::min(time * 2, 1.f);
        // The phase is summed up, so a changing pitch causes no jumps in the wave.
        turn += pitch * tremble / Rate;
        breath = breath * 0.8f + (Chance() * 2 - 1) * 0.2f;
        const float wave = std::sin(turn * 2 * Pi) + 0.3f * std::sin(turn * 4 * Pi) + 0.12f * std::sin(turn * 6 * Pi);
        return (wave + breath * 0.35f) * loud * std::min(time * 9, 1.f) * std::min((1 - part) * 5, 1.f);
    });
}

void SoundSketch::Slide(float at, float length, float from, float to, float loud, float rough) {
    float turn = 0;
    Each(at, length, [&](float, float part) {
        turn += Lerp(from, to, part) * (1 + rough * (Chance() - 0.5f)) / Rate;
        const float wave = std::sin(turn * 2 * Pi);
        // `tanh` flattens the peaks, which adds the overtones of a growl.
        return (rough > 0 ? std::tanh(wave * 3) * 0.7f : wave) * loud * std::min(part * 12, 1.f) * (1 - part) *
               (1 - part);
    });
}

void SoundSketch::Rush(float at, float length, float from, float to, float loud) {
    float low = 0, lower = 0;
    Each(at, length, [&](float, float part) {
        const float open = Clamp01(Lerp(from, to, part));
        low += (Chance() * 2 - 1 - low) * open;
        lower += (low - lower) * open * 0.25f;
        // The difference of two low-pass filters leaves a band of noise. The root puts the loudest
        // moment at a quarter of the length.
        return (low - lower) * loud * std::sin(std::sqrt(part) * Pi);
    });
}

void SoundSketch::Stream(float length, float bright, float loud, int swells) {
    float low = 0, lower = 0;
    Each(0, length, [&](float, float part) {
        low += (Chance() * 2 - 1 - low) * bright;
        lower += (low - lower) * bright * 0.25f;
        // There is no fading at the ends. As `swells` is a whole number, the loudness ends where
        // it began.
        return (low - lower) * loud * (1 + 0.35f * std::sin(part * 2 * Pi * static_cast<float>(swells)));
    });
}

void SoundSketch::Drum(float at, float pitch, float loud) {
    // The falling pitch makes the skin of the drum, for 100 hertz from 170 to 80; the short noise
    // is the stroke.
    Slide(at, 0.28f, pitch * 1.7f, pitch * 0.8f, loud);
    Rush(at, 0.03f, 0.7f, 0.2f, loud * 0.6f);
}

// The bytes of a number, the lowest first.
static std::string InBytes(uint32_t value, int bytes) {
    std::string text;
    for (int i = 0; i < bytes; ++i) text += static_cast<char>(value >> (8 * i) & 255);
    return text;
}

std::string SoundSketch::Wave() const {
    constexpr uint32_t Plain = 1, Channels = 1, Bytes = 2; // Plain: uncompressed samples; Bytes: for each sample
    // 36 is 4 for "WAVE", 8 + 16 for the format and 8 for the head of the samples.
    constexpr uint32_t FormatSize = 16, HeadSize = 36; // HeadSize: everything between the file's size and the samples
    const auto size = static_cast<uint32_t>(samples.size()) * Bytes;
    std::string file = "RIFF" + InBytes(HeadSize + size, 4) + "WAVE";
    file += "fmt " + InBytes(FormatSize, 4) + InBytes(Plain, 2) + InBytes(Channels, 2) + InBytes(Rate, 4) +
            InBytes(Rate * Bytes, 4) + InBytes(Bytes, 2) + InBytes(Bytes * 8, 2);
    file += "data" + InBytes(size, 4);
    file.reserve(file.size() + size);
    // `tanh` bends loud sums smoothly towards the limit instead of cutting them off. The number
    // becomes signed first, since converting a negative float straight to an unsigned one is
    // undefined.
    for (float sample : samples)
        file += InBytes(static_cast<uint32_t>(static_cast<int32_t>(std::tanh(sample) * 32000)), 2);
    return file;
}
