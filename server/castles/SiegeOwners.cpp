// Which clans hold and want this server's castle, and what they have of it. What can be ordered there is in Siege.cpp.
#include "protocol/Limits.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

// --- What a clan has of it

const Siege& SiegeOf(const GameServer& server, Hero& hero) {
    return MasterOf(server, hero).Of<Siege>();
}
void Siege::CountDefences(uint32_t number) {
    constexpr int64_t Coins = TextData_CastleInfo::DefenceCoins, Gold = TextData_CastleInfo::DefenceGold;
    Defences += static_cast<int>(number);
    Earned += {number * Coins, number * Gold};
}
void Siege::Win() {
    Stands = Standing::Holds;
    Defences = 0;
    Daily = {.First = TimesOf(*this).FirstDefence};
}
void Siege::Withstand(uint32_t war) {
    const uint32_t endOfDay = Days::StartForPlayers(Days::OfPlayers(war) + 1) - 1;
    const uint32_t days = Daily.Count(Daily.BegunBy(endOfDay));
    CountDefences(std::max(days, 1u)); // a second war on one day counts, too
}
void Siege::SettleDays(uint32_t now) {
    CountDefences(Daily.Count(Daily.EndedBy(now, Days::Hour)));
}
Funds Siege::GiveUp() {
    Stands = Standing::None;
    DeclaredAt = 0;
    return std::exchange(Paid, {});
}
// Older servers have saved a flag in place of Stands, which only meant something after a declaration.
void Siege::ReadOlder(const Json& from) {
    if (from.Has("Stands")) return;
    Paid = {from["Paid"].Long(), from["PaidRubies"].Long()};
    Earned = {from["Coins"].Long(Earned.Coins), from["Gold"].Long(Earned.Rubies)};
    if (DeclaredAt == 0) return;
    const bool isUndecided = from["IsUndecided"].Bool() || from["IsFought"].Bool();
    Stands = isUndecided ? Standing::Wants : Standing::Holds;
    if (isUndecided) return;
    Daily = {TimesOf(*this).FirstDefence, static_cast<uint32_t>(from["DaysOver"].Int(Defences))};
    const auto defendedOn = static_cast<uint32_t>(from["DefendedOn"].Long());
    if (Days::OfPlayers(Daily.StartOf(Daily.Counted)) == defendedOn) ++Daily.Counted;
}
Funds PaidBack(Funds paid) {
    const auto back = [](int64_t sum) { return sum - sum * Limits::LostOfDeclaration / 100; };
    return {back(paid.Coins), back(paid.Rubies)};
}
static const EachNewMaster siegePassesOn([](GameServer&, Hero& from, Clan& clan, Hero* to) {
    const Siege siege = std::exchange(from.Of<Siege>(), {});
    if (to)
        to->Of<Siege>() = siege;
    else if (siege.Wants())
        clan.Give(siege.Paid);
});

// --- Who holds the castle, and who wants it

namespace {
struct CastleLords { // the banner of the last invented clan that has won the castle, by server of the list
    std::map<int, ClanBanner> Clans;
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
        if (const Siege& siege = master->Of<Siege>(); siege.Holds())
            return {clan->Banner(), clan->Name, master->Name, clan->Mark, siege.Defences};
    const Invented::Clan& lords = LordsOn(server, channel);
    return {lords.Banner, lords.Name, lords.Master, MarkOfInvented(lords.Name)};
}
void PassToInvented(const GameServer& server, int channel, ClanBanner banner) {
    server.accounts.Common.Of<CastleLords>().Clans[channel] = banner;
}
std::array<const Invented::Clan*, Invented::Attackers> AssailantsOn(const GameServer& server, int channel) {
    const Invented::Clan& lords = LordsOn(server, channel);
    std::array<const Invented::Clan*, Invented::Attackers> clans{};
    size_t place = 0;
    if (OwnerOn(server, channel).Banner != lords.Banner)
        clans[place++] = &lords; // clans that have lost it want it back
    for (const Invented::Clan& clan : Invented::Clans)
        if (&clan != &lords && place < clans.size()) clans[place++] = &clan;
    return clans;
}
bool IsAssailant(const GameServer& server, int channel, ClanBanner banner) {
    return std::ranges::any_of(AssailantsOn(server, channel), [&](const auto* one) { return one->Banner == banner; });
}

} // namespace Server
