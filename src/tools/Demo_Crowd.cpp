// The market of the demo, with people and animals who walk about between its stalls.
#include "art/field/Figure.h"
#include "engine/Random.h"
#include "engine/world/Animator.h"
#include "engine/world/Tilemap.h"
#include "tools/Demo.h"

COMPONENT(DemoCrowd, Component, FIELDS(), ACTIONS())

namespace {
// The market, from the middle outwards: an open space, rows of stalls, houses, and a meadow with trees at its edge.
constexpr int FreeReach = 4, StallsReach = 16, HousesReach = 20, MarketReach = 40; // in tiles from the middle
constexpr float TileSide = 1.5f;
constexpr std::string_view Pavement = "Stone"; // where people walk
std::string_view GroundAt(int x, int y) {
    const int far = std::max(std::abs(x), std::abs(y));
    if (far > HousesReach) return x % 7 == 0 && y % 5 == 0 ? "Grass Tree" : "Grass";
    if (far > StallsReach) return x % 6 == 0 && y % 6 == 0 ? "Earth House" : "Earth";
    if (far < FreeReach || x % 5 != 0 || y % 5 != 0) return Pavement;
    const int lot = (x + 2 * y) / 5 % 4; // the places take turns
    return lot == 0 ? "Stone Jar" : lot == 1 ? "Stone Lantern" : "Stone Stall";
}
bool IsFree(const Vector3& place) {
    const auto tile = [](float at, float by) { return static_cast<int>(std::floor(at / TileSide + by)); };
    for (const float right : {-0.4f, 0.4f})
        for (const float up : {-0.4f, 0.4f})
            if (GroundAt(tile(place.X, right), tile(place.Z, up)) != Pavement) return false;
    return true;
}
// The crowd stays between the stalls and leaves the middle to the player.
constexpr float CrowdReach = 22;
Vector3 PlaceNear(const Vector3& from, float reach) {
    constexpr float Free = 5;
    constexpr int Tries = 50;
    const auto near = [=](float at) { return std::clamp(at + Random::Range(-reach, reach), -CrowdReach, CrowdReach); };
    for (int i = 0; i < Tries; ++i)
        if (const Vector3 place{near(from.X), 0, near(from.Z)};
            Vector3::Distance(place, {}) > Free && IsFree(place) && IsFree((place + from) * 0.5f))
            return place;
    return from;
}
} // namespace

void DemoCrowd::Created() {
    static const char* const beasts[] = {"삽살개", "Rooster", "Pig"};
    const Ref<Tilemap> ground = SceneObject::Create("Ground", &Object())->AddComponent<Tilemap>();
    ground->Object().SetPosition({-MarketReach * TileSide, 0, -MarketReach * TileSide});
    ground->IsSeen = true;
    constexpr int Side = 2 * MarketReach + 1;
    ground->SetBounds({0, 0, Side, Side});
    for (int y = 0; y < Side; ++y)
        for (int x = 0; x < Side; ++x)
            ground->SetLook(x, y, TileLookName::Named(GroundAt(x - MarketReach, y - MarketReach)));
    constexpr int Walkers = 130; // every tenth is an animal; the one after it has a name
    for (int i = 0; i < Walkers; ++i) {
        Ref<SceneObject> object = SceneObject::Create("Walker", &Object());
        auto figure = object->AddComponent<Figure>();
        if (i % 10 == 0)
            figure->Show(Figure::Kind::Monster, beasts[i / 10 % 3]);
        else
            figure->Show(Figure::Kind::Person, fmt::format("villager_{}", i));
        if (i % 10 == 1) figure->Label = "홍길동 " + std::to_string(i);
        object->AddComponent<Animator>();
        object->SetPosition(PlaceNear({}, CrowdReach));
        walkers.Add({object, object->Position()});
    }
}

void DemoCrowd::Step() {
    constexpr float GoesOn = 0.01f; // the chance that somebody who stands walks on in this frame
    constexpr float Stroll = 4, Speed = 2.6f;
    for (Walker& walker : walkers) {
        Vector3 place = walker.Object->Position();
        bool there = Vector3::Distance(place, walker.Target) < 0.1f;
        Ref<Animator> animator = walker.Object->GetComponent<Animator>();
        if (there) {
            if (Random::Value() > GoesOn) {
                if (!animator->IsInOrGoingTo("Stand")) animator->Play("Stand");
                continue;
            }
            walker.Target = PlaceNear(place, Stroll);
        }
        if (!animator->IsInOrGoingTo("Run")) animator->Play("Run");
        walker.Object->LookAt(walker.Target);
        walker.Object->SetPosition(Vector3::MoveTowards(place, walker.Target, Speed * Clock::FrameTime()));
    }
}
