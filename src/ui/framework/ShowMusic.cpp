#include "ui/framework/ShowMusic.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "map/MapSounds.h"

void ShowMusic::Play(const std::string& music, bool isQuick) {
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string present = source && source->Clip ? source->Clip->Name : "";
    if (!isOn && present != music) { // else it is still fading out
        before = EqualsIgnoreCase(present, SoundTrigger::MusicHere()) ? "" : present;
        mapBefore = Game().MyMapIndex;
    }
    isOn = true;
    Game().BGMProcess(music, isQuick);
}
void ShowMusic::End() {
    if (!isOn) return;
    isOn = false;
    const bool comesBack = !before.empty() && mapBefore == Game().MyMapIndex;
    Game().BGMProcess(comesBack ? before : SoundTrigger::MusicHere(), false);
}
