// Villains: players who have killed others who didn't want to fight. Everybody around is told of them, and they have
// penalties, which the client's texts describe.
#include "server/field/Villains.h"
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Feature.h"
#include "server/field/FightBook.h"

namespace Server {

int64_t BountyOf(Hero& villain) {
    return std::min<int64_t>(villain.Of<Villainy>().Price(), villain.Money);
}
void JudgeKill(Player& winner, Player& loser) {
    Villainy &own = winner.Self->Of<Villainy>(), &other = loser.Self->Of<Villainy>();
    const bool wasVillain = other.IsVillain();
    if (wasVillain) {
        if (const int64_t bounty = BountyOf(*loser.Self); bounty > 0 && Pay(loser, Currency::Coins, bounty))
            GiveMoney(winner, bounty);
        --other.Step;
        ++winner.Self->Of<FightBook>().Villains;
    }
    if (wasVillain || loser.FightsPlayers || winner.MayStrikeBackAt(loser)) return;
    own.Step = std::min(own.Step + 1, Villainy::Worst);
    own.FadesAt = winner.Clock() + Villainy::StepLasts;
    SP_VILLAIN_POINT_CHANGE news;
    news._i32UpPoint = 1;
    news._i32CurrentPoint = own.Step;
    winner.Link.Send(news);
}

bool IsExiled(Hero& hero) {
    return (hero.Map == ExileMap || hero.HomeMap == ExileMap) && hero.Of<Villainy>().Step == Villainy::Worst;
}
int MapOfRevival(const World& world, Hero& hero) {
    return hero.Of<Villainy>().Step == Villainy::Worst ? ExileMap : world.Maps.at(hero.Map).RevivalMap;
}

namespace {
// What the client was told last.
struct ToldVillainy {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Step = 0;
    uint32_t FadesAt = 0;
    bool IsVillain = false; // told at the sign-in, before the step
};

void TellAround(GameServer& server, Session& session, int what) {
    SP_VILLAIN_APPEAR news;
    news._i32Type = what;
    news._dwFieldUnique = session.Playing->Id;
    news._wUserNickName = session.Playing->Self->Name;
    if (what != VillainNews::Appeared) session.Send(news);
    server.FieldOf(session).TellAbout(news._dwFieldUnique, news);
}

// Tells the client when the villain's step will fall by one. After a step down the client shows that time as a time of
// grace.
void TellTime(GameServer& server, Session& session, const Villainy& own, int before) {
    const uint32_t milliseconds = (own.FadesAt - server.Clock()) * 1000;
    if (own.Step >= before) {
        SP_MY_PK_LIMIT_APPEAR news;
        news._ui32LimitTick = milliseconds;
        return session.Send(news);
    }
    SP_MY_PK_GRACE_APPEAR news;
    news._i32PKGraceInfo = milliseconds;
    news._i32PKGradeGrace = static_cast<uint32_t>(own.Step);
    session.Send(news);
}

void TellPenalty(Session& session, int step) {
    SP_VILLAIN_DEBUFF_INFO penalty;
    penalty._i32VillainDeBuffIndex = step;
    session.Send(penalty);
}

void FadeSteps(Villainy& own, uint32_t now) { // also those that have faded while he wasn't playing
    while (own.Step > 0 && now >= own.FadesAt) {
        --own.Step;
        own.FadesAt += Villainy::StepLasts;
    }
}
void FollowVillain(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Villainy& own = hero.Of<Villainy>();
    FadeSteps(own, server.Clock());
    const bool isVillain = own.IsVillain();
    ToldVillainy& told = hero.Of<ToldVillainy>();
    const ToldVillainy before = told;
    told = {own.Step, isVillain ? own.FadesAt : before.FadesAt, isVillain};
    if (own.Step != before.Step) TellPenalty(session, own.Step);
    if (told.FadesAt != before.FadesAt) TellTime(server, session, own, before.Step);
    if (isVillain != before.IsVillain)
        TellAround(server, session, isVillain ? VillainNews::Became : VillainNews::IsNoMore);
}

const EachSecond following(FollowVillain);
const Greeting arrival([](GameServer& server, Session& session) {
    if (session.Playing->Self->Of<Villainy>().IsVillain()) TellAround(server, session, VillainNews::Appeared);
});
const OwnPart ownMark([](Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    const bool isVillain = hero.Of<Villainy>().IsVillain();
    own._PC_Info._bVillain = isVillain;
    hero.Of<ToldVillainy>().IsVillain = isVillain;
});
} // namespace

} // namespace Server
