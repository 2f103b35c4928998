#include "ui/framework/ShowMusic.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "map/MapSounds.h"

// The music of all shows so far. It is never resumed as what played before a show: one show can begin while the music
// of another still fades out, as when the character dies during an enhancement.
static std::set<std::string>& MusicOfShows() {
    static std::set<std::string> names;
    return names;
}

void ShowMusic::Play(const std::string& music, bool isQuick) {
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string last = source && source->Clip ? source->Clip->Name : "";
    if (!isOn && last != music) { // if equal, this show's own music is still fading out
        // In a place without music the source still has the last clip, but it doesn't play.
        const bool isHeard = source && source->IsPlaying();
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
    Game().BGMProcess(comesBack ? before : SoundTrigger::MusicHere(), GameSounds::Faded);
}
