#include "engine/Component.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneWorld.h"
#include "engine/ui/InterfaceTree.h"

bool Component::IsActiveAndEnabled() const {
    return isEnabled && object->ActiveInHierarchy() && !IsDestroyed();
}

void Component::SetEnabled(bool on) {
    if (isEnabled == on) return;
    isEnabled = on;
    if (object->Rectangle()) InterfaceTree::Changed();
    SceneObject::RunPendingHooks({Ref<Component>(this)});
}

RunningRoutine Component::Start(Routine routine) {
    return Routines::Start(*this, std::move(routine), nullptr);
}
void Component::Start(RunningRoutine& slot, Routine routine) {
    Routines::Start(*this, std::move(routine), &slot);
}
void Component::Stop(const RunningRoutine& routine) {
    Routines::Stop(routine);
}
void Component::StopAllRoutines() {
    Routines::StopAllOf(*this);
}

void Component::After(std::string_view action, float seconds) {
    After(action, seconds, nullptr);
}
void Component::Repeat(std::string_view action, float first, float every) {
    Repeat(action, first, every, nullptr);
}
void Component::After(std::string_view name, float seconds, std::function<void()> call) {
    SceneWorld::AddDelayed({this, std::string(name), std::move(call), Clock::ExactGameTime() + seconds});
}
void Component::Repeat(std::string_view name, float first, float every, std::function<void()> call) {
    const double due = Clock::ExactGameTime() + first;
    SceneWorld::AddDelayed({this, std::string(name), std::move(call), due, std::max(every, 0.f)});
}
void Component::CancelDelayed(std::string_view action) {
    SceneWorld::CancelDelayed(*this, action);
}
void Component::CancelAllDelayed() {
    SceneWorld::CancelAllDelayed(*this);
}
bool Component::IsDelayed(std::string_view action) const {
    return SceneWorld::IsDelayed(*this, action);
}

bool Component::RunAction(std::string_view action) {
    return RunAction(action, ActionArgument());
}
bool Component::RunAction(std::string_view action, const ActionArgument& argument) {
    const ActionInfo* found = ClassInfo::Of(*this).FindAction(action);
    if (found) found->Run(*this, argument);
    return found != nullptr;
}
