#include "art/SoundArt.h"

#include "engine/Math.h"

#include <numbers>

namespace {
constexpr int Rate = 22050;
constexpr float Pi = std::numbers::pi_v<float>;

// What is made so far. Times are seconds, pitches hertz, and loudness goes up to 1.
class Sketch {
public:
    Sketch(float length, uint32_t seed) : samples(static_cast<size_t>(length * Rate)), state(seed | 1) {}

    float Chance() { // 0 to 1
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return static_cast<float>(state >> 8) / 16777216.f;
    }

    // A string that is plucked, as of a zither. It may be bent from a lower note.
    void Pluck(float at, float pitch, float loud, float length = 1.6f, float bend = 0) {
        // What runs through the string takes whole samples; a filter holds it back for the rest.
        const float period = Rate / pitch - 0.6f;
        std::vector<float> string(static_cast<size_t>(period));
        float soft = 0;
        for (float& point : string) {
            soft = soft * 0.45f + (Chance() * 2 - 1) * 0.55f;
            point = soft;
        }
        const float rest = period - std::floor(period) + 0.1f;
        size_t place = 0;
        float before = 0, meanBefore = 0, heldBefore = 0;
        Each(at, length, [&](float time, float part) {
            const float wait = rest + bend * 0.8f * std::max(0.f, 1 - time * 7), hold = (1 - wait) / (1 + wait);
            const float mean = (string[place] + before) * 0.4988f;
            before = string[place];
            heldBefore = hold * (mean - heldBefore) + meanBefore;
            meanBefore = mean;
            string[place] = heldBefore;
            place = (place + 1) % string.size();
            return heldBefore * loud * (1 - part * part);
        });
    }
    // A reed or a flute: it swells, trembles and takes some breath with it.
    void Blow(float at, float pitch, float loud, float length) {
        float turn = 0, breath = 0;
        Each(at, length, [&](float time, float part) {
            const float tremble = 1 + 0.012f * std::sin(time * 33) * std::min(time * 2, 1.f);
            turn += pitch * tremble / Rate;
            breath = breath * 0.8f + (Chance() * 2 - 1) * 0.2f;
            const float wave =
                std::sin(turn * 2 * Pi) + 0.3f * std::sin(turn * 4 * Pi) + 0.12f * std::sin(turn * 6 * Pi);
            return (wave + breath * 0.35f) * loud * std::min(time * 9, 1.f) * std::min((1 - part) * 5, 1.f);
        });
    }
    // A tone that slides; rough ones growl.
    void Slide(float at, float length, float from, float to, float loud, float rough = 0) {
        float turn = 0;
        Each(at, length, [&](float, float part) {
            turn += Lerp(from, to, part) * (1 + rough * (Chance() - 0.5f)) / Rate;
            const float wave = std::sin(turn * 2 * Pi);
            return (rough > 0 ? std::tanh(wave * 3) * 0.7f : wave) * loud * std::min(part * 12, 1.f) * (1 - part) *
                   (1 - part);
        });
    }
    // Air and splinters: the higher, the brighter.
    void Rush(float at, float length, float from, float to, float loud) {
        float low = 0, lower = 0;
        Each(at, length, [&](float, float part) {
            const float open = Clamp01(Lerp(from, to, part));
            low += (Chance() * 2 - 1 - low) * open;
            lower += (low - lower) * open * 0.25f;
            return (low - lower) * loud * std::sin(std::sqrt(part) * Pi);
        });
    }
    // Water, fire or wind that never ends: it swells a few times and then begins anew.
    void Stream(float length, float open, float loud, int swells) {
        float low = 0, lower = 0;
        Each(0, length, [&](float, float part) {
            low += (Chance() * 2 - 1 - low) * open;
            lower += (low - lower) * open * 0.25f;
            return (low - lower) * loud * (1 + 0.35f * std::sin(part * 2 * Pi * static_cast<float>(swells)));
        });
    }
    void Drum(float at, float pitch, float loud) {
        Slide(at, 0.28f, pitch * 1.7f, pitch * 0.8f, loud);
        Rush(at, 0.03f, 0.7f, 0.2f, loud * 0.6f);
    }

    // As a file of plain samples.
    std::string Wave() const {
        constexpr uint32_t Plain = 1, Channels = 1, Bytes = 2; // the latter of a sample
        constexpr uint32_t FormatSize = 16, HeadSize = 36;     // the latter of all between the file's size and the data
        const auto size = static_cast<uint32_t>(samples.size()) * Bytes;
        std::string file = "RIFF" + Number(HeadSize + size, 4) + "WAVE";
        file += "fmt " + Number(FormatSize, 4) + Number(Plain, 2) + Number(Channels, 2) + Number(Rate, 4) +
                Number(Rate * Bytes, 4) + Number(Bytes, 2) + Number(Bytes * 8, 2);
        file += "data" + Number(size, 4);
        file.reserve(file.size() + size);
        for (float sample : samples)
            file += Number(static_cast<uint32_t>(static_cast<int32_t>(std::tanh(sample) * 32000)), 2);
        return file;
    }

private:
    template <typename Sound>
    void Each(float at, float length, Sound sound) {
        const auto first = static_cast<size_t>(at * Rate), count = static_cast<size_t>(length * Rate);
        for (size_t i = 0; i < count && first + i < samples.size(); ++i)
            samples[first + i] +=
                sound(static_cast<float>(i) / Rate, static_cast<float>(i) / static_cast<float>(count));
    }
    static std::string Number(uint32_t value, int bytes) {
        std::string text;
        for (int i = 0; i < bytes; ++i) text += static_cast<char>(value >> (8 * i) & 255);
        return text;
    }

    std::vector<float> samples;
    uint32_t state;
};

// --- Music: a melody that comes back, over a drum in slow triplets.

constexpr float MusicLength = 48;
enum class Mood { Calm, Lively, Sad };
float NoteOf(float ground, int step, Mood mood) { // on five notes
    constexpr int Notes = 5, Semitones = 12;      // of an octave
    static constexpr int bright[Notes] = {0, 2, 5, 7, 9}, sad[Notes] = {0, 3, 5, 7, 10};
    const int octave = (step >= 0 ? step : step - (Notes - 1)) / Notes; // rounded down
    const int semitone = (mood == Mood::Sad ? sad : bright)[step - octave * Notes];
    return ground * std::pow(2.f, static_cast<float>(octave * Semitones + semitone) / Semitones);
}
constexpr int Bars = 12, Beats = 12; // of each
constexpr float Beat = MusicLength / (Bars * Beats);
constexpr int Rest = 99; // in place of a step
using Phrase = std::array<int, Beats>;

// Steps up and down at random, and home at its end.
Phrase Compose(Sketch& sketch, Mood mood) {
    const float density = mood == Mood::Lively ? 0.55f : 0.3f; // between the beats that are always heard
    Phrase phrase{};
    int step = 4;
    for (size_t i = 0; i < phrase.size(); ++i) {
        const bool isHeard = i % 3 == 0 || sketch.Chance() < density;
        step = std::clamp(step + static_cast<int>(sketch.Chance() * 5) - 2, 0, 9);
        phrase[i] = isHeard ? step : Rest;
    }
    constexpr int home = 5;
    phrase[Beats - 3] = home;
    phrase[Beats - 2] = phrase[Beats - 1] = Rest;
    return phrase;
}
void PlayStrings(Sketch& sketch, float start, const Phrase& phrase, float ground, Mood mood) {
    for (int i = 0; i < Beats; ++i) {
        const int step = phrase[static_cast<size_t>(i)];
        if (step == Rest) continue;
        const float at = start + static_cast<float>(i) * Beat;
        sketch.Pluck(at, NoteOf(ground, step, mood), i % 3 == 0 ? 0.5f : 0.34f, 1.8f, sketch.Chance());
        if (i % 6 == 0) sketch.Pluck(at, NoteOf(ground, step - 5, mood) / 2, 0.3f, 2.4f);
    }
}
void PlayDrum(Sketch& sketch, float start, Mood mood) {
    const bool isLively = mood == Mood::Lively;
    for (int i = 0; i < Beats; ++i) {
        const bool isHeard = isLively ? i % 3 == 0 || i == 5 || i == 10 : i == 0 || i == 8;
        if (isHeard) sketch.Drum(start + static_cast<float>(i) * Beat, i % 6 == 0 ? 78.f : 150.f, i == 0 ? 0.4f : 0.2f);
    }
}
void PlayFlute(Sketch& sketch, float start, const Phrase& phrase, float ground, Mood mood) {
    for (int i = 0; i < Beats; i += 6)
        sketch.Blow(start + static_cast<float>(i) * Beat, NoteOf(ground, phrase[static_cast<size_t>(i)], mood) * 2,
                    0.09f, Beat * 5.4f);
}
void Play(Sketch& sketch, float ground, Mood mood) {
    std::array<Phrase, 3> phrases;
    for (Phrase& phrase : phrases) phrase = Compose(sketch, mood);
    static constexpr std::array<size_t, Bars> order{0, 0, 1, 0, 2, 2, 1, 0, 0, 1, 2, 0};
    for (int bar = 0; bar < Bars; ++bar) {
        const float start = static_cast<float>(bar * Beats) * Beat;
        const Phrase& phrase = phrases[order[static_cast<size_t>(bar)]];
        PlayStrings(sketch, start, phrase, ground, mood);
        PlayDrum(sketch, start, mood);
        const bool hasFlute = bar % 4 == 2 || (mood == Mood::Sad && bar % 2 == 0);
        if (hasFlute) PlayFlute(sketch, start, phrase, ground, mood);
    }
}

// That of the opening film (content/films/Opening.film): each part begins with a shot.
constexpr float FilmLength = 46;
struct FilmMusic {
    Sketch& S;

    static float Bright(int step) { return NoteOf(196, step, Mood::Calm); }
    static float Sad(int step) { return NoteOf(196, step, Mood::Sad); }
    void Gong(float at, float loud) {
        for (float pitch : {98.f, 147.f, 233.f, 311.f}) S.Slide(at, 3.6f, pitch, pitch * 0.99f, loud * 90 / pitch);
        S.Drum(at, 52, loud * 1.6f);
    }

    void FluteOverMountains() {
        S.Rush(0, 6, 0.05f, 0.12f, 0.3f);
        for (const auto& [at, step, length] : {std::tuple{0.7f, 2, 1.3f},
                                               {1.9f, 4, 0.7f},
                                               {2.5f, 5, 1.9f},
                                               {4.3f, 4, 0.5f},
                                               {4.7f, 3, 0.5f},
                                               {5.1f, 2, 1.3f}})
            S.Blow(at, Bright(step) * 2, 0.17f, length);
        for (const float at : {0.6f, 2.5f, 4.3f}) S.Pluck(at, Bright(0) / 2, 0.4f, 3);
    }
    void Village() { // a zither, and light steps
        constexpr int tune[] = {4, 5, 7, 5, 4, 2, 4, 5, 7, 9, 7, 5, 4, 2, 0, 2};
        for (int i = 0; i < 16; ++i) {
            const float at = 6 + static_cast<float>(i) * 0.335f;
            S.Pluck(at, Bright(tune[i]), i % 4 ? 0.36f : 0.5f, 1.4f);
            if (i % 4 == 0) S.Pluck(at, Bright(tune[i] - 5) / 2, 0.34f, 2);
            if (i % 4 == 0 || i % 4 == 3) S.Drum(at, i % 4 ? 170.f : 95.f, 0.2f);
        }
    }
    void Night() { // growls, and a heart that beats
        Gong(11.5f, 0.34f);
        for (float at = 12; at < 16.8f; at += 0.92f) {
            S.Drum(at, 55, 0.55f);
            S.Drum(at + 0.2f, 50, 0.35f);
        }
        for (const auto& [at, from, to] : {std::tuple{12.3f, 120.f, 70.f}, {14.1f, 95.f, 140.f}, {15.6f, 150.f, 60.f}})
            S.Slide(at, 1.4f, from, to, 0.2f, 0.9f);
        S.Blow(12.4f, Sad(1) / 1.06f, 0.1f, 2.2f);
        S.Blow(14.6f, Sad(0) / 1.06f, 0.12f, 2.2f);
    }
    void TheyRise() { // the drums grow
        constexpr int tune[] = {0, 2, 4, 5, 4, 5, 7, 9, 7, 9, 10, 12};
        for (int i = 0; i < 12; ++i) {
            const float at = 17 + static_cast<float>(i) * 0.41f, loud = 0.25f + static_cast<float>(i) * 0.03f;
            S.Pluck(at, Bright(tune[i]), loud, 1.6f);
            S.Pluck(at, Bright(tune[i]) / 2, loud * 0.8f, 1.6f);
            S.Drum(at, 80, loud);
            S.Drum(at + 0.2f, 120, loud * 0.6f);
        }
        S.Blow(17, Bright(0), 0.12f, 2.4f);
        S.Blow(19.4f, Bright(4), 0.14f, 2.5f);
    }
    void SevenHeroes() { // a blow for each
        constexpr int tune[] = {5, 7, 8, 9, 10, 12, 14};
        for (int i = 0; i < 7; ++i) {
            const float at = 22 + static_cast<float>(i) * 0.85f;
            S.Drum(at, 60, 0.85f);
            S.Drum(at + 0.42f, 110, 0.3f);
            S.Drum(at + 0.63f, 130, 0.35f);
            S.Rush(at, 0.35f, 0.2f, 0.8f, 0.45f);
            for (const float part : {0.5f, 1.f}) S.Pluck(at, Bright(tune[i] - 3) * part, 0.5f, 1.1f);
            S.Blow(at, Bright(tune[i] - 3), 0.13f, 0.8f);
        }
    }
    void FightAndSiege() { // drums without a rest, and horns above them
        constexpr int tune[] = {9, 7, 9, 10, 9, 7, 5, 7, 9, 12, 10, 9, 7, 5, 4, 5};
        constexpr float drums[] = {66, 150, 115, 150};
        for (int i = 0; i < 56; ++i) {
            const float at = 27.95f + static_cast<float>(i) * 0.17f;
            S.Drum(at, drums[i % 4], i % 4 ? 0.22f : 0.6f);
            if (i % 2 == 0) S.Pluck(at, Sad(tune[i / 2 % 16]), 0.34f, 0.8f);
        }
        for (const float at : {28.45f, 29.85f, 31.15f}) S.Rush(at, 0.3f, 0.2f, 0.9f, 0.7f); // the blades
        for (const auto& [at, step, length] :
             {std::tuple{32.5f, 0, 1.2f}, {33.6f, 2, 0.6f}, {34.2f, 4, 1.5f}, {35.8f, 5, 1.6f}}) {
            S.Blow(at, Sad(step), 0.2f, length);
            S.Blow(at, Sad(step) * 1.5f, 0.1f, length);
        }
        for (const float at : {33.35f, 34.45f, 35.55f}) {
            S.Drum(at, 45, 0.8f);
            S.Rush(at, 0.9f, 0.5f, 0.05f, 0.5f);
        }
    }
    void Name() {
        constexpr int tune[] = {5, 7, 9, 10, 9, 7, 5};
        Gong(37.9f, 0.5f);
        for (int i = 0; i < 7; ++i) {
            const float at = 38.8f + static_cast<float>(i) * 0.62f;
            S.Pluck(at, Bright(tune[i]), 0.46f, 2.6f);
            S.Pluck(at, Bright(tune[i] - 5) / 2, 0.3f, 3);
            if (i % 3 == 0) S.Blow(at, Bright(tune[i]) * 2, 0.1f, 1.9f);
        }
    }
};
void PlayFilm(Sketch& sketch) {
    FilmMusic music{sketch};
    music.FluteOverMountains();
    music.Village();
    music.Night();
    music.TheyRise();
    music.SevenHeroes();
    music.FightAndSiege();
    music.Name();
}

// --- Everything else. The first kind with a word of the name counts.

struct Kind {
    const char* Word;
    float Length;
    void (*Make)(Sketch& sketch);
};
void Rise(Sketch& sketch, int from, int steps, float each) {
    for (int i = 0; i < steps; ++i)
        sketch.Pluck(static_cast<float>(i) * each, NoteOf(392, from + i, Mood::Calm), 0.5f, 0.9f);
}
void Burn(Sketch& sketch, float loud) {
    sketch.Stream(6, 0.09f, loud, 5);
    for (float at = 0.1f; at < 5.8f; at += 0.04f + sketch.Chance() * 0.3f)
        sketch.Rush(at, 0.015f + sketch.Chance() * 0.02f, 0.9f, 0.4f, loud * (0.5f + sketch.Chance()));
}
void Swing(Sketch& sketch) {
    sketch.Rush(0.02f, 0.26f, 0.2f, 0.8f, 0.6f);
}
const Kind kinds[] = {
    // What belongs to a place.
    {"Amb_Brook", 6,
     [](Sketch& s) {
         s.Stream(6, 0.4f, 0.3f, 4);
         for (float at = 0; at < 5.8f; at += 0.05f + s.Chance() * 0.16f) {
             const float pitch = 350 + s.Chance() * 700;
             s.Slide(at, 0.07f, pitch, pitch * 1.5f, 0.06f + s.Chance() * 0.07f);
         }
     }},
    {"Amb_Fire_Large", 6, [](Sketch& s) { Burn(s, 0.5f); }},
    {"Amb_Fire", 6, [](Sketch& s) { Burn(s, 0.3f); }},
    {"Amb_Forge", 4.8f,
     [](Sketch& s) {
         for (float at : {0.2f, 0.8f, 1.4f, 2.f, 3.2f}) { // a hammer on the anvil
             s.Drum(at, 210, 0.3f);
             for (float pitch : {1870.f, 2610.f, 3940.f}) s.Slide(at, 0.5f, pitch, pitch, 0.11f);
         }
     }},
    {"Amb_Birds", 2,
     [](Sketch& s) {
         for (float at = 0; at < 1.6f; at += 0.12f + s.Chance() * 0.3f) {
             const float pitch = 2400 + s.Chance() * 1500;
             s.Slide(at, 0.09f, pitch, pitch * 1.35f, 0.14f);
             s.Slide(at + 0.09f, 0.07f, pitch * 1.3f, pitch, 0.1f);
         }
     }},
    {"Amb_Crickets", 5,
     [](Sketch& s) {
         for (float at = 0; at < 4.6f; at += 0.62f)
             for (int i = 0; i < 5; ++i) s.Slide(at + static_cast<float>(i) * 0.055f, 0.05f, 4300, 4250, 0.07f);
     }},
    {"Amb_Wind", 6, [](Sketch& s) { s.Stream(6, 0.05f, 0.35f, 2); }},
    {"Amb_Drops", 1.2f,
     [](Sketch& s) {
         s.Slide(0, 0.1f, 800, 1500, 0.2f);
         s.Slide(0.25f, 0.12f, 700, 1300, 0.07f);
     }},
    {"Amb_Gate", 1.8f,
     [](Sketch& s) {
         s.Slide(0, 1.2f, 150, 95, 0.22f, 0.8f);
         s.Drum(1.25f, 62, 0.5f);
     }},
    {"Gate_Open", 2.2f, // it gives way, and both leaves hit the wall
     [](Sketch& s) {
         s.Drum(0, 70, 0.9f);
         s.Rush(0, 0.35f, 0.9f, 0.2f, 0.7f);
         s.Slide(0.3f, 1.1f, 140, 240, 0.25f, 0.8f);
         s.Drum(1.4f, 58, 0.7f);
         s.Drum(1.5f, 62, 0.5f);
     }},
    {"Board_Break", 1.1f,
     [](Sketch& s) {
         s.Rush(0, 0.3f, 0.9f, 0.5f, 0.8f);
         s.Drum(0.05f, 110, 0.7f);
         s.Drum(0.5f, 75, 0.7f);
     }},
    {"BGM_Forge", MusicLength, [](Sketch& s) { Play(s, 130.8f, Mood::Lively); }},
    {"BGM_Village", MusicLength, [](Sketch& s) { Play(s, 196, Mood::Lively); }},
    {"BGM_Forest", MusicLength, [](Sketch& s) { Play(s, 146.8f, Mood::Sad); }},
    {"BGM_Cave", MusicLength,
     [](Sketch& s) {
         Play(s, 110, Mood::Sad);
         for (float at = 1; at < MusicLength; at += 1.5f + s.Chance() * 4)
             s.Slide(at, 0.12f, 900, 1500, 0.12f); // drops
     }},
    {"BGM_Film_Opening", FilmLength, PlayFilm},
    {"BGM", MusicLength, [](Sketch& s) { Play(s, 174.6f, Mood::Calm); }},
    {"Beast_Attack", 0.4f,
     [](Sketch& s) {
         s.Slide(0, 0.36f, 190, 90, 0.5f, 1.2f);
         s.Rush(0.05f, 0.2f, 0.5f, 0.2f, 0.4f);
     }},
    {"Beast_Die", 0.8f, [](Sketch& s) { s.Slide(0, 0.7f, 260, 60, 0.5f, 0.9f); }},
    {"Man_Attack", 0.4f,
     [](Sketch& s) {
         s.Slide(0, 0.16f, 230, 170, 0.3f, 0.5f);
         s.Rush(0.06f, 0.26f, 0.25f, 0.7f, 0.5f);
     }},
    {"Man_Die", 0.7f,
     [](Sketch& s) {
         s.Slide(0, 0.5f, 210, 90, 0.45f, 0.5f);
         s.Drum(0.4f, 60, 0.5f);
     }},
    {"woman_die", 0.7f, [](Sketch& s) { s.Slide(0, 0.5f, 420, 210, 0.35f, 0.3f); }},
    {"man_die", 0.7f, [](Sketch& s) { s.Slide(0, 0.5f, 210, 90, 0.45f, 0.5f); }},
    {"PC_Die", 0.8f,
     [](Sketch& s) {
         s.Drum(0.4f, 60, 0.5f);
         s.Drum(0.52f, 80, 0.25f);
     }}, // the body falls
    {"Archer_Attack", 0.35f,
     [](Sketch& s) {
         s.Pluck(0, 165, 0.6f, 0.2f);
         s.Rush(0.04f, 0.3f, 0.7f, 0.3f, 0.4f);
     }},
    {"Gunner_Attack", 0.45f,
     [](Sketch& s) {
         s.Drum(0, 75, 0.8f);
         s.Rush(0, 0.4f, 0.9f, 0.1f, 0.8f);
     }},
    {"_Attack", 0.3f, Swing},
    {"Critical", 0.4f,
     [](Sketch& s) {
         Swing(s);
         s.Drum(0.1f, 90, 0.7f);
         s.Slide(0.1f, 0.3f, 1870, 1850, 0.12f);
     }},
    {"sword", 0.3f,
     [](Sketch& s) {
         Swing(s);
         s.Slide(0.08f, 0.2f, 2350, 2200, 0.08f);
     }}, // these three have missed
    {"archery", 0.3f,
     [](Sketch& s) {
         s.Pluck(0, 165, 0.35f, 0.1f);
         s.Rush(0.04f, 0.24f, 0.6f, 0.95f, 0.35f);
     }},
    {"normal", 0.3f, Swing},
    {"Hit", 0.25f,
     [](Sketch& s) {
         s.Drum(0, 120, 0.7f);
         s.Rush(0, 0.1f, 0.9f, 0.2f, 0.5f);
     }},
    {"Riding", 0.6f,
     [](Sketch& s) {
         for (float at : {0.f, 0.12f, 0.3f, 0.42f}) s.Drum(at, 95, 0.35f);
     }},
    {"Run", 0.3f,
     [](Sketch& s) {
         s.Rush(0, 0.07f, 0.35f, 0.1f, 0.25f);
         s.Rush(0.15f, 0.07f, 0.3f, 0.1f, 0.2f);
     }},
    {"Levelup", 1.8f,
     [](Sketch& s) {
         Rise(s, 0, 8, 0.09f);
         s.Blow(0.6f, 1046, 0.12f, 1.1f);
     }},
    {"Potion", 0.5f,
     [](Sketch& s) {
         for (float at : {0.f, 0.13f, 0.26f}) s.Slide(at, 0.1f, 240, 420, 0.4f);
     }},
    {"Yut", 0.5f, // four sticks on a mat
     [](Sketch& s) {
         for (const float at : {0.f, 0.06f, 0.1f, 0.19f}) {
             s.Drum(at, 320 + at * 600, 0.5f);
             s.Pluck(at, 900, 0.15f, 0.05f);
         }
     }},
    {"Looting", 0.5f,
     [](Sketch& s) {
         for (float at : {0.f, 0.06f, 0.14f}) s.Slide(at, 0.3f, 2100, 2080, 0.14f);
     }},
    {"Equip", 0.4f,
     [](Sketch& s) {
         s.Rush(0, 0.12f, 0.3f, 0.8f, 0.4f);
         s.Slide(0.1f, 0.25f, 900, 880, 0.15f);
     }},
    {"Fail", 0.9f,
     [](Sketch& s) {
         s.Pluck(0, 220, 0.5f, 0.7f);
         s.Pluck(0.16f, 174.6f, 0.5f, 0.7f);
     }},
    {"Error", 0.4f,
     [](Sketch& s) {
         s.Pluck(0, 196, 0.5f, 0.3f);
         s.Pluck(0.08f, 196, 0.4f, 0.3f);
     }},
    {"Success", 1.2f, [](Sketch& s) { Rise(s, 2, 5, 0.08f); }},
    {"Reward", 1.2f, [](Sketch& s) { Rise(s, 3, 5, 0.07f); }},
    {"Final", 1.5f, [](Sketch& s) { Rise(s, 0, 7, 0.07f); }},
    {"Quest", 0.9f, [](Sketch& s) { Rise(s, 4, 3, 0.12f); }},
    {"Skill", 0.7f,
     [](Sketch& s) {
         s.Rush(0, 0.5f, 0.1f, 0.8f, 0.6f);
         s.Slide(0, 0.5f, 300, 900, 0.15f);
     }},
    {"Buff", 0.9f,
     [](Sketch& s) {
         s.Slide(0, 0.8f, 500, 1000, 0.14f);
         s.Slide(0.1f, 0.8f, 750, 1500, 0.1f);
     }},
    {"Summon", 1,
     [](Sketch& s) {
         s.Rush(0, 0.9f, 0.05f, 0.5f, 0.5f);
         s.Slide(0, 0.9f, 110, 440, 0.2f);
     }},
    {"Wind", 1.6f, [](Sketch& s) { s.Rush(0, 1.6f, 0.08f, 0.2f, 0.5f); }},
    {"Stat_Up", 0.3f,
     [](Sketch& s) {
         s.Pluck(0, 784, 0.3f, 0.15f);
         s.Pluck(0.06f, 1175, 0.3f, 0.22f);
     }},
    {"Stat_Down", 0.3f,
     [](Sketch& s) {
         s.Pluck(0, 587, 0.3f, 0.15f);
         s.Pluck(0.06f, 392, 0.3f, 0.22f);
     }},
    {"Click", 0.12f, [](Sketch& s) { s.Pluck(0, 880, 0.4f, 0.11f); }},
    {"Check", 0.15f, [](Sketch& s) { s.Pluck(0, 1046, 0.35f, 0.14f); }},
    {"Cancle", 0.25f, [](Sketch& s) { s.Pluck(0, 523, 0.4f, 0.22f); }},
    {"Close", 0.25f, [](Sketch& s) { s.Pluck(0, 587, 0.35f, 0.22f); }},
    {"UI", 0.35f, [](Sketch& s) { s.Pluck(0, 784, 0.4f, 0.33f); }},
    {"", 0.4f, [](Sketch& s) { s.Pluck(0, 659, 0.35f, 0.38f); }},
};
const Kind& KindOf(std::string_view name) {
    for (const Kind& kind : kinds)
        if (name.find(kind.Word) != name.npos) return kind;
    return *std::rbegin(kinds);
}
} // namespace

float SoundArt::LengthOf(std::string_view name) {
    return KindOf(name).Length;
}

std::string SoundArt::Make(std::string_view name) {
    const Kind& kind = KindOf(name);
    uint32_t seed = 2166136261u;
    for (char letter : name) seed = (seed ^ static_cast<uint8_t>(letter)) * 16777619u;
    Sketch sketch(kind.Length, seed);
    kind.Make(sketch);
    return sketch.Wave();
}
