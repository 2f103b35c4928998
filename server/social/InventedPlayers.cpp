#include "server/social/InventedPlayers.h"

#include "protocol/enums/GameState.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/field/Ways.h"

namespace Server {

namespace {
constexpr const char* Names[] = {"장산곶매", "흑풍대인", "설화",   "만득이", "돌쇠",       "비단구렁이", "백두산포수",
                                 "청사초롱", "칠복이",   "은장도", "곰방대", "나루터귀신", "무명",       "꽃분이"};
// Each ranked person is in the next of these clans; null: in none.
constexpr const Invented::Clan* ClansInTurn[] = {&Invented::DragonClan, &Invented::TortoiseClan, &Invented::TigerClan,
                                                 nullptr};
constexpr uint32_t FirstUnique = 900'001;
static_assert(std::size(Names) == RankedPeople && std::size(Invented::People) == OtherPeople);
} // namespace

Contender RankedPerson(int i) {
    const Invented::Clan* clan = ClansInTurn[static_cast<size_t>(i) % std::size(ClansInTurn)];
    const int job = i % ClassCount + 1; // each person has the next one
    return {FirstUnique + static_cast<uint32_t>(i), Names[i], job, clan ? clan->Name : "",
            clan ? NumberOf(clan->Banner) : 0};
}
Contender OtherPerson(int i) {
    const Invented::Clan& clan = Invented::ClanOf(i);
    return {FirstUnique + static_cast<uint32_t>(RankedPeople + i), Invented::People[i], Invented::JobOf(i), clan.Name,
            NumberOf(clan.Banner)};
}
int SideOfClan(std::string_view clan) {
    using enum PCPartisan_2914K;
    if (clan.empty()) return static_cast<int>(Neutrality);
    const bool isSapa = clan == Invented::BirdClan.Name || clan == Invented::DragonClan.Name;
    return static_cast<int>(isSapa ? Sapa : Jeongpa);
}

uint32_t LeftAt(int person, uint32_t now) {
    return IsOnline(person) ? now : now - static_cast<uint32_t>(person + 1) * Days::Hour;
}
Spot LastSeen(int person) {
    constexpr Spot places[] = {{118, 60}, {40, 50}, {60, 30}};
    static_assert(std::size(places) * EachOnline == SeenApart);
    return places[static_cast<size_t>(person / EachOnline) % std::size(places)];
}

// Whether others can't follow him where he is, since they couldn't leave it: that is so on a visit, and where an order
// has taken him to the ground of one.
static bool IsVisitOnly(const World& world, const Hero& hero) {
    return hero.Dungeon.Place || world.Maps.at(hero.Map).Exits.Empty();
}

// The price for going to a player. Invented ones can always be followed, to the place where they were last seen.
int PayWayTo(GameServer& server, Session& session, uint32_t who, int price) {
    const Session* other = server.SessionOf(who);
    const bool isAway = other ? other->At != Stage::Playing || IsVisitOnly(server.world, *other->Playing->Self)
                              : who < FirstUnique || who >= FirstUnique + RankedPeople + OtherPeople;
    if (isAway || !MayBeLed(*session.Playing, server.world)) return ENUM_ALL_ERROR_WARP_FAILED_ERROR;
    return Pay(*session.Playing, Currency::Diamonds, price) ? SUCCESS : ENUM_ALL_ERROR_WARP_MONEY_ERROR;
}
void GoTo(GameServer& server, Session& session, uint32_t who) {
    if (const Session* other = server.SessionOf(who))
        server.LoadMap(session, other->Playing->Self->Map, other->Playing->Self->At);
    else
        server.LoadMap(session, OpenField, LastSeen(static_cast<int>(who - FirstUnique)));
}

} // namespace Server
