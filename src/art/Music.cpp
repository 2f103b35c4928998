/*
 * Composes a piece from three random phrases, laid out over twelve bars in a fixed order. For each
 * bar, strings play the phrase, a drum keeps time, and in some bars a flute joins. All chance
 * comes from the one sketch, so an added or moved call of Chance changes what is composed after
 * it.
 */
#include "art/Music.h"

#include "engine/Math.h"

using Music::Mood;

float Music::NoteOf(float ground, int step, Mood mood) {
    constexpr int Notes = 5, Semitones = 12; // in an octave
    static constexpr int bright[Notes] = {0, 2, 5, 7, 9}, sad[Notes] = {0, 3, 5, 7, 10};
    // Plain division would round -1 up to octave 0 and leave a negative index. Here -1 gives (-1 -
    // 4) / 5 = -1 and index 4: three semitones below the ground if the mood isn't sad.
    const int octave = (step >= 0 ? step : step - (Notes - 1)) / Notes; // rounded down, also below 0
    const int semitone = (mood == Mood::Sad ? sad : bright)[step - octave * Notes];
    return ground * std::pow(2.f, static_cast<float>(octave * Semitones + semitone) / Semitones);
}

namespace {
constexpr int Bars = 12, Beats = 12; // beats in each bar
constexpr float Beat = Music::Length / (Bars * Beats);
constexpr int Rest = 99; // stands for a pause in a phrase
using Phrase = std::array<int, Beats>;

// A melody of random steps up and down, which ends on its home note.
Phrase Compose(SoundSketch& sketch, Mood mood) {
    // How likely a note is on the beats between the regular ones.
    const float density = mood == Mood::Lively ? 0.55f : 0.3f;
    Phrase phrase{};
    int step = 4;
    for (size_t i = 0; i < phrase.size(); ++i) {
        const bool isHeard = i % 3 == 0 || sketch.Chance() < density;
        // The melody moves on even where the beat is silent. The limits keep it within two
        // octaves, and well away from Rest.
        step = std::clamp(step + static_cast<int>(sketch.Chance() * 5) - 2, 0, 9);
        phrase[i] = isHeard ? step : Rest;
    }
    // Step 5 is the ground note, one octave up.
    constexpr int home = 5;
    phrase[Beats - 3] = home;
    phrase[Beats - 2] = phrase[Beats - 1] = Rest;
    return phrase;
}
void PlayStrings(SoundSketch& sketch, float start, const Phrase& phrase, float ground, Mood mood) {
    for (int i = 0; i < Beats; ++i) {
        const int step = phrase[static_cast<size_t>(i)];
        if (step == Rest) continue;
        const float at = start + static_cast<float>(i) * Beat;
        sketch.Pluck(at, 1.8f, Music::NoteOf(ground, step, mood), i % 3 == 0 ? 0.5f : 0.34f, sketch.Chance());
        // Five steps down are one octave, and half the pitch is another, so the bass lies two
        // octaves below the melody.
        if (i % 6 == 0) sketch.Pluck(at, 2.4f, Music::NoteOf(ground, step - 5, mood) / 2, 0.3f);
    }
}
void PlayDrum(SoundSketch& sketch, float start, Mood mood) {
    const bool isLively = mood == Mood::Lively;
    for (int i = 0; i < Beats; ++i) {
        const bool isHeard = isLively ? i % 3 == 0 || i == 5 || i == 10 : i == 0 || i == 8;
        if (isHeard) sketch.Drum(start + static_cast<float>(i) * Beat, i % 6 == 0 ? 78.f : 150.f, i == 0 ? 0.4f : 0.2f);
    }
}
void PlayFlute(SoundSketch& sketch, float start, const Phrase& phrase, float ground, Mood mood) {
    // Beats 0 and 6 are regular ones, which Compose fills with a note, so no test for Rest is
    // needed.
    for (int i = 0; i < Beats; i += 6)
        sketch.Blow(start + static_cast<float>(i) * Beat, Beat * 5.4f,
                    Music::NoteOf(ground, phrase[static_cast<size_t>(i)], mood) * 2, 0.09f);
}
} // namespace

void Music::Play(SoundSketch& sketch, float ground, Mood mood) {
    std::array<Phrase, 3> phrases;
    for (Phrase& phrase : phrases) phrase = Compose(sketch, mood);
    static constexpr std::array<size_t, Bars> order{0, 0, 1, 0, 2, 2, 1, 0, 0, 1, 2, 0};
    for (int bar = 0; bar < Bars; ++bar) {
        const float start = static_cast<float>(bar * Beats) * Beat;
        const Phrase& phrase = phrases[order[static_cast<size_t>(bar)]];
        PlayStrings(sketch, start, phrase, ground, mood);
        PlayDrum(sketch, start, mood);
        // Bars 2, 6 and 10 have a flute; in a sad piece, each even bar.
        const bool hasFlute = bar % 4 == 2 || (mood == Mood::Sad && bar % 2 == 0);
        if (hasFlute) PlayFlute(sketch, start, phrase, ground, mood);
    }
}
