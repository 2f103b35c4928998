#include "map/ContestMusic.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "game/state/OwnState.h"
#include "map/MapSounds.h"

namespace {
struct Contest {
    bool IsOn = false;
    std::array<float, 4> Lives{}; // of the objects, as they were told last
};
constexpr const char* GivenUp = "ContestIsGivenUp"; // the name of the delayed call

void EndContest() {
    OwnState<Contest>().IsOn = false;
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string heard = source && source->Clip ? source->Clip->Name : "", here = SoundTrigger::MusicHere();
    // A show, such as a death, has music of its own, after which that of the place comes by itself.
    const bool isShow = !EqualsIgnoreCase(heard, ContestMusic::Name) && !EqualsIgnoreCase(heard, here);
    if (!isShow) Game().BGMProcess(here, false);
}
// Objects stay wounded when nobody fights them any more, so after a while without a blow the contest is over, too.
void WaitForBlow() {
    constexpr float Pause = 30;
    Game().CancelDelayed(GivenUp);
    Game().After(GivenUp, Pause, EndContest);
}
} // namespace

bool ContestMusic::IsOn() {
    return OwnState<Contest>().IsOn;
}

void ContestMusic::Begin() {
    OwnState<Contest>().IsOn = true;
    WaitForBlow();
    Game().BGMProcess(Name, false);
}

void ContestMusic::Follow(const std::array<float, 4>& lives) {
    const bool haveChanged = std::exchange(OwnState<Contest>().Lives, lives) != lives;
    if (!IsOn() || !haveChanged) return;
    Game().CancelDelayed(GivenUp);
    const bool isFought = std::ranges::any_of(lives, [](float life) { return life > 0 && life < 100; });
    if (isFought)
        WaitForBlow();
    else
        EndContest();
}

void ContestMusic::PlaceEntered() {
    OwnState<Contest>().IsOn = false;
    Game().CancelDelayed(GivenUp);
}
