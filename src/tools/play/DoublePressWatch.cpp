/*
 * Records which requests are sent and which parts of the screen are switched, each under the
 * number of the press behind it, and then compares the records of two presses. The watch must
 * exist before the first press, because the constructor looks up what lies under the point and
 * starts listening. FirstWasAfter and SecondWasAfter then supply the two numbers, without which
 * Findings stays empty. The listeners hold a pointer to the watch, so the destructor has to remove
 * them.
 */
#include "tools/play/DoublePressWatch.h"

#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/PressTrail.h"
#include "net/CNetworkManager.h"
#include "protocol/Messages.h"
#include "protocol/Quests.h"
#include "protocol/World.h"
#include "tools/play/Onlooker.h"

// Whether it is a part of the screen that the player has seen to change. The names of figures belong to the field.
static bool IsSeenToChange(const SceneObject& object) {
    const Ref<SceneObject> above = object.Parent();
    // The parent is asked and not the object, which may just have been hidden itself. Under an
    // inactive parent a switch changes nothing that can be seen.
    if (!object.Rectangle() || (above && !above->ActiveInHierarchy())) return false;
    for (Ref<SceneObject> at = above; at; at = at->Parent())
        if (const Ref<Canvas> canvas = at->GetComponent<Canvas>(); canvas && canvas->RenderMode == Canvas::Mode::World)
            return false;
    return true;
}

// What the character sends by himself while he walks and when he turns to somebody.
static bool IsOfField(uint16_t request) {
    return request == PROTOCOL::CM_MOVE || request == PROTOCOL::CM_CLICKNPC;
}

DoublePressWatch::DoublePressWatch(Vector2 point) {
    const Ref<SceneObject> control = Pointer::TakerAt(point);
    isOnField = !control;
    countsEach = control && control->GetComponentInParent<EachPressCounts>();
    isPressedAgain = control && control->GetComponentInParent<PressedAgain>();
    name = control ? NameForReaders(*control) : "the field";
    sendToken = CNetworkManager::Sends.Add([this](uint16_t id) {
        if (!IsOfField(id)) sent[PressTrail::Now()].insert(id);
    });
    switchToken = PressTrail::Switches.Add([this](SceneObject& object) {
        // ActiveSelf already gives the new state here; WhatTurnedBack relies on this when it takes
        // the opposite of the first entry as the state before.
        if (IsSeenToChange(object)) switches.Add({&object, object.ActiveSelf(), PressTrail::Now()});
    });
}
DoublePressWatch::~DoublePressWatch() {
    CNetworkManager::Sends.Remove(sendToken);
    PressTrail::Switches.Remove(switchToken);
}

int DoublePressWatch::NumberAfter(int before) {
    return PressTrail::Last() == before ? 0 : PressTrail::Last();
}

// Takes the switches of one object in their order, at least one. Example: a hidden window is shown
// by the first press and hidden by the second. Then wasShown is false, the entry before the last
// says shown, and the object is hidden now, which gives "opens and closes".
std::string DoublePressWatch::WhatTurnedBack(const List<Switch>& ofOne) const {
    // The last switch must be the only one of the second press: an effect that this plays anew ends by itself.
    const auto isOfSecond = [&](const Switch& one) { return one.Press == second; };
    if (!isOfSecond(ofOne.Last()) || std::ranges::count_if(ofOne, isOfSecond) != 1 || ofOne.Count() < 2) return "";
    const SceneObject& object = *ofOne[0].Object;
    const bool wasShown = !ofOne[0].IsShown;
    const Switch& before = ofOne[ofOne.Count() - 2];
    if (before.Press != first || before.IsShown == wasShown || object.ActiveSelf() != wasShown) return "";
    return (wasShown ? "closes and opens " : "opens and closes ") + NameForReaders(object);
}

List<std::string> DoublePressWatch::Findings() const {
    List<std::string> found;
    if (first == 0 || second == 0 || countsEach) return found;
    const std::string begin = "A double press on " + name + " ";
    const auto byFirst = sent.find(first), bySecond = sent.find(second);
    if (!isOnField && byFirst != sent.end() && bySecond != sent.end())
        for (const uint16_t id : bySecond->second)
            if (byFirst->second.contains(id)) found.Add(begin + "sends " + NameOfMessage(id) + " twice");
    // Here the second press is meant to do something else, so turning back is no finding, while a
    // request sent twice has still been reported above.
    if (isPressedAgain) return found;
    std::map<const SceneObject*, List<Switch>> byObject;
    // Entries whose object is gone are dropped, since WhatTurnedBack reads the object's present
    // state.
    for (const Switch& one : switches)
        if (one.Object) byObject[one.Object.Get()].Add(one);
    for (const auto& [object, ofOne] : byObject)
        if (const std::string what = WhatTurnedBack(ofOne); !what.empty()) found.Add(begin + what);
    return found;
}
