/*
 * Turns the name of a sound into a WAV file. A table ties words to a length and a function that
 * adds tones and noise to a SoundSketch, and KindOf() picks the row whose word fits the name best.
 * LengthOf() just reads that row, while Make() also creates the sketch, lets the row's function
 * fill it and turns the sum into a file. Nothing is kept between calls. Functions may place sounds
 * beyond the length of their row, since the sketch drops what lies after its end.
 */
#include "art/SoundArt.h"

#include "art/Music.h"

namespace {
// How to make the sounds whose names have `Word`. If a name has several, the longest one counts.
struct Kind {
    // Upper and lower case count: "Man_Die" and "man_die" are different rows.
    std::string_view Word;
    float Length;
    void (*Make)(SoundSketch& sketch);
};
// The notes overlap: each rings for 0.9 seconds, but the next begins after `each` seconds. With 8
// steps of 0.09 the last one starts at 0.63 and ends at 1.53.
void Rise(SoundSketch& sketch, int from, int steps, float each) {
    for (int i = 0; i < steps; ++i)
        sketch.Pluck(static_cast<float>(i) * each, 0.9f, Music::NoteOf(392, from + i, Music::Mood::Calm), 0.5f);
}
// The stream fills all 6 seconds, so that the end joins the beginning. The crackles begin before
// 5.8 and last at most 0.035 seconds, so none is cut off at the end.
void Burn(SoundSketch& sketch, float loud) {
    sketch.Stream(6, 0.09f, loud, 5);
    for (float at = 0.1f; at < 5.8f; at += 0.04f + sketch.Chance() * 0.3f)
        sketch.Rush(at, 0.015f + sketch.Chance() * 0.02f, 0.9f, 0.4f, loud * (0.5f + sketch.Chance()));
}
// Ends at 0.28 seconds, and so fits into the rows of 0.3 that use it.
void Swing(SoundSketch& sketch) {
    sketch.Rush(0.02f, 0.26f, 0.2f, 0.8f, 0.6f);
}
// The row with the empty word must stay the last one, because KindOf() falls back on it. Otherwise
// the order matters just between words of equal length, where the earlier row wins.
const Kind kinds[] = {
    // The sounds of places.
    {"Amb_Brook", 6,
     [](SoundSketch& s) {
         s.Stream(6, 0.4f, 0.3f, 4);
         for (float at = 0; at < 5.8f; at += 0.05f + s.Chance() * 0.16f) {
             // Each bubble rises by half its pitch, for example from 400 to 600 hertz.
             const float pitch = 350 + s.Chance() * 700;
             s.Slide(at, 0.07f, pitch, pitch * 1.5f, 0.06f + s.Chance() * 0.07f);
         }
     }},
    {"Amb_Fire_Large", 6, [](SoundSketch& s) { Burn(s, 0.5f); }},
    {"Amb_Fire", 6, [](SoundSketch& s) { Burn(s, 0.3f); }},
    {"Amb_Forge", 4.8f,
     [](SoundSketch& s) {
         for (float at : {0.2f, 0.8f, 1.4f, 2.f, 3.2f}) { // a hammer on the anvil
             s.Drum(at, 210, 0.3f);
             // The upper pitches aren't whole multiples of the lowest, which makes the blow ring
             // like metal and not like a string.
             for (float pitch : {1870.f, 2610.f, 3940.f}) s.Slide(at, 0.5f, pitch, pitch, 0.11f);
         }
     }},
    {"Amb_Birds", 2,
     [](SoundSketch& s) {
         // A call is two slides, up and at once down again. The last can begin just before 1.6 and
         // is over by 1.76, within the 2 seconds.
         for (float at = 0; at < 1.6f; at += 0.12f + s.Chance() * 0.3f) {
             const float pitch = 2400 + s.Chance() * 1500;
             s.Slide(at, 0.09f, pitch, pitch * 1.35f, 0.14f);
             s.Slide(at + 0.09f, 0.07f, pitch * 1.3f, pitch, 0.1f);
         }
     }},
    {"Amb_Crickets", 5,
     [](SoundSketch& s) {
         // Each burst has five chirps of 0.05 seconds, 0.055 apart, so it lasts 0.27 and is
         // followed by silence until 0.62.
         for (float at = 0; at < 4.6f; at += 0.62f)
             for (int i = 0; i < 5; ++i) s.Slide(at + static_cast<float>(i) * 0.055f, 0.05f, 4300, 4250, 0.07f);
     }},
    {"Amb_Wind", 6, [](SoundSketch& s) { s.Stream(6, 0.05f, 0.35f, 2); }},
    {"Amb_Drops", 1.2f,
     [](SoundSketch& s) {
         s.Slide(0, 0.1f, 800, 1500, 0.2f);
         s.Slide(0.25f, 0.12f, 700, 1300, 0.07f);
     }},
    {"Amb_Gate", 1.8f,
     [](SoundSketch& s) {
         // The creaking stops at 1.2, just before the thud.
         s.Slide(0, 1.2f, 150, 95, 0.22f, 0.8f);
         s.Drum(1.25f, 62, 0.5f);
     }},
    {"Gate_Open", 2.2f, // the gate breaks, and both its leaves hit the wall
     [](SoundSketch& s) {
         s.Drum(0, 70, 0.9f);
         s.Rush(0, 0.35f, 0.9f, 0.2f, 0.7f);
         // The leaves creak from 0.3 to 1.4, which is when the first one hits the wall. The second
         // follows 0.1 seconds later and more softly.
         s.Slide(0.3f, 1.1f, 140, 240, 0.25f, 0.8f);
         s.Drum(1.4f, 58, 0.7f);
         s.Drum(1.5f, 62, 0.5f);
     }},
    {"Board_Break", 1.1f,
     [](SoundSketch& s) {
         s.Rush(0, 0.3f, 0.9f, 0.5f, 0.8f);
         s.Drum(0.05f, 110, 0.7f);
         s.Drum(0.5f, 75, 0.7f);
     }},
    {"BGM_Forge", Music::Length, [](SoundSketch& s) { Music::Play(s, 130.8f, Music::Mood::Lively); }},
    {"BGM_Village", Music::Length, [](SoundSketch& s) { Music::Play(s, 196, Music::Mood::Lively); }},
    {"BGM_Forest", Music::Length, [](SoundSketch& s) { Music::Play(s, 146.8f, Music::Mood::Sad); }},
    {"BGM_Cave", Music::Length,
     [](SoundSketch& s) {
         Music::Play(s, 110, Music::Mood::Sad);
         // The drops are added to the finished music, 1.5 to 5.5 seconds apart. One that begins
         // right before the end is cut short.
         for (float at = 1; at < Music::Length; at += 1.5f + s.Chance() * 4)
             s.Slide(at, 0.12f, 900, 1500, 0.12f); // drops of water
     }},
    {"BGM_Film_Opening", Music::FilmLength, Music::PlayFilm},
    {"BGM", Music::Length, [](SoundSketch& s) { Music::Play(s, 174.6f, Music::Mood::Calm); }},
    {"Beast_Attack", 0.4f,
     [](SoundSketch& s) {
         s.Slide(0, 0.36f, 190, 90, 0.5f, 1.2f);
         s.Rush(0.05f, 0.2f, 0.5f, 0.2f, 0.4f);
     }},
    {"Beast_Die", 0.8f, [](SoundSketch& s) { s.Slide(0, 0.7f, 260, 60, 0.5f, 0.9f); }},
    {"Man_Attack", 0.4f,
     [](SoundSketch& s) {
         s.Slide(0, 0.16f, 230, 170, 0.3f, 0.5f);
         s.Rush(0.06f, 0.26f, 0.25f, 0.7f, 0.5f);
     }},
    {"Man_Die", 0.7f,
     [](SoundSketch& s) {
         s.Slide(0, 0.5f, 210, 90, 0.45f, 0.5f);
         s.Drum(0.4f, 60, 0.5f);
     }},
    {"woman_die", 0.7f, [](SoundSketch& s) { s.Slide(0, 0.5f, 420, 210, 0.35f, 0.3f); }},
    {"man_die", 0.7f, [](SoundSketch& s) { s.Slide(0, 0.5f, 210, 90, 0.45f, 0.5f); }},
    {"PC_Die", 0.8f, // the body falls
     [](SoundSketch& s) {
         s.Drum(0.4f, 60, 0.5f);
         s.Drum(0.52f, 80, 0.25f);
     }},
    {"Archer_Attack", 0.35f,
     [](SoundSketch& s) {
         // The string of the bow comes first, and the arrow's noise 0.04 seconds later.
         s.Pluck(0, 0.2f, 165, 0.6f);
         s.Rush(0.04f, 0.3f, 0.7f, 0.3f, 0.4f);
     }},
    {"Gunner_Attack", 0.45f,
     [](SoundSketch& s) {
         s.Drum(0, 75, 0.8f);
         s.Rush(0, 0.4f, 0.9f, 0.1f, 0.8f);
     }},
    {"_Attack", 0.3f, Swing},
    {"Critical", 0.4f,
     [](SoundSketch& s) {
         Swing(s);
         // The blow lands at 0.1, while the swing can still be heard.
         s.Drum(0.1f, 90, 0.7f);
         s.Slide(0.1f, 0.3f, 1870, 1850, 0.12f);
     }},
    // Blows that miss: with a sword, with an arrow, and others.
    {"sword", 0.3f,
     [](SoundSketch& s) {
         Swing(s);
         s.Slide(0.08f, 0.2f, 2350, 2200, 0.08f);
     }},
    {"archery", 0.3f,
     [](SoundSketch& s) {
         s.Pluck(0, 0.1f, 165, 0.35f);
         // Here the noise gets brighter, whereas that of "Archer_Attack" gets duller.
         s.Rush(0.04f, 0.24f, 0.6f, 0.95f, 0.35f);
     }},
    {"normal", 0.3f, Swing},
    {"Hit", 0.25f,
     [](SoundSketch& s) {
         s.Drum(0, 120, 0.7f);
         s.Rush(0, 0.1f, 0.9f, 0.2f, 0.5f);
     }},
    {"Riding", 0.6f,
     [](SoundSketch& s) {
         // Two pairs of hoofbeats, 0.3 seconds apart. As the length is twice that, the beat stays
         // even when the clip is repeated.
         for (float at : {0.f, 0.12f, 0.3f, 0.42f}) s.Drum(at, 95, 0.35f);
     }},
    {"Run", 0.3f,
     [](SoundSketch& s) {
         // The second step comes at half the length, so repeated clips give an even run.
         s.Rush(0, 0.07f, 0.35f, 0.1f, 0.25f);
         s.Rush(0.15f, 0.07f, 0.3f, 0.1f, 0.2f);
     }},
    {"Levelup", 1.8f,
     [](SoundSketch& s) {
         Rise(s, 0, 8, 0.09f);
         s.Blow(0.6f, 1.1f, 1046, 0.12f);
     }},
    {"Potion", 0.5f,
     [](SoundSketch& s) {
         for (float at : {0.f, 0.13f, 0.26f}) s.Slide(at, 0.1f, 240, 420, 0.4f);
     }},
    {"Yut", 0.5f, // four sticks on a mat
     [](SoundSketch& s) {
         for (const float at : {0.f, 0.06f, 0.1f, 0.19f}) {
             // The pitch follows from the time, so that the four sticks differ: 320 hertz for the
             // first, 434 for the last.
             s.Drum(at, 320 + at * 600, 0.5f);
             s.Pluck(at, 0.05f, 900, 0.15f);
         }
     }},
    {"Looting", 0.5f,
     [](SoundSketch& s) {
         for (float at : {0.f, 0.06f, 0.14f}) s.Slide(at, 0.3f, 2100, 2080, 0.14f);
     }},
    {"Equip", 0.4f,
     [](SoundSketch& s) {
         s.Rush(0, 0.12f, 0.3f, 0.8f, 0.4f);
         s.Slide(0.1f, 0.25f, 900, 880, 0.15f);
     }},
    {"Fail", 0.9f,
     [](SoundSketch& s) {
         s.Pluck(0, 0.7f, 220, 0.5f);
         s.Pluck(0.16f, 0.7f, 174.6f, 0.5f);
     }},
    {"Error", 0.4f,
     [](SoundSketch& s) {
         s.Pluck(0, 0.3f, 196, 0.5f);
         s.Pluck(0.08f, 0.3f, 196, 0.4f);
     }},
    {"Success", 1.2f, [](SoundSketch& s) { Rise(s, 2, 5, 0.08f); }},
    {"Reward", 1.2f, [](SoundSketch& s) { Rise(s, 3, 5, 0.07f); }},
    {"Final", 1.5f, [](SoundSketch& s) { Rise(s, 0, 7, 0.07f); }},
    {"Quest", 0.9f, [](SoundSketch& s) { Rise(s, 4, 3, 0.12f); }},
    {"Skill", 0.7f,
     [](SoundSketch& s) {
         s.Rush(0, 0.5f, 0.1f, 0.8f, 0.6f);
         s.Slide(0, 0.5f, 300, 900, 0.15f);
     }},
    {"Buff", 0.9f,
     [](SoundSketch& s) {
         // Two voices a fifth apart, each rising by an octave; the higher one starts a little
         // later.
         s.Slide(0, 0.8f, 500, 1000, 0.14f);
         s.Slide(0.1f, 0.8f, 750, 1500, 0.1f);
     }},
    {"Summon", 1,
     [](SoundSketch& s) {
         s.Rush(0, 0.9f, 0.05f, 0.5f, 0.5f);
         s.Slide(0, 0.9f, 110, 440, 0.2f);
     }},
    {"Wind", 1.6f, [](SoundSketch& s) { s.Rush(0, 1.6f, 0.08f, 0.2f, 0.5f); }},
    {"Stat_Up", 0.3f,
     [](SoundSketch& s) {
         // Up by a fifth; "Stat_Down" goes down by the same interval.
         s.Pluck(0, 0.15f, 784, 0.3f);
         s.Pluck(0.06f, 0.22f, 1175, 0.3f);
     }},
    {"Stat_Down", 0.3f,
     [](SoundSketch& s) {
         s.Pluck(0, 0.15f, 587, 0.3f);
         s.Pluck(0.06f, 0.22f, 392, 0.3f);
     }},
    {"Click", 0.12f, [](SoundSketch& s) { s.Pluck(0, 0.11f, 880, 0.4f); }},
    {"Check", 0.15f, [](SoundSketch& s) { s.Pluck(0, 0.14f, 1046, 0.35f); }},
    {"Cancle", 0.25f, [](SoundSketch& s) { s.Pluck(0, 0.22f, 523, 0.4f); }},
    {"Close", 0.25f, [](SoundSketch& s) { s.Pluck(0, 0.22f, 587, 0.35f); }},
    {"UI", 0.35f, [](SoundSketch& s) { s.Pluck(0, 0.33f, 784, 0.4f); }},
    {"", 0.4f, [](SoundSketch& s) { s.Pluck(0, 0.38f, 659, 0.35f); }},
};
// "Window" doesn't have the word "Wind".
bool HasWord(std::string_view name, std::string_view word) {
    // A place where the word doesn't count must not end the search: in "Window_Wind" the first
    // "Wind" is followed by "o", but the second ends the name. What stands before the word isn't
    // looked at, so "woman_die" has "man_die" too.
    for (size_t at = name.find(word); at != name.npos; at = name.find(word, at + 1)) {
        const std::string_view rest = name.substr(at + word.size());
        if (rest.empty() || rest[0] < 'a' || rest[0] > 'z') return true;
    }
    return false;
}
// The result refers to the table and stays valid. For "UI_Click" both "UI" and "Click" fit, and
// "Click" wins with 5 letters against 2. "woman_die" beats "man_die" in the same way, with 9
// against 7.
const Kind& KindOf(std::string_view name) {
    const Kind* best = &*std::rbegin(kinds); // fits all names
    for (const Kind& kind : kinds)
        if (kind.Word.size() > best->Word.size() && HasWord(name, kind.Word)) best = &kind;
    return *best;
}
} // namespace

// Makes no sound, so it is cheap even for music. Make() uses the same length.
float SoundArt::LengthOf(std::string_view name) {
    return KindOf(name).Length;
}

std::string SoundArt::Make(std::string_view name) {
    const Kind& kind = KindOf(name);
    uint32_t seed = 2166136261u; // becomes a hash of the name, from which the noise in the sound follows
    // The cast keeps letters beyond ASCII from being extended with their sign where `char` is
    // signed, which would change the hash. Overflow is intended: unsigned numbers wrap around.
    for (char letter : name) seed = (seed ^ static_cast<uint8_t>(letter)) * 16777619u;
    SoundSketch sketch(kind.Length, seed);
    // Names of the same kind thus share the recipe but differ in their noise. A kind made of
    // smooth slides alone, such as "Potion", sounds the same for all its names.
    kind.Make(sketch);
    return sketch.Wave();
}
