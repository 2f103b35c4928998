// Draws that follow each other: boxes and scrolls that are used one after the other, or draws that were bought
// together. Whoever asks for the first one begins the run. The window that shows the results, UICon_Gacha, asks for the
// others, and ends the run when it closes. It also lets syntheses follow each other.
#pragma once

#include <cstdint>

// A part of UIManager, as a run can begin before the window is there.
class DrawRun {
public:
    // --- Draws. A single one is a run, too
    void BeginDraws(int count, uint64_t stack) { // stack: the unique id of the stack whose items are used
        useItemCnt = remainGachaCnt = count;
        GachaUnique = stack;
        needGachaSkip = count > 1;
    }
    void BeginBoughtDraws(int count, bool isLimited) { // isLimited: a purchase of these goods isn't always possible
        BeginDraws(count, 0);
        bRetryCheck = !isLimited;
    }
    // The window with the results offers no other one then.
    void BeginDrawsOfOlderShop(int count) {
        BeginBoughtDraws(count, true);
        isOfOlderShop = true;
    }
    bool AreOfOlderShop() const { return isOfOlderShop; }
    int DrawsLeft() const { return remainGachaCnt - 1; } // after the one whose results are shown
    int AllDraws() const { return useItemCnt; }
    uint64_t StackOfDraws() const { return GachaUnique; }
    void BeginNextDraw() { --remainGachaCnt; }
    void LastDrawIsShown() { needGachaSkip = false; } // another one has its show again
    void EndDraws() { *this = DrawRun(); }            // the same, and none follows
    // Whether a bought draw can be bought again from the window with its results: not the last of several.
    bool CanBuyAgain() const { return bRetryCheck && useItemCnt == 1; }

    // --- Syntheses that start by themselves
    void BeginSyntheses() { autoSynthesisCheck = true; }
    void EndSyntheses() { autoSynthesisCheck = false; }
    bool IsSynthesizing() const { return autoSynthesisCheck; }

    // --- Shows
    // The results of a run are shown at once, without a show.
    bool SkipsDrawShows() const { return needGachaSkip || autoSynthesisCheck; }
    // Whether any result is shown without the show before it: of a draw, an enhancement or a guardian that rises.
    // isChosen: the player skips it in that window, each of which keeps his own choice.
    bool SkipsShow(bool isChosen) const { return isChosen || SkipsDrawShows(); }

private:
    int remainGachaCnt = 1;     // how many are left, with the one whose results are shown
    int useItemCnt = 1;         // how many there are in all
    uint64_t GachaUnique = 0;   // the stack; 0: the draws are bought
    bool needGachaSkip = false; // there are several, and the last one hasn't been shown yet
    bool autoSynthesisCheck = false, bRetryCheck = true, isOfOlderShop = false;
};
