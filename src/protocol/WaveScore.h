// How far somebody has come in the dungeon of waves. Rankings carry it in one number: whoever has come farther has the
// larger one.
#pragma once

struct WaveScore {
    int Difficulty = 0;
    int Wave = 0;    // the last one that was won
    int Seconds = 0; // that it took

    static constexpr int MostSeconds = 0xFFFF;

    static WaveScore Unpack(int score) { return {score >> 24, score >> 16 & 0xFF, score & MostSeconds}; }
    int Pack() const { return Difficulty << 24 | Wave << 16 | Seconds; }
    // The better one has the larger worth: who has come farther, and of those who have come as far, who was faster.
    int Worth() const { return WaveScore{Difficulty, Wave, MostSeconds - Seconds}.Pack(); }
};
