// How far somebody has come in the dungeon of waves. Rankings have this as one number, which is higher the further he
// has come.
#pragma once

struct WaveScore {
    int Difficulty = 0;
    int Wave = 0;    // the last wave that was won
    int Seconds = 0; // how long it took

    static constexpr int MostSeconds = 0xFFFF;

    static WaveScore Unpack(int score) { return {score >> 24, score >> 16 & 0xFF, score & MostSeconds}; }
    int Pack() const { return Difficulty << 24 | Wave << 16 | Seconds; }
    // A number to compare scores by. It's higher for more waves, and for fewer seconds if the waves are the same.
    int Worth() const { return WaveScore{Difficulty, Wave, MostSeconds - Seconds}.Pack(); }
};
