/*
 * Lists its components in Shown while they are enabled, so that OverAll can search them for a
 * profile that counts for the whole screen.
 */
#include "engine/world/PostProcessing.h"

#include "engine/ClassInfo.h"
#include "engine/world/Shown.h"

COMPONENT(PostProcessing, Component, FIELDS(Profile, IsOverAll), ACTIONS())

void PostProcessing::Enabled() {
    Shown<PostProcessing>::Add(this);
}
void PostProcessing::Disabled() {
    Shown<PostProcessing>::Remove(this);
}
const VolumeProfile* PostProcessing::OverAll() {
    for (const PostProcessing* each : Shown<PostProcessing>::All())
        if (each->IsOverAll) return each->Profile.get();
    return nullptr;
}
