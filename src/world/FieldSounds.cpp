/*
 * Plays field sounds at a position and picks the loudness setting that applies to them.
 */
#include "world/FieldSounds.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/Clickable.h"

void PlaySoundOf(const Clickable& who, const std::string& clip) {
    Game().SoundEffect(clip, who.Object().Position(), LoudAs::WhoIsThere, SoundFrom::Field);
}

void PlaySoundAt(const Vector3& place, const std::string& clip) {
    Game().SoundEffect(clip, place, LoudAs::AllElse, SoundFrom::Field);
}

// The attacker is asked first, so a blow of the own character against himself counts as
// WhoIsThere. Somebody who is gone is never the own character.
LoudAs LoudInFight(const Ref<Clickable>& attacker, const Ref<Clickable>& victim) {
    const auto isOwn = [](const Ref<Clickable>& who) { return who && who->myType == CharacterType::YOU; };
    if (isOwn(attacker)) return LoudAs::WhoIsThere;
    return isOwn(victim) ? LoudAs::AllElse : LoudAs::OtherPlayers;
}
