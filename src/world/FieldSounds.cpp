#include "world/FieldSounds.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/Clickable.h"

void PlaySoundOf(const Clickable& who, const std::string& clip) {
    Game().SoundEffect(clip, who.Object().Position(), LoudAs::WhoIsThere, SoundFrom::Field);
}

void PlaySoundAt(const Vector3& place, const std::string& clip) {
    Game().SoundEffect(clip, place, LoudAs::OtherPlayers, SoundFrom::Field);
}
