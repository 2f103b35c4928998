#include "map/ContestMusic.h"

#include "game/state/OwnState.h"

namespace {
struct LivesOfObjects {
    std::array<float, 4> Told{};
};

// This delayed call waits as long as the fight is on. Objects stay wounded when nobody fights them any more, so after a
// while without a blow it ends the music, too.
constexpr const char* GivenUp = "ContestIsGivenUp";

void EndContest() {
    Game().CancelDelayed(GivenUp);
    ContestMusic::Ended.Fire();
}
void WaitForBlow() {
    constexpr float Pause = 30;
    Game().CancelDelayed(GivenUp);
    Game().After(GivenUp, Pause, EndContest);
}
} // namespace

bool ContestMusic::IsOn() {
    return Game().IsDelayed(GivenUp);
}

void ContestMusic::Begin() {
    WaitForBlow();
    Game().BGMProcess(Name, GameSounds::Faded);
}

void ContestMusic::Follow(const std::array<float, 4>& lives) {
    const bool haveChanged = std::exchange(OwnState<LivesOfObjects>().Told, lives) != lives;
    if (!IsOn() || !haveChanged) return;
    const bool isFought = std::ranges::any_of(lives, [](float life) { return life > 0 && life < 100; });
    if (isFought)
        WaitForBlow();
    else
        EndContest();
}

void ContestMusic::PlaceEntered() {
    Game().CancelDelayed(GivenUp);
}
