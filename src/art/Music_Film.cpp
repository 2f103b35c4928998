#include "art/Music.h"

namespace {
struct FilmMusic {
    SoundSketch& S;

    static float Bright(int step) { return Music::NoteOf(196, step, Music::Mood::Calm); }
    static float Sad(int step) { return Music::NoteOf(196, step, Music::Mood::Sad); }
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
    void Village() { // a zither and light footsteps
        constexpr int tune[] = {4, 5, 7, 5, 4, 2, 4, 5, 7, 9, 7, 5, 4, 2, 0, 2};
        for (int i = 0; i < 16; ++i) {
            const float at = 6 + static_cast<float>(i) * 0.335f;
            S.Pluck(at, Bright(tune[i]), i % 4 ? 0.36f : 0.5f, 1.4f);
            if (i % 4 == 0) S.Pluck(at, Bright(tune[i] - 5) / 2, 0.34f, 2);
            if (i % 4 == 0 || i % 4 == 3) S.Drum(at, i % 4 ? 170.f : 95.f, 0.2f);
        }
    }
    void Night() { // growls and a heartbeat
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
    void TheyRise() { // the drums get louder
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
    void SevenHeroes() { // one blow for each hero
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
        for (const float at : {28.45f, 29.85f, 31.15f}) S.Rush(at, 0.3f, 0.2f, 0.9f, 0.7f); // swords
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
} // namespace

void Music::PlayFilm(SoundSketch& sketch) {
    FilmMusic music{sketch};
    music.FluteOverMountains();
    music.Village();
    music.Night();
    music.TheyRise();
    music.SevenHeroes();
    music.FightAndSiege();
    music.Name();
}
