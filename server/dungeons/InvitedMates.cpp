#include "server/dungeons/InvitedMates.h"
#include "protocol/enums/Dungeons.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/clans/ClanTalk.h"
#include "server/dungeons/DungeonKind.h"
#include "server/dungeons/Followers.h"
#include "server/field/Villains.h"

namespace Server {

namespace {
struct InvitedMate {
    static constexpr Lasts Kept = Lasts::Today; // each member can be invited once a day
    uint32_t Unique = 0, Until = 0;             // who goes along, and until when; 0: nobody
    std::set<uint32_t> Before;                  // members who were invited today
};
bool IsHunting(const Hero& hero) {
    const DungeonKind* place = hero.Dungeon.Place;
    return !place || place->Type == Enum_DungeonType::Dungeon;
}
} // namespace

const Clan::Member* MateOf(Hero& hero) {
    const uint32_t who = hero.Of<InvitedMate>().Unique;
    return who != 0 && hero.OwnClan ? hero.OwnClan->Find(who) : nullptr;
}

// An invited member goes along over land and into hunting grounds, but not to war and not into exile.
bool KeepMate(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    InvitedMate& own = hero.Of<InvitedMate>();
    if (own.Unique == 0 || !IsHunting(hero)) return false;
    const Clan::Member* mate = MateOf(hero);
    const bool isOver = !mate || server.Clock() >= own.Until;
    if (isOver) {
        if (mate) SayInClan(server, session, mate->Unique, "저는 이만 가 볼게요. 덕분에 즐거웠어요!");
        own.Unique = 0;
    }
    List<Follower> wanted;
    if (!isOver && hero.Map != CastleMap && !IsExiled(hero))
        wanted.Add(Somebody(*mate, {.Comes = "같이 갑시다!", .Thanks = "고마워요! 이제 살 것 같네요."}));
    KeepFollowers(server, session, wanted, Follower::Lost);
    return true;
}

bool TakeMateAlong(GameServer& server, Session& session, const Clan::Member& mate) {
    constexpr uint32_t Time = 30 * Days::Minute;
    InvitedMate& own = session.Playing->Self->Of<InvitedMate>();
    if (own.Unique == 0 && !own.Before.contains(mate.Unique)) {
        own.Before.insert(mate.Unique);
        own.Unique = mate.Unique;
        own.Until = server.Clock() + Time;
        return true;
    }
    SayInClan(server, session, mate.Unique,
              own.Unique != 0 ? "벌써 같이 다니는 분이 계시네요. 다음에 불러 주세요!"
                              : "오늘은 좀 쉬어야겠어요. 내일 또 불러 주세요!");
    return false;
}
bool SendMateHome(Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!MateOf(hero) || !IsHunting(hero)) return false;
    hero.Of<InvitedMate>().Until = 0;
    return true;
}

} // namespace Server
