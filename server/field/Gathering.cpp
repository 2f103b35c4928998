// Whoever stands still among herbs or on a tilled field gathers there, step by step, until he goes on or has bad luck.
// Beside water he fishes in the same way once he has asked for it.
#include "engine/TextTools.h"
#include "engine/world/Tilemap.h"
#include "protocol/World.h"
#include "protocol/enums/LifeActions.h"
#include "server/Feature.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
struct Patch {
    const char* Tile;
    int Type, Pose; // LifeStep and LifePose
    int Item;
};
constexpr int NewRice = 2905, Rice = 3021, Herbs = 3022, Fish = 3024; // items
constexpr Patch Patches[] = {{"Herb", LifeStep::Herbs, LifePose::PicksHerbs, Herbs},
                             {"Farming", LifeStep::Field, LifePose::Tills, Rice}};
constexpr Patch Water{"Fishing", LifeStep::Water, LifePose::Fishes, Fish};

// The story wants rice that nobody has had in the bag before.
int FruitOf(const Patch& patch, const Hero& hero, const World& world) {
    return patch.Item == Rice && IsWaitedFor(hero, world, Deed::Get, NewRice) ? NewRice : patch.Item;
}

struct FieldWork {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // who comes back bends down anew
    Spot At;
    uint32_t StepEndsAt = 0;
    bool Fishes = false;
    int64_t StrikesAt = 0; // a second ago, as his last blow had left it
    int Hp = 0;            // a second ago
};

// Since the last second he has struck somebody, or was struck. What only scratches him keeps nobody from reaping, or a
// dog that has followed him would do so for ever.
bool HasFought(const FieldWork& before, const Player& player) {
    constexpr int Scratch = 20; // a part of his life
    const int life = player.Self->Hp, scratch = before.Fishes ? 0 : life / Scratch;
    const bool hasStruck = player.StrikesAt != before.StrikesAt, wasStruck = before.Hp > life + scratch;
    return hasStruck || wasStruck;
}

bool IsOf(const Patch& patch, const MapKind& map, Spot at) {
    const Tile* tile = map.Tiles->TileAt(at.X, at.Y);
    return tile && Contains(tile->Name, patch.Tile);
}

const Patch* PatchAt(const MapKind& map, Spot at) {
    for (const Patch& patch : Patches)
        if (IsOf(patch, map, at)) return &patch;
    return nullptr;
}

bool IsByWater(const MapKind& map, Spot at) {
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
            if ((x != 0 || y != 0) && IsOf(Water, map, {at.X + x, at.Y + y})) return true;
    return false;
}

void Tell(Session& session, int type, int item) {
    SP_LIFE_ACTION_PROCESS news;
    news.i32Type = type;
    news.i32ResultItemIndex = item;
    news.ui32_FieldUnique = session.Playing->Id;
    session.Send(news);
}

void TakePose(GameServer& server, Session& session, int pose) {
    Looks& looks = session.Playing->Self->Of<Looks>();
    if (looks.Gathers == pose) return;
    looks.Gathers = pose;
    SP_LIFE_ACTION news;
    news._ui32FieldUnique = session.Playing->Id;
    news._i32Direction = looks.Faces;
    news._i32Type = pose;
    server.FieldOf(session).TellAbout(news._ui32FieldUnique, news);
}

void BeginToFish(GameServer& server, Session& session, const CP_LIFE_ACTION& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    Looks& looks = hero.Of<Looks>();
    SP_LIFE_ACTION answer;
    answer._ui32FieldUnique = player.Id;
    answer._i32Direction = request._i32Direction;
    answer._i32Type = LifePose::Fishes;
    const bool isSound = request._i32Type == Water.Type && request._i32Direction >= 0 && request._i32Direction < 8;
    if (!isSound || !player.IsAlive() || looks.Mount != 0 || !IsByWater(server.world.Maps.at(hero.Map), hero.At))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else {
        player.Act(); // nobody speaks to him any longer
        hero.Of<FieldWork>() = {.At = hero.At,
                                .StepEndsAt = server.Clock() + LifeStep::Seconds,
                                .Fishes = true,
                                .StrikesAt = player.StrikesAt,
                                .Hp = hero.Hp};
        looks.Faces = request._i32Direction;
        TakePose(server, session, LifePose::Fishes);
    }
    session.Send(answer);
}

// He waits a little before he bends down again.
void Rest(GameServer& server, Session& session) {
    constexpr uint32_t UntilItBegins = 2; // seconds
    const Player& player = *session.Playing;
    Hero& hero = *player.Self;
    hero.Of<FieldWork>() = {
        .At = hero.At, .StepEndsAt = server.Clock() + UntilItBegins, .StrikesAt = player.StrikesAt, .Hp = hero.Hp};
    TakePose(server, session, LifePose::None);
}

// False when his bag is full.
bool Reap(GameServer& server, Player& player, int fruit) {
    constexpr int ForStory = 2; // handfuls at once: all of what it asks for
    return GiveItem(player, server.world.Items.at(fruit), fruit == NewRice ? ForStory : 1);
}

void Gather(GameServer& server, Session& session) {
    constexpr int Failures = 20; // percent
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    FieldWork& own = hero.Of<FieldWork>();
    const Patch* patch = own.Fishes ? &Water : PatchAt(server.world.Maps.at(hero.Map), hero.At);
    const bool isThere = hero.At == own.At && player.IsAlive();
    const bool fishesFromHorse = own.Fishes && hero.Of<Looks>().Mount != 0;
    const bool isBusy = HasFought(own, player) || player.Listens() || fishesFromHorse;
    own.StrikesAt = player.StrikesAt;
    own.Hp = hero.Hp;
    if (!patch || !isThere || isBusy) {
        if (own.Fishes && isThere) Tell(session, LifeStep::Failed, 0); // he'd hold the rod for ever
        return Rest(server, session);
    }
    if (server.Clock() < own.StepEndsAt) return;

    const int fruit = FruitOf(*patch, hero, server.world);
    const bool hasLuck = fruit == NewRice || server.chance.Range(0, 99) >= Failures; // the story never waits for it
    const bool hasBentDown = hero.Of<Looks>().Gathers != LifePose::None; // else the first step only begins now
    if (hasBentDown && !(hasLuck && Reap(server, player, fruit))) {
        Tell(session, LifeStep::Failed, 0);
        return Rest(server, session);
    }
    TakePose(server, session, patch->Pose);
    own.StepEndsAt = server.Clock() + LifeStep::Seconds;
    Tell(session, patch->Type, hasBentDown ? fruit : 0);
}
const Answers<BeginToFish> fishing(Stage::Playing);
const EachSecond gathering(Gather);
} // namespace

} // namespace Server
