// People and clans that nobody plays, so that lists have somebody in them.
#pragma once

#include <cstdint>

namespace Server::Invented {

inline constexpr const char* People[] = {"무영", "설화",     "청하", "백운",     "월향",
                                         "적송", "달빛검객", "청풍", "백호랑이", "새벽별"};

struct Clan {
    uint32_t Unique;
    const char *Name, *Master;
};
// They fight for the castles.
inline constexpr Clan Clans[] = {
    {901, "현무회", People[0]}, {902, "백호단", People[1]}, {903, "주작대", People[2]}, {900, "청룡문", People[3]}};
inline constexpr const Clan &OwnerOfCastle = Clans[3], &OwnerOfServersCastle = Clans[0]; // until somebody wins it
constexpr int Attackers = 3; // the first ones, who want the castle of the server

constexpr int64_t TaxRubies = 12'450, TaxCoins = 48'230'000; // that have come in by the start

} // namespace Server::Invented
