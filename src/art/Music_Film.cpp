/*
 * Plays the music of the opening film as eight parts in a row, each written for its own shots. The
 * table parts holds a method and a length for each; FilmParts adds the lengths up to starting
 * times, and PlayFilm calls each method with its own. A part may sound on into the next, as Fight
 * does, so changing one length shifts all that follows and can break such a join.
 */
#include "art/Music.h"

namespace {
constexpr float ShotOfHero = 0.85f; // seconds; each of the seven heroes has a shot

// The parts of the music, in the film's order. Each counts its seconds from `start`, where its shots begin.
struct FilmMusic {
    SoundSketch& S;

    static float Bright(int step) { return Music::NoteOf(196, step, Music::Mood::Calm); }
    static float Sad(int step) { return Music::NoteOf(196, step, Music::Mood::Sad); }
    void Gong(float at, float loud) {
        // Higher tones are softer: 98 Hz sounds at about 0.92 of loud, 311 Hz at 0.29. Each sinks
        // by one hundredth as it fades.
        for (float pitch : {98.f, 147.f, 233.f, 311.f}) S.Slide(at, 3.6f, pitch, pitch * 0.99f, loud * 90 / pitch);
        S.Drum(at, 52, loud * 1.6f);
    }

    void FluteOverMountains(float start) {
        S.Rush(start, 6, 0.05f, 0.12f, 0.3f);
        for (const auto& [at, step, length] : {std::tuple{0.7f, 2, 1.3f},
                                               {1.9f, 4, 0.7f},
                                               {2.5f, 5, 1.9f},
                                               {4.3f, 4, 0.5f},
                                               {4.7f, 3, 0.5f},
                                               {5.1f, 2, 1.3f}})
            S.Blow(start + at, length, Bright(step) * 2, 0.17f);
        for (const float at : {0.6f, 2.5f, 4.3f}) S.Pluck(start + at, 3, Bright(0) / 2, 0.4f);
    }
    void Village(float start) { // a zither and light footsteps
        constexpr int tune[] = {4, 5, 7, 5, 4, 2, 4, 5, 7, 9, 7, 5, 4, 2, 0, 2};
        for (int i = 0; i < 16; ++i) {
            // Sixteen notes, one for each entry of tune; the last begins after 5.03 of the part's
            // 5.5 seconds.
            const float at = start + static_cast<float>(i) * 0.335f;
            S.Pluck(at, 1.4f, Bright(tune[i]), i % 4 ? 0.36f : 0.5f);
            if (i % 4 == 0) S.Pluck(at, 2, Bright(tune[i] - 5) / 2, 0.34f);
            if (i % 4 == 0 || i % 4 == 3) S.Drum(at, i % 4 ? 170.f : 95.f, 0.2f);
        }
    }
    void Night(float start) { // growls and a heartbeat
        Gong(start, 0.34f);
        // Six double beats, from 0.5 to 5.1 seconds; a seventh would fall into the next part.
        for (float at = 0.5f; at < 5.3f; at += 0.92f) {
            S.Drum(start + at, 55, 0.55f);
            S.Drum(start + at + 0.2f, 50, 0.35f);
        }
        for (const auto& [at, from, to] : {std::tuple{0.8f, 120.f, 70.f}, {2.6f, 95.f, 140.f}, {4.1f, 150.f, 60.f}})
            S.Slide(start + at, 1.4f, from, to, 0.2f, 0.9f);
        // Dividing by 1.06 lowers the note by about a semitone, which puts it outside the scale
        // and makes it uneasy.
        S.Blow(start + 0.9f, 2.2f, Sad(1) / 1.06f, 0.1f);
        S.Blow(start + 3.1f, 2.2f, Sad(0) / 1.06f, 0.12f);
    }
    void TheyRise(float start) { // the drums get louder
        constexpr int tune[] = {0, 2, 4, 5, 4, 5, 7, 9, 7, 9, 10, 12};
        for (int i = 0; i < 12; ++i) {
            // Loudness climbs from 0.25 to 0.58 at the twelfth note, which begins at 4.51 of 5
            // seconds.
            const float at = start + static_cast<float>(i) * 0.41f, loud = 0.25f + static_cast<float>(i) * 0.03f;
            S.Pluck(at, 1.6f, Bright(tune[i]), loud);
            S.Pluck(at, 1.6f, Bright(tune[i]) / 2, loud * 0.8f);
            S.Drum(at, 80, loud);
            S.Drum(at + 0.2f, 120, loud * 0.6f);
        }
        S.Blow(start, 2.4f, Bright(0), 0.12f);
        S.Blow(start + 2.4f, 2.5f, Bright(4), 0.14f);
    }
    void SevenHeroes(float start) { // one blow for each hero
        constexpr int tune[] = {5, 7, 8, 9, 10, 12, 14};
        for (int i = 0; i < 7; ++i) {
            // Uses the same constant as the part's length in the table, so the blows stay on the
            // cuts if the shots get longer or shorter.
            const float at = start + static_cast<float>(i) * ShotOfHero;
            S.Drum(at, 60, 0.85f);
            S.Drum(at + 0.42f, 110, 0.3f);
            S.Drum(at + 0.63f, 130, 0.35f);
            S.Rush(at, 0.35f, 0.2f, 0.8f, 0.45f);
            // Each note sounds together with its lower octave.
            for (const float part : {0.5f, 1.f}) S.Pluck(at, 1.1f, Bright(tune[i] - 3) * part, 0.5f);
            S.Blow(at, 0.8f, Bright(tune[i] - 3), 0.13f);
        }
    }
    void Fight(float start) { // swords among drums, which go on without a rest until the siege is over
        constexpr int tune[] = {9, 7, 9, 10, 9, 7, 5, 7, 9, 12, 10, 9, 7, 5, 4, 5};
        constexpr float drums[] = {66, 150, 115, 150};
        // 56 strokes of 0.17 seconds last 9.52, just over the 4.5 of this part and the 5 of Siege
        // together. Whoever changes either length must change this count.
        for (int i = 0; i < 56; ++i) {
            const float at = start + static_cast<float>(i) * 0.17f;
            S.Drum(at, drums[i % 4], i % 4 ? 0.22f : 0.6f);
            // Every second stroke has a note, 28 in all, so the tune of 16 starts again during the
            // siege.
            if (i % 2 == 0) S.Pluck(at, 0.8f, Sad(tune[i / 2 % 16]), 0.34f);
        }
        for (const float at : {0.5f, 1.9f, 3.2f}) S.Rush(start + at, 0.3f, 0.2f, 0.9f, 0.7f);
    }
    void Siege(float start) { // horns and gunfire
        for (const auto& [at, step, length] :
             {std::tuple{0.05f, 0, 1.2f}, {1.15f, 2, 0.6f}, {1.75f, 4, 1.5f}, {3.35f, 5, 1.6f}}) {
            S.Blow(start + at, length, Sad(step), 0.2f);
            // One and a half times the pitch is a fifth above, so two horns seem to play.
            S.Blow(start + at, length, Sad(step) * 1.5f, 0.1f);
        }
        for (const float at : {0.9f, 2.f, 3.1f}) {
            S.Drum(start + at, 45, 0.8f);
            S.Rush(start + at, 0.9f, 0.5f, 0.05f, 0.5f);
        }
    }
    void Name(float start) {
        constexpr int tune[] = {5, 7, 9, 10, 9, 7, 5};
        Gong(start + 0.45f, 0.5f);
        for (int i = 0; i < 7; ++i) {
            // The last note begins 5.07 seconds into the part, at 42.52 of the film, which leaves
            // it time to fade before FilmLength.
            const float at = start + 1.35f + static_cast<float>(i) * 0.62f;
            S.Pluck(at, 2.6f, Bright(tune[i]), 0.46f);
            S.Pluck(at, 3, Bright(tune[i] - 5) / 2, 0.3f);
            if (i % 3 == 0) S.Blow(at, 1.9f, Bright(tune[i]) * 2, 0.1f);
        }
    }
};

// How long the film stays with each part, in seconds: the length of its shot in content/films/Opening.film.
constexpr struct {
    // Pointers to methods, so that order and lengths stand in one table. A new part needs only its
    // method and a row here.
    void (FilmMusic::*Play)(float start);
    float Length;
} parts[] = {
    {&FilmMusic::FluteOverMountains, 6},
    {&FilmMusic::Village, 5.5f},
    {&FilmMusic::Night, 5.5f},
    {&FilmMusic::TheyRise, 5},
    {&FilmMusic::SevenHeroes, 7 * ShotOfHero},
    {&FilmMusic::Fight, 4.5f},
    {&FilmMusic::Siege, 5},
    {&FilmMusic::Name, 6.5f},
};
} // namespace

std::vector<float> Music::FilmParts() {
    std::vector<float> starts;
    float start = 0;
    for (const auto& part : parts) {
        // Noted before the length is added: the first part starts at 0, the second at 6, the third
        // at 11.5. The last length moves no start.
        starts.push_back(start);
        start += part.Length;
    }
    return starts;
}

void Music::PlayFilm(SoundSketch& sketch) {
    FilmMusic music{sketch};
    const std::vector<float> starts = FilmParts();
    // One index serves both lists, as FilmParts gives one start for each row, in the same order.
    for (size_t i = 0; i < starts.size(); ++i) (music.*parts[i].Play)(starts[i]);
}
