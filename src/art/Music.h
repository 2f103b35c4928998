// Music on the five notes (pentatonic scale) of old Korean songs.
#pragma once

#include "art/SoundSketch.h"

namespace Music {

enum class Mood { Calm, Lively, Sad };
// The pitch of a note, in hertz. `step` counts the notes of the scale up or down from `ground`.
float NoteOf(float ground, int step, Mood mood);

// Composes a piece: a melody that is repeated, over a slow drum.
constexpr float Length = 48; // seconds
void Play(SoundSketch& sketch, float ground, Mood mood);

// The music of the opening film (content/films/Opening.film). Each of its parts begins with a new shot, which a test
// holds them to.
constexpr float FilmLength = 46; // the film's own length, and time for the last notes
std::vector<float> FilmParts();  // when they begin, in seconds
void PlayFilm(SoundSketch& sketch);

} // namespace Music
