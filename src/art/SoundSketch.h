// A sound while it is made, of strings, reeds, drums and noise. Times are seconds, pitches hertz, and loudness goes up
// to 1.
#pragma once

#include "engine/Standard.h"

class SoundSketch {
public:
    SoundSketch(float length, uint32_t seed);

    float Chance(); // 0 to 1
    // A string that is plucked, as of a zither. It may be bent from a lower note.
    void Pluck(float at, float pitch, float loud, float length = 1.6f, float bend = 0);
    // A reed or a flute: it swells, trembles and takes some breath with it.
    void Blow(float at, float pitch, float loud, float length);
    // A tone that slides; rough ones growl.
    void Slide(float at, float length, float from, float to, float loud, float rough = 0);
    // Air and splinters, from dull (0) to bright (1) or back.
    void Rush(float at, float length, float from, float to, float loud);
    // Water, fire or wind that never ends: it swells a few times and then begins anew. `bright` is from 0 to 1.
    void Stream(float length, float bright, float loud, int swells);
    void Drum(float at, float pitch, float loud);
    // As a file of plain samples.
    std::string Wave() const;

private:
    template <typename Sound>
    void Each(float at, float length, Sound sound); // adds a sample for each moment: sound(time, part of the length)

    std::vector<float> samples;
    uint32_t state; // of what is drawn by chance
};
