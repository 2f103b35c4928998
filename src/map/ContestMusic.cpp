#include "map/ContestMusic.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "game/state/OwnState.h"
#include "map/MapSounds.h"

namespace {
struct LivesOfObjects {
    std::array<float, 4> Told{};
};

// This delayed call waits as long as the fight is on. Objects stay wounded when nobody fights them any more, so after a
// while without a blow it ends the music, too.
constexpr const char* GivenUp = "ContestIsGivenUp";

void EndContest() {
    Game().CancelDelayed(GivenUp);
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string heard = source && source->Clip ? source->Clip->Name : "", here = SoundTrigger::MusicHere();
    // A show, such as a death, has music of its own, after which that of the place comes by itself.
    const bool isShow = !EqualsIgnoreCase(heard, ContestMusic::Name) && !EqualsIgnoreCase(heard, here);
    if (!isShow) Game().BGMProcess(here, false);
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
    Game().BGMProcess(Name, false);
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
