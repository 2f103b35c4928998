/*
 * Keeps the active colliders in one list per layer, answers ray queries from these lists, and
 * tells colliders when they enter or leave a trigger. Nearest, All and HeightBelow first call
 * Refresh, which moves colliders whose object has changed its layer, at most once for each frame
 * number. RunTriggers is called through App::OnAnimation, where the first Add puts it. It finds
 * what touches each trigger, lets NoteChanges compare that with what was inside before, and only
 * then fires the events.
 */
#include "engine/world/Physics.h"

#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Collider.h"

namespace {
// All active colliders by their layer, so that a ray only tests those in its own layers. The layer is that at the
// beginning of the frame.
constexpr int LayerCount = 32; // a mask has one bit for each
std::array<std::vector<Collider*>, LayerCount> byLayer;
int sortedInFrame = -1;

// Keeps the result usable as an index of byLayer: layer 40 counts as 31, layer -3 as 0.
int LayerOf(const Collider& collider) {
    return std::clamp(collider.Object().Layer, 0, LayerCount - 1);
}
template <typename F>
void ForLayers(uint32_t layers, F call) {
    for (int layer = 0; layer < LayerCount; ++layer)
        if (layers >> layer & 1)
            for (Collider* collider : byLayer[layer]) call(*collider);
}
} // namespace

void Physics::Add(Collider* collider) {
    // The static is set by the first call only, so RunTriggers is added once, however many
    // colliders follow.
    static int pass = App::OnAnimation.Add(&Physics::RunTriggers);
    (void)pass;
    collider->layer = LayerOf(*collider);
    byLayer[collider->layer].push_back(collider);
}

void Physics::Remove(Collider* collider) {
    // After a Remove the layer is -1, so a second one does nothing.
    if (collider->layer < 0) return;
    // The stored layer says which list holds the collider. The object's own layer may have changed
    // since the last Refresh.
    std::erase(byLayer[collider->layer], collider);
    collider->layer = -1;
}

void Physics::Refresh() {
    if (sortedInFrame == Clock::FrameNumber()) return;
    sortedInFrame = Clock::FrameNumber();
    for (int layer = 0; layer < LayerCount; ++layer) {
        auto& list = byLayer[layer];
        for (size_t i = 0; i < list.size();) {
            Collider* collider = list[i];
            const int now = LayerOf(*collider);
            if (now == layer) {
                ++i;
                continue;
            }
            // The next collider moves to place i, so i stays as it is.
            list.erase(list.begin() + i);
            collider->layer = now;
            // If the new layer is a later one, the loop meets the collider again there and finds
            // it in the right list.
            byLayer[now].push_back(collider);
        }
    }
}

std::optional<RayHit> Physics::Nearest(const Ray& ray, float length, uint32_t layers) {
    Refresh();
    RayHit nearest, hit;
    const Collider* found = nullptr;
    ForLayers(layers, [&](Collider& collider) {
        if (collider.IsTrigger || !collider.Meets(ray, length, hit) || (found && hit.Distance >= nearest.Distance))
            return;
        nearest = hit;
        found = &collider;
        // Shortens the ray for the colliders that follow, so they needn't be tested beyond the
        // best hit. At the same distance the first one found stays.
        length = hit.Distance;
    });
    if (!found) return std::nullopt;
    nearest.Hit = const_cast<Collider*>(found);
    nearest.Object = &found->Object();
    return nearest;
}

List<RayHit> Physics::All(const Ray& ray, float length, uint32_t layers) {
    Refresh();
    List<RayHit> hits;
    ForLayers(layers, [&](Collider& collider) {
        RayHit hit;
        if (collider.IsTrigger || !collider.Meets(ray, length, hit)) return;
        hit.Hit = &collider;
        hit.Object = &collider.Object();
        hits.Add(hit);
    });
    hits.Sort([](const RayHit& a, const RayHit& b) { return a.Distance < b.Distance; });
    return hits;
}

std::optional<RayHit> Physics::Below(const Vector3& point, float length, uint32_t layers) {
    return Nearest(Ray(point, -Vector3::Up), length, layers);
}

std::optional<float> Physics::HeightBelow(const Vector3& point, float length, uint32_t layers) {
    Refresh();
    std::optional<float> highest;
    Ray down(point, -Vector3::Up);
    ForLayers(layers, [&](Collider& collider) {
        if (collider.IsTrigger) return;
        std::optional<float> height = collider.HeightBelow(down, length);
        // The highest of all heights is the one nearest below the point.
        if (height && (!highest || *height > *highest)) highest = height;
    });
    return highest;
}

// --- Triggers

struct Physics::Change {
    Ref<Collider> Trigger, Other;
    bool Enters;

    void Tell() const { // tells both; a handler may destroy either of them
        if (Trigger && Other) EventOf(*Trigger).Fire(*Other);
        if (Trigger && Other) EventOf(*Other).Fire(*Trigger);
    }

private:
    const Handlers<Collider&>& EventOf(const Collider& one) const { return Enters ? one.Entered : one.Left; }
};

void Physics::NoteChanges(Collider& trigger, const std::vector<Collider*>& touching, std::vector<Change>& changes) {
    std::vector<Ref<Collider>>& inside = trigger.inside;
    const auto isOutside = [&](const Ref<Collider>& other) {
        return !other || std::ranges::find(touching, other.Get()) == touching.end();
    };
    // Leavings are noted before the erasing below, which also drops colliders that no longer
    // exist; those get no event.
    for (const Ref<Collider>& other : inside)
        if (other && isOutside(other)) changes.push_back({&trigger, other, false});
    std::erase_if(inside, isOutside);
    for (Collider* other : touching) {
        if (std::ranges::find(inside, Ref<Collider>(other)) != inside.end()) continue;
        inside.push_back(other);
        changes.push_back({&trigger, other, true});
    }
}

namespace {
struct Placed {
    Collider* Of;
    Collider::Box Box;
};
} // namespace

void Physics::RunTriggers() {
    const auto isTrigger = [](const Collider* collider) { return collider->IsTrigger; };
    const auto hasTriggers = [&](const auto& list) { return std::ranges::any_of(list, isTrigger); };
    if (std::ranges::none_of(byLayer, hasTriggers)) return;
    // Static, so that their memory is used again in the next frame. Only colliders whose
    // NoticesTriggers is true get into `others`.
    static std::vector<Placed> triggers, others; // `others` are all colliders that aren't triggers
    triggers.clear();
    others.clear();
    for (const auto& list : byLayer)
        for (Collider* collider : list)
            if (collider->IsTrigger)
                triggers.push_back({collider, collider->WorldBox()});
            else if (collider->NoticesTriggers())
                others.push_back({collider, collider->WorldBox()});

    std::vector<Change> changes;
    std::vector<Collider*> touching;
    for (size_t i = 0; i < triggers.size(); ++i) {
        touching.clear();
        const auto look = [&](const Placed& other) {
            if (Collider::Overlap(triggers[i].Box, other.Box)) touching.push_back(other.Of);
        };
        for (const Placed& other : others) look(other);
        // Triggers also notice each other. The first one of two stores that.
        for (size_t later = i + 1; later < triggers.size(); ++later) look(triggers[later]);
        NoteChanges(*triggers[i].Of, touching, changes);
    }
    // Handlers only run now, since they may add or remove colliders, which would change the lists
    // during the loops above.
    for (const Change& change : changes) change.Tell();
}
