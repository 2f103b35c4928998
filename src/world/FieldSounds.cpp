#include "world/FieldSounds.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/Clickable.h"

static void Play(const std::string& clip, const Vector3& place, bool isOfSomebody) {
    constexpr bool StopsMusic = false, IsOfWindow = false, Alarms = false;
    Game().SoundEffect(clip, place, StopsMusic, IsOfWindow, isOfSomebody, isOfSomebody, Alarms);
}
void PlaySoundOf(const Clickable& who, const std::string& clip) {
    Play(clip, who.Object().Position(), true);
}
void PlaySoundAt(const Vector3& place, const std::string& clip) {
    Play(clip, place, false);
}
