// Whoever stands still among herbs or on a tilled field gathers there, step by step, until he goes on or has bad luck.
#include "engine/TextTools.h"
#include "engine/world/Tilemap.h"
#include "protocol/World.h"
#include "server/Feature.h"
#include "server/field/Looks.h"

namespace Server {

namespace {
struct Patch {
    const char* Tile;
    int Type, Pose; // of the messages, and of who is seen at it
    int Item;
};
constexpr Patch Patches[] = {{"Herb", 3, 7, 3022}, {"Farming", 4, 6, 3021}};

struct FieldWork {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // who comes back bends down anew
    Spot At;
    uint32_t StepEndsAt = 0;
};

const Patch* PatchAt(const MapKind& map, Spot at) {
    const Tile* tile = map.Tiles->TileAt(at.X, at.Y);
    for (const Patch& patch : Patches)
        if (tile && Contains(tile->Name, patch.Tile)) return &patch;
    return nullptr;
}

void Tell(Session& session, int type, int item) {
    SP_LIFE_ACTION_PROCESS news;
    news.i32Type = type;
    news.i32ResultItemIndex = item;
    news.ui32_FieldUnique = session.Playing->Id;
    session.Send(news);
}

void Gather(GameServer& server, Session& session) {
    constexpr uint32_t UntilItBegins = 5, Step = 10; // seconds; clients show a step for so long
    constexpr int Failed = 100, Failures = 20;       // percent
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    FieldWork& own = hero.Of<FieldWork>();
    int& pose = hero.Of<Looks>().Gathers;
    const Patch* patch = PatchAt(server.world.Maps.at(hero.Map), hero.At);
    const uint32_t now = server.Clock();
    const auto rest = [&] {
        own = {hero.At, now + UntilItBegins};
        pose = 0;
    };
    if (!patch || hero.At != own.At || !player.IsAlive() || player.Now < player.StrikesAt) return rest();
    if (now < own.StepEndsAt) return;
    const bool isDone = pose != 0;
    if (isDone && (server.chance.Range(0, 99) < Failures || !GiveItem(player, server.world.Items.at(patch->Item), 1))) {
        Tell(session, Failed, 0);
        return rest();
    }
    pose = patch->Pose;
    own.StepEndsAt = now + Step;
    Tell(session, patch->Type, isDone ? patch->Item : 0);
}
const EachSecond gathering(Gather);
} // namespace

} // namespace Server
