// Gathering. A player who stands still among herbs or on a tilled field gathers there, until he goes on or has bad
// luck. Beside water he fishes in the same way, once he has asked for it.
#include "engine/world/Tilemap.h"
#include "protocol/LifeWorks.h"
#include "protocol/World.h"
#include "server/Feature.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
constexpr const LifeWork* Fishing = FindWork(&LifeWork::Step, LifeStep::Water);

struct FieldWork {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // after signing in again he begins anew
    Spot At;
    bool IsAtWork = false;   // false: he rests, so there is nothing to reap when this step ends
    uint32_t StepEndsAt = 0; // of the work or the rest
    bool Fishes = false;
    Player::Blows Blows; // the last ones of a second ago
    int Hp = 0;          // his life of a second ago
};

// Whether he has struck somebody or was struck in the last second. Small scratches don't count while he reaps, or a dog
// that follows him could keep him from it for ever.
bool HasFought(const FieldWork& before, const Player& player) {
    constexpr int Scratch = 20; // a wound of less than a twentieth of his life
    const Player::Blows& blows = player.LastBlows;
    const int life = player.Self->Hp, scratch = before.Fishes ? 0 : life / Scratch;
    const bool hasStruck = blows.Given != before.Blows.Given, isWounded = before.Hp > life + scratch;
    const bool wasStruck = before.Fishes && blows.Taken != before.Blows.Taken; // even if his shield has taken it all
    return hasStruck || isWounded || wasStruck;
}

const LifeWork* WorkAt(const MapKind& map, Spot at) {
    const Tile* tile = map.Tiles->TileAt(at.X, at.Y);
    return tile ? WorkOnTile(tile->Name) : nullptr;
}

bool IsByWater(const MapKind& map, Spot at) {
    for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
            if ((x != 0 || y != 0) && WorkAt(map, {at.X + x, at.Y + y}) == Fishing) return true;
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

void BeginStep(GameServer& server, Player& player, bool fishes) {
    Hero& hero = *player.Self;
    hero.Of<FieldWork>() = {.At = hero.At,
                            .IsAtWork = true,
                            .StepEndsAt = server.Clock() + LifeStep::Seconds,
                            .Fishes = fishes,
                            .Blows = player.LastBlows,
                            .Hp = hero.Hp};
}

void BeginToFish(GameServer& server, Session& session, const CP_LIFE_ACTION& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    Looks& looks = hero.Of<Looks>();
    SP_LIFE_ACTION answer;
    answer._ui32FieldUnique = player.Id;
    answer._i32Direction = request._i32Direction;
    answer._i32Type = LifePose::Fishes;
    const bool isSound = request._i32Type == Fishing->Step && request._i32Direction >= 0 && request._i32Direction < 8;
    if (!isSound || !player.IsAlive() || looks.Mount != 0 || !IsByWater(server.world.Maps.at(hero.Map), hero.At))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else {
        player.Act(); // this ends a talk of the story
        constexpr bool Fishes = true;
        BeginStep(server, player, Fishes);
        looks.Faces = request._i32Direction;
        TakePose(server, session, LifePose::Fishes);
    }
    session.Send(answer);
}

// Ends the present step. He begins again after a moment.
void Rest(GameServer& server, Session& session) {
    constexpr uint32_t UntilItBegins = 2; // seconds
    const Player& player = *session.Playing;
    Hero& hero = *player.Self;
    hero.Of<FieldWork>() = {
        .At = hero.At, .StepEndsAt = server.Clock() + UntilItBegins, .Blows = player.LastBlows, .Hp = hero.Hp};
    TakePose(server, session, LifePose::None);
}

// Gives him what he has gathered. False when his bag is full.
bool Reap(GameServer& server, Player& player, int fruit) {
    if (!HasRoomForAll(*player.Self, server.world, {{fruit, 1}})) return false;
    HandLoot(player, server.world.Items.at(fruit), 1);
    return true;
}

void Gather(GameServer& server, Session& session) {
    constexpr double Luck = 0.8; // how often a step succeeds
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    FieldWork& own = hero.Of<FieldWork>();
    const LifeWork* work = own.Fishes ? Fishing : WorkAt(server.world.Maps.at(hero.Map), hero.At);
    const bool isThere = hero.At == own.At && player.IsAlive();
    const bool fishesFromHorse = own.Fishes && hero.Of<Looks>().Mount != 0;
    const bool isBusy = HasFought(own, player) || fishesFromHorse;
    own.Blows = player.LastBlows;
    own.Hp = hero.Hp;
    if (!work || !isThere || isBusy) {
        // otherwise the client would go on showing him at work
        if (own.IsAtWork && isThere) Tell(session, LifeStep::Failed, 0);
        return Rest(server, session);
    }
    if (server.Clock() < own.StepEndsAt) return;

    const bool hasLuck = player.DrawTry(Luck, 100).IsSuccess;
    const bool reaps = own.IsAtWork; // otherwise he only begins now
    if (reaps && !(hasLuck && Reap(server, player, work->Item))) {
        Tell(session, LifeStep::Failed, 0);
        return Rest(server, session);
    }
    TakePose(server, session, work->Pose);
    BeginStep(server, player, own.Fishes);
    Tell(session, work->Step, reaps ? work->Item : 0);
}
const Answers<BeginToFish> fishing(Stage::Playing);
const EachSecond gathering(Gather);
} // namespace

} // namespace Server
