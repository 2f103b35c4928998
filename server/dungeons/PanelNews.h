// What the client's panel of a visit is told. Each type of place has functions of its own for that, and its Course
// names them. They are in PlaceNews.cpp, or beside the rest of their type in the files that are named here.
#pragma once

#include "server/dungeons/Places.h"

namespace Server::Places {

struct PanelNews {
    PanelNews(GameServer& gameServer, Session& player, Moment now);

    // --- How the visit stands
    GameServer& server;
    Session& session;
    const Moment moment;
    Hero& hero;
    const Visit& visit;
    Standing standing{};
    int needed = 0, kills = 0; // kills: of the needed ones. The boss is the last one, and others only count up to him
    uint32_t seconds = 0, pause = 0; // how many are left of the visit, and of a pause
    bool tellsEnd = false, tellsVictory = false;

    // --- What the panel is told before the map is loaded
    void TellTimeInTower(); // Tower.cpp
    void TellTimeInClanDungeon();
    void TellTimeInClanRaid();
    void TellGathering(); // BossRaids.cpp
    void TellBattle();

    // --- How the visit goes
    void TellDailyDungeon();
    void TellPartyDungeon();
    void TellTowerFloor(); // Tower.cpp
    void TellSharedGauge();
    void TellLawlessScore();
    void TellClanRaid();
    void TellBossRaid(); // BossRaids.cpp
    void TellDamage();   // DamageContest.cpp
    void TellWaves();    // WaveDungeon.cpp
    void TellClanContest();
    void TellHunt();
    void TellCastleRanking();
    void TellForsakenLand();

private:
    void ShowBoss();
    void TellTimeLeft(uint32_t left) const;
};

} // namespace Server::Places
