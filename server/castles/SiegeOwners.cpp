// When this server's castle is fought for, which clans hold and want it, and by which numbers they are known. What
// players ask and order is in Siege.cpp.
#include "protocol/Limits.h"
#include "server/ForTrying.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

using Days::Minute, Days::Hour, Days::Day;

// --- When it is fought for

uint32_t NextWar(uint32_t clock) {
    constexpr uint32_t Each = 30 * Minute;
    return (clock / Each + 1) * Each;
}
uint32_t NextBattleFor(int castle, uint32_t clock) {
    constexpr uint32_t AfterWars = 15 * Minute; // when fights for strong points begin
    const uint32_t later = castle == OlderCastle::Main ? 0 : AfterWars;
    return NextWar(clock - later) + later;
}
uint32_t StartOf(const Siege& siege) {
    constexpr uint32_t Moment = 10; // where all is only tried out, nobody waits for the next half hour
    return ForTrying::IsWorldReady ? siege.DeclaredAt + Moment : NextWar(siege.DeclaredAt + LastDeclaration);
}
uint32_t FirstDefence(const Siege& siege) {
    return ForTrying::IsWorldReady ? siege.DeclaredAt + TimeToRecruit() + WaitForWar : StartOf(siege) + Day;
}
uint32_t NextDefence(const Siege& siege, uint32_t clock) {
    uint32_t start = FirstDefence(siege);
    while (start + WarLasts <= clock || siege.DefendedOn == Days::OfPlayers(start)) start += Day;
    return start;
}
uint32_t SecondsToWar(GameServer& server, Hero& hero) {
    const uint32_t now = server.Clock();
    const Siege& siege = SiegeOf(server, hero);
    const auto until = [now](uint32_t start) { return start > now ? start - now : 0; };
    if (IsWarFought(server, hero.Channel)) return 0;
    if (Wants(server, siege)) return until(StartOf(siege));
    const auto owner = PlayedClan(server, OwnerOn(server, hero.Channel).Clan);
    const auto master = owner ? PlayedMaster(server, *owner) : nullptr;
    const uint32_t next = NextWar(now);
    const bool isDefended = // it is attacked at the hour that belongs to its owner
        master && (ForTrying::IsWorldReady || !BeginsByItself(server, hero.Channel, next));
    // without such an hour the war waits until somebody comes to defend it
    return until(isDefended ? NextDefence(master->Of<Siege>(), now) : next);
}

// --- What a clan has of it

void Siege::CountDefence() {
    ++Defences;
    Gold += TextData_CastleInfo::DefenceGold;
    Coins += TextData_CastleInfo::DefenceCoins;
}
void Siege::SettleDays(uint32_t now) {
    constexpr uint32_t Longest = Hour; // by then any war of that day is over
    uint32_t start = FirstDefence(*this) + static_cast<uint32_t>(DaysOver) * Day;
    for (; start + Longest <= now; start += Day) {
        ++DaysOver;
        if (DefendedOn != Days::OfPlayers(start)) CountDefence();
    }
}
Funds Siege::GiveUp() {
    DeclaredAt = 0;
    IsUndecided = false;
    return {std::exchange(Paid, 0), std::exchange(PaidRubies, 0)};
}
Funds PaidBack(Funds paid) {
    const auto back = [](int64_t sum) { return sum - sum * Limits::LostOfDeclaration / 100; };
    return {back(paid.Coins), back(paid.Rubies)};
}
bool Holds(const GameServer& server, const Siege& siege) {
    return siege.DeclaredAt != 0 && !siege.IsUndecided && server.Clock() >= StartOf(siege);
}
bool Wants(const GameServer& server, const Siege& siege) {
    return siege.DeclaredAt != 0 && !Holds(server, siege);
}
static const EachNewMaster siegePassesOn([](GameServer& server, Hero& from, Clan& clan, Hero* to) {
    const Siege siege = std::exchange(from.Of<Siege>(), {});
    if (to)
        to->Of<Siege>() = siege;
    else if (Wants(server, siege))
        clan.Give({siege.Paid, siege.PaidRubies});
});

// --- Clans and their numbers

std::shared_ptr<Clan> PlayedClan(const GameServer& server, uint32_t clan) {
    const auto found = server.ClanOf(clan);
    return found && PlayedMaster(server, *found) ? found : nullptr;
}
const Invented::Clan* InventedClan(uint32_t clan) {
    const auto* found = std::ranges::find(Invented::Clans, clan, &Invented::Clan::Unique);
    return found == std::end(Invented::Clans) ? nullptr : found;
}
std::string NameOfClan(const GameServer& server, uint32_t unique) {
    if (const auto clan = server.ClanOf(unique)) return clan->Name;
    const Invented::Clan* invented = InventedClan(unique);
    return invented ? invented->Name : "";
}
Hero& MasterOf(const GameServer& server, Hero& hero) {
    const auto master = hero.OwnClan ? PlayedMaster(server, *hero.OwnClan) : nullptr;
    return master ? *master : hero;
}
const Siege& SiegeOf(const GameServer& server, Hero& hero) {
    return MasterOf(server, hero).Of<Siege>();
}
uint32_t BannerOf(const GameServer& server, const Clan& clan) {
    if (!PlayedMaster(server, clan))
        for (const Invented::Clan& invented : Invented::Clans)
            if (clan.Name == invented.Name) return invented.Unique;
    return clan.Unique;
}
uint32_t BannerOf(const GameServer& server, const Hero& hero) {
    return hero.OwnClan ? BannerOf(server, *hero.OwnClan) : 0;
}
uint32_t AsSeenBy(const GameServer& server, const Hero& hero, uint32_t banner) {
    return banner != 0 && banner == BannerOf(server, hero) ? hero.OwnClan->Unique : banner;
}

// --- Who holds the castle, and who wants it

namespace {
struct CastleLords { // the last invented clan that has won the castle, by server of the list
    std::map<int, uint32_t> Clans;
};
const Invented::Clan& LordsOn(const GameServer& server, int channel) {
    const auto& lords = server.accounts.Common.Of<CastleLords>().Clans;
    const auto held = lords.find(channel);
    const Invented::Clan* winner = held == lords.end() ? nullptr : InventedClan(held->second);
    return winner ? *winner : Invented::OwnerOfCastle;
}
} // namespace
CastleOwner OwnerOn(const GameServer& server, int channel) {
    for (const auto& [clan, master] : LedClansOn(server, channel))
        if (const Siege& siege = master->Of<Siege>(); Holds(server, siege))
            return {clan->Unique, clan->Name, master->Name, clan->Mark, siege.Defences};
    const Invented::Clan& lords = LordsOn(server, channel);
    return {lords.Unique, lords.Name, lords.Master, MarkOfInvented(lords.Name)};
}
void PassToInvented(const GameServer& server, int channel, uint32_t clan) {
    server.accounts.Common.Of<CastleLords>().Clans[channel] = clan;
}
std::array<const Invented::Clan*, Invented::Attackers> AssailantsOn(const GameServer& server, int channel) {
    const Invented::Clan& lords = LordsOn(server, channel);
    std::array<const Invented::Clan*, Invented::Attackers> clans{};
    size_t place = 0;
    if (OwnerOn(server, channel).Clan != lords.Unique) clans[place++] = &lords; // clans that have lost it want it back
    for (const Invented::Clan& clan : Invented::Clans)
        if (&clan != &lords && place < clans.size()) clans[place++] = &clan;
    return clans;
}
bool IsAssailant(const GameServer& server, int channel, uint32_t clan) {
    return std::ranges::any_of(AssailantsOn(server, channel), [&](const auto* one) { return one->Unique == clan; });
}

} // namespace Server
