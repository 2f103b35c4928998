// People and clans that nobody plays, so that lists have somebody in them.
#pragma once

#include "protocol/ClassMask.h"
#include "server/ForTrying.h"
#include "server/clans/ClanBanner.h"

#include <algorithm>
#include <cstdint>
#include <iterator>

namespace Server::Invented {

// The first four lead the clans below, and the others are in one of them: see ClanOf.
inline constexpr const char* People[] = {
    "무영", "설화", "청하", "백운",     "월향",   "적송", "초연", "청풍",   "백호랑이", "새벽별", "서린",
    "도현", "가람", "무진", "달빛검객", "하랑",   "단비", "태산", "이슬비", "바람꽃",   "소월",   "한별",
    "두루", "미르", "버들", "갈대소리", "은여울", "해솔", "늘봄", "온누리", "마루한",   "별하"};
// Members of clans whom nobody plays have numbers from this one on; characters of players count from 1.
inline constexpr uint32_t FirstMember = 900'000'000;
constexpr int JobOf(int person) {
    return person * 2 % ClassCount + 1;
}
constexpr int GenderOf(int person) { // men and women in turn
    return person % 2;
}

// The numbers of clans that nobody plays, these and those in castles/Allies.cpp. Clans of players get others.
inline constexpr uint32_t FirstBanner = 900, LastBanner = 999;
struct Clan {
    ClanBanner Banner;
    const char *Name, *Master;
};
// The clans that fight for the castles. Players can join clans with the same names and masters, see Clan::First, whose
// Unique is another number.
inline constexpr Clan Clans[] = {
    {ClanBanner{901}, "현무회", People[0]},
    {ClanBanner{902}, "백호단", People[1]},
    {ClanBanner{903}, "주작대", People[2]},
    {ClanBanner{900}, "청룡문", People[3]},
};
inline constexpr const Clan &TortoiseClan = Clans[0], &TigerClan = Clans[1], &BirdClan = Clans[2],
                            &DragonClan = Clans[3];
// Every fourth person is of the same clan.
constexpr const Clan& ClanOf(int person) {
    return Clans[static_cast<size_t>(person) % std::size(Clans)];
}
// The other way round: the people of a clan, from 0 on, which is its master.
constexpr int PersonOf(const Clan& clan, int number) {
    const auto* place = std::ranges::find(Clans, clan.Banner, &Clan::Banner);
    return static_cast<int>(place - Clans) + number * static_cast<int>(std::size(Clans));
}
// the first owners of both castles
inline constexpr const Clan &OwnerOfCastle = DragonClan, &OwnerOfCapital = TortoiseClan;
// how many of them want the server's castle: all but its owner
constexpr int Attackers = static_cast<int>(std::size(Clans)) - 1;
// People of other servers, and a clan of each of those servers.
inline constexpr const char* PeopleElsewhere[] = {"흑월",   "비연",   "철심", "백랑", "소하",   "청학",
                                                  "은하랑", "천둥벌", "매향", "무흔", "하늬비", "솔바람"};
inline constexpr const char* ClansElsewhere[] = {"금강회", "천마단", "해동문", "무학당"};

// The taxes that a castle has already brought when the server starts.
inline int64_t TaxRubies() {
    return ForTrying::IsWorldReady ? 12'450 : 120;
}
inline int64_t TaxCoins() {
    return ForTrying::IsWorldReady ? 48'230'000 : 480'000;
}

} // namespace Server::Invented
