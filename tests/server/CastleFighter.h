// Somebody in a war for a castle, as the owner of one, for his clan, or hired by another.
#pragma once

#include "Wanderer.h"
#include "protocol/WarsAhead.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "server/castles/Siege.h"

enum { NotYet = 2, OnlyFighters = 4 }; // why somebody can't go there
constexpr int InnerCourt = 1;          // where he can go beside where he is needed
enum { SouthGate = 990, InnerGate = 993, Tiger = 996, Signboard = 998 };

class CastleFighter : public Wanderer {
public:
    using Wanderer::Wanderer;

    int Ask(int type, int64_t value = 0, uint32_t clan = 0, int castle = 1) {
        CP_CastleProcess request;
        request._i32Type = type;
        request._i32CastleIndex = castle;
        request._i64Value1 = value;
        request._i32Value3 = clan;
        Send(request);
        return int{Await<SP_CastleProcess>()->_i32Result};
    }
    // Whom the castle's owner has raised, each by one level.
    bool Raises(std::initializer_list<int> defenders) {
        return std::ranges::all_of(defenders, [this](int defender) {
            CP_CastleProcess request;
            request._i32Type = CastleAction::RaiseDefender;
            request._i32CastleIndex = 1;
            request._i32Value2 = defender;
            Send(request);
            return Await<SP_CastleProcess>()->_i32Result == SUCCESS;
        });
    }
    int LifeOf(int npc, Spot from) { // before the first blow; 0 when nobody like that is there
        if (!GoTo(Server::CastleMap, from)) return 0;
        server.Pass(1100); // since the last blow
        const uint32_t id = Nearest(npc);
        if (id == 0 || (npc != SouthGate && !WalkNear(id))) return 0; // nobody gets nearer to a gate
        const int before = All<SP_Attack>().Count();
        Strike(id);
        Settle();
        int life = 0;
        for (const SP_UpdateHP_MP_NPC& news : All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == id) life = news.iCurHP;
        const auto& blows = All<SP_Attack>();
        for (int i = before; i < blows.Count(); ++i)
            if (blows[i].dwFieldUnique_Target == id)
                for (int hit = 0; hit < 5; ++hit)
                    life += static_cast<int>(blows[i]._ui32Damage[hit] + blows[i].ui32ExtraDamage[hit]);
        return life;
    }
    bool Fells(int npc, Spot from) {
        if (!GoTo(Server::CastleMap, from)) return false;
        const uint32_t id = Nearest(npc);
        for (int blows = 0; blows < 300 && id != 0 && !IsDead(id); ++blows) {
            Strike(id);
            server.Pass(600);
            Settle();
        }
        return IsDead(id);
    }
    bool FellsHere(int npc) { return Wanderer::Fells(Nearest(npc)); } // one of those that he sees
    // Whether that was told since the last time.
    bool Hears(Siege_State event, const std::string& clan = "") {
        Settle();
        const auto& news = All<SP_CASTLE_UICON>();
        const bool isTold = std::ranges::any_of(news.begin() + heard, news.end(), [&](const SP_CASTLE_UICON& one) {
            return one.iCastleType == static_cast<int>(event) && (clan.empty() || one._strGuildName.Text() == clan);
        });
        heard = news.Count();
        return isTold;
    }
    uint32_t SecondsToWar() {
        Send(CP_CastleInfo());
        return LastOf(1)._ui32RemainBattleSecond;
    }
    uint32_t NextWarAt(int castle) { // in the list of those in which he can take part; 0 none
        Settle();
        uint32_t start = 0;
        const List<SP_WARS_AHEAD> told = All<SP_WARS_AHEAD>();
        for (int i = 0; !told.Empty() && i < told.Last().stWars.Count(); ++i)
            if (told.Last().stWars[i].i32Castle == castle) start = told.Last().stWars[i].ui32Start;
        return start;
    }
    void AwaitWar(int castle = 1) { // the next one that begins by itself
        const int later = castle == 1 ? 0 : static_cast<int>(NextWarAt(castle) - NextWarAt(1));
        server.Pass((static_cast<int>(SecondsToWar()) + later + 1) * 1000);
    }
    uint32_t OwnerOfCastle() {
        Send(CP_CastleInfo());
        return OwnerOf(1);
    }
    uint32_t OwnerOf(int castle) { return LastOf(castle)._ui32GuildUnique; } // without asking
    int64_t TaxesOf(int castle) {
        Send(CP_CastleInfo());
        return LastOf(castle)._iWinRewardMoney;
    }

private:
    // What he was told last of a castle.
    CastleInfo_2914kM LastOf(int castle) {
        Settle();
        CastleInfo_2914kM last;
        for (const SP_CastleInfo& news : All<SP_CastleInfo>())
            if (news._CastleInfo._iCastleIndex == castle) last = news._CastleInfo;
        return last;
    }

    int heard = 0;
};
