#include "tools/play/MessageWatch.h"

#include "engine/ClassInfo.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Shown.h"
#include "tools/play/Onlooker.h"
#include "ui/framework/KeyMoment.h"
#include "ui/framework/MessagePlace.h"

COMPONENT(MessageWatch, Component, FIELDS(), ACTIONS())

// A description of what the message covers; empty if that is nothing important, or if no place is free. at: where that
// is.
static std::string WhatIsCoveredBy(const SceneObject& plate, Vector2& at) {
    FreeRoom room(&plate);
    const Rect box = plate.Rectangle()->ScreenBox();
    const FreeRoom::Part* under = room.Under(box);
    if (!under) return "";
    const SceneObject& covered = *under->Object;
    for (const MessagePlace* other : Shown<MessagePlace>::All()) // no message gives way to where another one stands
        if (&other->Object() != &plate) room.KeepOff(other->Object().Rectangle()->ScreenBox());
    if (room.Under(room.Nearest(box))) return "";
    at = covered.Rectangle()->ScreenBox().Center();
    return fmt::format("A message lies on {}: {}", NameForReaders(covered), NameForReaders(plate));
}

void MessageWatch::Step() {
    const FramePart part(FramePart::OnlyScripts);
    constexpr float Patience = 0.4f; // seconds; a window may just have opened below the message
    std::string fault;
    Vector2 at;
    for (const MessagePlace* message : Shown<MessagePlace>::All())
        if (fault.empty()) fault = WhatIsCoveredBy(message->Object(), at);
    // The message follows a list that still glides, and is always a little behind.
    const bool standsStill = at == std::exchange(coveredAt, at);
    // During a long frame no message can move away.
    coveredFor = !fault.empty() && standsStill ? coveredFor + KeyMoment::SeenOfFrame() : 0;
    if (coveredFor > Patience) Onlooker::Get().Find(fault);
}
