// Music on the five notes of old songs.
#pragma once

#include "art/SoundSketch.h"

namespace Music {

enum class Mood { Calm, Lively, Sad };
// The pitch of a step of the scale, up or down from its ground note.
float NoteOf(float ground, int step, Mood mood);

// A melody that comes back, over a drum in slow triplets.
constexpr float Length = 48; // seconds
void Play(SoundSketch& sketch, float ground, Mood mood);

// That of the opening film (content/films/Opening.film): each part begins with a shot.
constexpr float FilmLength = 46;
void PlayFilm(SoundSketch& sketch);

} // namespace Music
