#include "tools/play/MessageWatch.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "tools/play/Onlooker.h"
#include "ui/framework/MessageTurns.h"

COMPONENT(MessageWatch, Component, FIELDS(), ACTIONS())

void MessageWatch::Step() {
    const FramePart part(FramePart::OnlyScripts);
    constexpr double Patience = 0.4; // a window may just have opened below it
    const Ref<SceneObject> plate = MessageTurns::ShownPlate();
    if (!plate) return void(coveredSince = -1);
    const FreeRoom room(plate.Get());
    const FreeRoom::Part* under = room.Under(plate->Rectangle()->ScreenBox());
    if (!under) return void(coveredSince = -1);
    if (coveredSince < 0) coveredSince = Clock::ExactRealTime();
    if (Clock::ExactRealTime() < coveredSince + Patience) return;
    Onlooker::Get().Find(
        fmt::format("A message lies on {}: {}", NameForReaders(*under->Object), NameForReaders(*plate)));
}
