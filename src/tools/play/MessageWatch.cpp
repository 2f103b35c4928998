#include "tools/play/MessageWatch.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Shown.h"
#include "tools/play/Onlooker.h"
#include "ui/framework/MessagePlace.h"

COMPONENT(MessageWatch, Component, FIELDS(), ACTIONS())

// A description of what the message covers; empty if that is nothing important, or if no place is free.
static std::string WhatIsCoveredBy(const SceneObject& plate) {
    const FreeRoom room(&plate);
    const Rect box = plate.Rectangle()->ScreenBox();
    const FreeRoom::Part* under = room.Under(box);
    if (!under || room.Under(room.Nearest(box))) return "";
    return fmt::format("A message lies on {}: {}", NameForReaders(*under->Object), NameForReaders(plate));
}

void MessageWatch::Step() {
    const FramePart part(FramePart::OnlyScripts);
    // Seconds. Until then a player doesn't miss much: a window may just have opened below the message, or a list that
    // he has pushed still glides by.
    constexpr double Patience = 2;
    std::string fault;
    for (const MessagePlace* message : Shown<MessagePlace>::All())
        if (fault.empty()) fault = WhatIsCoveredBy(message->Object());
    if (covers.HasLasted(!fault.empty(), Patience)) Onlooker::Get().Find(fault);
}
