#include "engine/SceneWorld.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/PressTrail.h"

namespace {
// The components that get steps. A removed one leaves a gap, so that a loop over the list can go on. The gaps are
// closed between frames.
std::vector<Component*> stepping;
bool steppingHasGaps = false;
std::vector<Ref<Component>> toStart;
std::vector<Ref<Referable>> toDestroy;
std::vector<std::shared_ptr<SceneWorld::DelayedCall>> delayed;
uint64_t delayedOrder = 0;
} // namespace

std::vector<SceneObject*> SceneWorld::Roots;

void SceneWorld::Join(Component* component) {
    if (component->steps == Component::Steps::EveryFrame) stepping.push_back(component);
    if (!component->started) toStart.push_back(component);
}

void SceneWorld::Leave(Component* component) {
    if (component->steps == Component::Steps::None) return;
    // Searches from the end, since components that leave have mostly joined late.
    auto found = std::find(stepping.rbegin(), stepping.rend(), component);
    if (found == stepping.rend()) return;
    *found = nullptr;
    steppingHasGaps = true;
}

template <typename F>
void SceneWorld::ForEach(F hook) {
    // Components that join during the loop only take part in the next one.
    for (size_t i = 0, count = stepping.size(); i < count; ++i)
        if (Component* component = stepping[i]) hook(*component);
}

void SceneWorld::RunStarted() {
    if (steppingHasGaps) {
        std::erase(stepping, nullptr);
        steppingHasGaps = false;
    }
    FramePart part("beginning of");
    for (size_t i = 0; i < toStart.size(); ++i) {
        Ref<Component> component = toStart[i];
        if (!component || component->started || !component->running) continue;
        component->started = true;
        Guarded("Started", [&] { component->Started(); });
        part.Lap([&] { return component ? ClassInfo::Of(*component).Name : ""; });
    }
    toStart.clear();
}

void SceneWorld::StepAll(const char* name, void (Component::*step)()) {
    FramePart part("step of");
    ForEach([&](Component& component) {
        if (!component.started) return;
        Guarded(name, [&] { (component.*step)(); });
        part.Lap([&] { return ClassInfo::Of(component).Name; });
    });
}
void SceneWorld::RunFixedSteps() {
    StepAll("FixedStep", &Component::FixedStep);
}
void SceneWorld::RunSteps() {
    StepAll("Step", &Component::Step);
}
void SceneWorld::RunLateSteps() {
    StepAll("LateStep", &Component::LateStep);
}

std::vector<SceneObject*> SceneWorld::WithAllBelow(std::vector<SceneObject*> objects) {
    for (size_t i = 0; i < objects.size(); ++i) {
        const std::vector<SceneObject*>& children = objects[i]->children;
        objects.insert(objects.end(), children.begin(), children.end());
    }
    return objects;
}

// Components without steps are in no list. The events that all components get are rare enough to search every object.
template <typename F>
void SceneWorld::TellAll(const char* where, F hook) {
    ForEach([&](Component& component) { Guarded(where, [&] { hook(component); }); });
    std::vector<Ref<Component>> others;
    for (const SceneObject* object : WithAllBelow(Roots))
        for (Component* component : object->components)
            if (component->running && component->steps == Component::Steps::None) others.push_back(component);
    for (const Ref<Component>& component : others)
        if (component) Guarded(where, [&] { hook(*component); });
}
void SceneWorld::TellFocus(bool focused) {
    TellAll("FocusChanged", [&](Component& component) { component.FocusChanged(focused); });
}
void SceneWorld::TellPause(bool paused) {
    TellAll("PauseChanged", [&](Component& component) { component.PauseChanged(paused); });
}
void SceneWorld::TellQuitting() {
    TellAll("Quitting", [](Component& component) { component.Quitting(); });
}

void SceneWorld::QueueDestroy(const Ref<Referable>& target) {
    if (target) toDestroy.push_back(target);
}

void SceneWorld::DestroyQueued() {
    // The list may grow meanwhile, since a hook of a dying object can destroy others.
    for (size_t i = 0; i < toDestroy.size(); ++i) {
        Ref<Referable> target = toDestroy[i];
        if (!target) continue;
        if (auto* object = dynamic_cast<SceneObject*>(target.Get()))
            Delete(object);
        else if (auto* component = dynamic_cast<Component*>(target.Get()))
            Delete(component);
    }
    toDestroy.clear();
}

void SceneWorld::End(Component* component) {
    if (component->running) {
        component->running = false;
        Leave(component);
        Guarded("Disabled", [&] { component->Disabled(); });
    }
    Routines::StopAllOf(*component);
    CancelAllDelayed(*component);
    if (component->created) Guarded("Destroyed", [&] { component->Destroyed(); });
}

void SceneWorld::Delete(Component* component) {
    End(component);
    std::erase(component->object->components, component);
    component->object->ChildrenChanged();
    component->MarkDestroyed();
    delete component;
}

void SceneWorld::Delete(SceneObject* object) {
    // First all hooks are called, while the tree is still complete. Then the tree is deleted.
    for (const SceneObject* at : WithAllBelow({object})) {
        const std::vector<Component*> components = at->components; // a copy, since hooks may add components
        for (Component* component : components) End(component);
    }
    std::erase(object->Siblings(), object);
    object->ChildrenChanged();
    const std::vector<SceneObject*> tree = WithAllBelow({object}); // again, since hooks may have added objects
    for (SceneObject* at : tree) {
        at->MarkDestroyed();
        for (Component* component : at->components) component->MarkDestroyed();
    }
    // An object of the world can also hold a part of the interface, such as a name plate. That must leave the
    // interface's list.
    const bool heldInterface =
        std::any_of(tree.begin(), tree.end(), [](const SceneObject* at) { return at->rectangle != nullptr; });
    for (auto at = tree.rbegin(); at != tree.rend(); ++at) {
        for (Component* component : (*at)->components) {
            if (component->running) Leave(component); // a hook may have made it active again
            delete component;
        }
        delete *at;
    }
    if (heldInterface) InterfaceTree::Changed();
}

void SceneWorld::DestroyScene() {
    for (SceneObject* root : Roots)
        if (!root->keptAcrossScenes) QueueDestroy(Ref<SceneObject>(root));
    DestroyQueued();
}
void SceneWorld::DestroyAll() {
    for (SceneObject* root : Roots) QueueDestroy(Ref<SceneObject>(root));
    DestroyQueued();
}

void SceneWorld::AddDelayed(DelayedCall call) {
    call.Order = ++delayedOrder;
    call.MadeInFrame = Clock::FrameNumber();
    call.Press = PressTrail::Now();
    delayed.push_back(std::make_shared<DelayedCall>(std::move(call)));
}

void SceneWorld::CancelDelayed(const Component& owner, std::string_view name) {
    for (auto& call : delayed)
        if (call && call->Owner.Get() == &owner && call->Name == name) call = nullptr;
}
void SceneWorld::CancelAllDelayed(const Component& owner) {
    for (auto& call : delayed)
        if (call && call->Owner.Get() == &owner) call = nullptr;
}

bool SceneWorld::IsDelayed(const Component& owner, std::string_view name) {
    for (const auto& call : delayed)
        if (call && call->Owner.Get() == &owner && call->Name == name) return true;
    return false;
}

void SceneWorld::RunDelayed() {
    double now = Clock::ExactGameTime();
    int frame = Clock::FrameNumber();
    std::vector<std::shared_ptr<DelayedCall>> due;
    for (const auto& call : delayed)
        if (call && call->Due <= now && call->MadeInFrame != frame) due.push_back(call);
    std::sort(due.begin(), due.end(),
              [](const auto& a, const auto& b) { return a->Due != b->Due ? a->Due < b->Due : a->Order < b->Order; });
    for (const auto& call : due) {
        auto place = std::find(delayed.begin(), delayed.end(), call);
        if (place == delayed.end()) continue; // an earlier call has cancelled this one
        if (call->Every)                      // after a long frame, most of the missed calls are skipped
            call->Due = std::max(call->Due + *call->Every, now - *call->Every);
        else
            *place = nullptr;
        Ref<Component> owner = call->Owner;
        if (!owner) {
            *place = nullptr;
            continue;
        }
        const FramePart part("delayed call of", [&] { return call->Name; });
        const PressTrail::Part trail(call->Press);
        Guarded(call->Name.c_str(), [&] {
            if (call->Run)
                call->Run();
            else if (!owner->RunAction(call->Name))
                Log::Error("{} has no operation {} to call later", ClassInfo::Of(*owner).Name, call->Name);
        });
    }
    std::erase(delayed, nullptr);
}
