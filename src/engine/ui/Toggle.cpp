/*
 * Keeps a toggle, its mark and its group in step. A click, Set and SetSilently end in Change,
 * which stores the state, shows the mark, switches the rest of the group off and fires the event
 * last. SetGroup and CopiedFrom deal with the membership and raise no event.
 */
#include "engine/ui/Toggle.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Graphic.h"

COMPONENT(ToggleGroup, Component, FIELDS(), ACTIONS())
COMPONENT(Toggle, Control, FIELDS(Mark), ACTIONS(Set, SetSilently, SetGroup))
OPTIONAL(Toggle, Mark)

void Toggle::SetGroup(const Ref<ToggleGroup>& newGroup) {
    if (group == newGroup) return;
    if (group) group->members.Remove(this);
    group = newGroup;
    if (!group) return;
    // The list changes anyway, so this also removes the toggles that were destroyed.
    group->members.RemoveAll([](const Ref<Toggle>& member) { return !member; });
    group->members.Add(this);
    // A toggle that joins while it is on wins over the one that was on before.
    if (on) SwitchOthersOff(Event::Silent);
}

void Toggle::SwitchOthersOff(Event event) {
    // Goes through a copy of the list, since a handler of OnChanged may change the group
    // meanwhile.
    for (const Ref<Toggle>& other : List<Ref<Toggle>>(group->members))
        if (other && other.Get() != this) other->Change(false, event);
}

void Toggle::Change(bool newOn, Event event) {
    if (on == newOn) return;
    on = newOn;
    ShowMark();
    if (on && group) SwitchOthersOff(event);
    // Passes newOn and not the field, which a handler of another toggle may have changed by now.
    if (event == Event::Raised) OnChanged.Fire(newOn);
}
void Toggle::Set(bool newOn) {
    Change(newOn, Event::Raised);
}
void Toggle::SetSilently(bool newOn) {
    Change(newOn, Event::Silent);
}

void Toggle::OnPointerClick(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left) return;
    if (IsDeadForAReason()) return TellWhyDead();
    // Only the click is refused. Code can still call Set(false) and leave the group with none on.
    const bool mustStayOn = on && group;
    if (!IsUsable() || mustStayOn) return;
    DoublePress::Switches();
    Set(!on);
}

// This only switches the mark's component on or off. Code may show or hide its object independently.
void Toggle::ShowMark() const {
    if (Mark) Mark->SetEnabled(on);
}
void Toggle::Created() {
    ShowMark();
}
void Toggle::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const Toggle&>(original);
    on = from.on;
    OnChanged.CopyBound(from.OnChanged, copies);
    if (!from.group) return;
    // Null if the group wasn't copied along.
    auto* copied = static_cast<ToggleGroup*>(static_cast<Component*>(copies.Find(from.group.Get())));
    if (!copied) on = false; // it joins the group of the original, which stays on
    SetGroup(copied ? Ref<ToggleGroup>(copied) : from.group);
}
