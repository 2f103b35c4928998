/*
 * Listens to a skeleton's events and plays one sound for the event whose name matches exactly.
 * Without a skeleton it stays silent.
 */
#include "ui/framework/widgets/Spine_AudioManager.h"

#include "engine/template/Optional.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"

COMPONENT(Spine_AudioManager, Component, FIELDS(skeletonAnimation, SpineEvent, SoundClipFileName), ACTIONS())
OPTIONAL(Spine_AudioManager, skeletonAnimation)

void Spine_AudioManager::Created() {
    if (!skeletonAnimation) skeletonAnimation = GetComponent<Skeleton>();
    if (skeletonAnimation) skeletonAnimation->Told.Add(this, &Spine_AudioManager::AnimationStateOnEvent);
}
void Spine_AudioManager::AnimationStateOnEvent(int, const std::string& event) {
    // An event that comes while there is no GameMain is dropped, since Game() is needed for the
    // sound.
    if (event == SpineEvent && GameMain::Instance) Game().SoundEffect(SoundClipFileName, SoundFrom::Field);
}
