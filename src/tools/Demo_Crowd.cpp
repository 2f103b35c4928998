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
char TileAt(int x, int y) {
    const int far = std::max(std::abs(x), std::abs(y));
    if (far > HousesReach) return x % 7 == 0 && y % 5 == 0 ? 't' : '.';
    if (far > StallsReach) return x % 6 == 0 && y % 6 == 0 ? 'H' : '=';
    if (far < FreeReach || x % 5 != 0 || y % 5 != 0) return ':';
    const int lot = (x + 2 * y) / 5 % 4; // the places take turns
    return lot == 0 ? 'J' : lot == 1 ? 'L' : 'S';
}
std::string Market() {
    std::string text = fmt::format("bounds 0 0 {0} {0}\n", 2 * MarketReach + 1) +
                       "tile . Grass\ntile t Grass Tree\ntile = Earth\ntile H Earth House\ntile : Stone\n"
                       "tile J Stone Jar\ntile L Stone Lantern\ntile S Stone Stall\nrows\n";
    for (int y = MarketReach; y >= -MarketReach; --y) {
        for (int x = -MarketReach; x <= MarketReach; ++x) text += TileAt(x, y);
        text += '\n';
    }
    return text;
}
bool IsFree(const Vector3& place) {
    const auto tile = [](float at, float by) { return static_cast<int>(std::floor(at / TileSide + by)); };
    for (const float right : {-0.4f, 0.4f})
        for (const float up : {-0.4f, 0.4f})
            if (TileAt(tile(place.X, right), tile(place.Z, up)) != ':') return false;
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
    ground->Read(Market());
    ground->IsSeen = true;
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
