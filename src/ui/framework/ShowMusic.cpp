#include "ui/framework/ShowMusic.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "map/MapSounds.h"

// One show can begin while that of another window still fades out, as when the player falls during an enhancement.
static std::set<std::string>& MusicOfShows() {
    static std::set<std::string> names;
    return names;
}

void ShowMusic::Play(const std::string& music, bool isQuick) {
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string last = source && source->Clip ? source->Clip->Name : "";
    if (!isOn && last != music) {                           // else it is still fading out
        const bool isHeard = source && source->IsPlaying(); // a silent place keeps the clip of the one before
        const bool comesAnyway = EqualsIgnoreCase(last, SoundTrigger::MusicHere());
        before = isHeard && !comesAnyway && !MusicOfShows().contains(ToLower(last)) ? last : "";
        mapBefore = Game().MyMapIndex;
    }
    isOn = true;
    MusicOfShows().insert(ToLower(music));
    Game().BGMProcess(music, isQuick);
}
void ShowMusic::End() {
    if (!isOn) return;
    isOn = false;
    const bool comesBack = !before.empty() && mapBefore == Game().MyMapIndex;
    Game().BGMProcess(comesBack ? before : SoundTrigger::MusicHere(), false);
}
