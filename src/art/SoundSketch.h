// Builds up a sound from strings, reeds, drums and noise. Operations take when it begins, how long it lasts, how high
// and how loud it is, in this order. Times are in seconds, pitches in hertz, and loudness is up to 1.
#pragma once

#include "engine/Standard.h"

class SoundSketch {
public:
    SoundSketch(float length, uint32_t seed);

    float Chance(); // a random number from 0 to 1
    // A plucked string, like a zither's. With `bend` the note slides up from a lower one.
    void Pluck(float at, float length, float pitch, float loud, float bend = 0);
    // A reed or a flute, with vibrato and some noise of breath.
    void Blow(float at, float length, float pitch, float loud);
    // A tone that slides from one pitch to another. With `rough` it growls.
    void Slide(float at, float length, float from, float to, float loud, float rough = 0);
    // A short noise such as a swinging sword or splinters. `from` and `to` say how bright it is, from 0 (dull) to 1.
    void Rush(float at, float length, float from, float to, float loud);
    // The noise of water, fire or wind, which can be repeated without a gap. `bright` is from 0 to 1; `swells`: how
    // often it gets louder.
    void Stream(float length, float bright, float loud, int swells);
    void Drum(float at, float pitch, float loud);
    // The sound as a WAV file.
    std::string Wave() const;

private:
    template <typename Sound>
    void Each(float at, float length, Sound sound); // adds sound(time, part) to each sample; part runs from 0 to 1

    std::vector<float> samples;
    uint32_t state; // of the random numbers
};
