// Draws that follow each other: boxes and scrolls that are used one after the other, or draws that were bought
// together. Whoever asks for the first one begins the run. The window that shows the results, UICon_Gacha, asks for the
// others. It also lets syntheses follow each other.
#pragma once

#include <cstdint>

// A part of UIManager, as a run can begin before the window is there.
class DrawRun {
public:
    // Also for a single draw. stack: the unique id of the stack whose items are used; 0: the draws are bought
    void BeginDraws(int count, uint64_t stack = 0) {
        useItemCnt = remainGachaCnt = count;
        GachaUnique = stack;
        needGachaSkip = count > 1;
    }
    void EndDraws() { *this = DrawRun(); } // none follows, and the next one has its show again
    // The results of a run are shown at once, without a show.
    bool SkipsDrawShows() const { return needGachaSkip || autoSynthesisCheck; }
    // Whether any result is shown without the show before it: of a draw, an enhancement or a guardian that rises.
    // isChosen: the player skips it in that window, each of which keeps his own choice.
    bool SkipsShow(bool isChosen) const { return isChosen || SkipsDrawShows(); }

    int remainGachaCnt = 1;          // how many are left, with the one whose results are shown
    int useItemCnt = 1;              // how many there are in all
    uint64_t GachaUnique = 0;        // the stack, see BeginDraws
    bool needGachaSkip = false;      // there are several, and the last one hasn't been shown yet
    bool autoSynthesisCheck = false; // the following syntheses start by themselves
    bool bRetryCheck = true;         // the bought draw can be bought again from the window with its results
};
