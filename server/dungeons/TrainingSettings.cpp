// What a clan's master can do with his training centre: set its price, move money, raise its grade, add points and
// write its introduction.
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/dungeons/TrainingCentres.h"

namespace Server {

namespace {
// These functions return false when something isn't possible; then nothing changes.
bool ChangePrice(Centre& centre, bool isGold, int64_t price, uint32_t now) {
    constexpr int64_t Highest = 1'000'000'000;
    const bool isFair = price >= Limits::LeastCentrePrice(isGold, centre.Grade) && price <= Highest;
    if (!isFair || now < centre.PriceFixedUntil) return false;
    centre.Price = static_cast<uint32_t>(price);
    centre.PriceFixedUntil = now + Days::Hour;
    return true;
}
bool PayIn(Session& session, Centre& centre, bool isGold, CentreSetting from, int64_t money) {
    if (money < 1) return false;
    const bool isPaid = from == CentreSetting::OwnDeposit
                            ? Pay(*session.Playing, isGold ? Currency::Rubies : Currency::Coins, money)
                            : session.Playing->Self->OwnClan->Pay(isGold, money);
    if (isPaid) centre.Money += money;
    return isPaid;
}
bool PayOut(const GameServer& server, Session& session, Centre& centre, bool isGold, CentreSetting to, int64_t money) {
    if (money < 1 || money > centre.Money) return false;
    centre.Money -= money;
    Clan& clan = *session.Playing->Self->OwnClan;
    if (to == CentreSetting::ToClan)
        clan.Give(isGold, money);
    else if (to == CentreSetting::ToMembers)
        ShareInClan(server, clan, isGold ? 0 : money, isGold ? money : 0);
    else if (isGold)
        GiveRubies(*session.Playing, static_cast<int>(money));
    else
        GiveMoney(*session.Playing, money);
    return true;
}
bool GoToNextGrade(Clan& clan, Centre& centre, bool isGold, uint32_t wholeExp) {
    if (centre.Exp < wholeExp || centre.Grade >= Limits::CentreGrades || !clan.Pay(isGold, PriceOfGrade(isGold)))
        return false;
    ++centre.Grade;
    ++centre.Points;
    centre.Exp = 0;
    return true;
}
bool TakePointsBack(const World& world, Clan& clan, Centre& centre) {
    const bool hasNone = centre.Added == decltype(centre.Added){};
    const bool isOlder = HasOlderCentres(world);
    const bool isInGold =
        isOlder || enum_CostType{world.Define("Traninng_bAccept_ResetStat_CostType")} == enum_CostType::Gold;
    const int price = isOlder ? Limits::OlderCentreReset : world.Define("Traninng_bAccept_ResetStat_Cost");
    if (hasNone || !clan.Pay(isInGold, price)) return false;
    for (uint32_t& added : centre.Added) centre.Points += std::exchange(added, 0);
    return true;
}
bool SpendPoint(Centre& centre, int64_t stat) { // stats count from 1
    if (centre.Points == 0 || stat < 1 || stat > static_cast<int64_t>(centre.Added.size())) return false;
    --centre.Points;
    ++centre.Added[static_cast<size_t>(stat - 1)];
    return true;
}
// Whether operators let masters do that. The client's table says so, and its window has buttons for the rest only.
bool IsAllowed(const World& world, CentreSetting what, bool isGold) {
    using enum CentreSetting;
    const auto allows = [&](const char* define) { return world.Define(define) != 0; };
    if (HasOlderCentres(world)) return true; // their rules allow everything
    switch (what) {
    case Deposit: return allows("Traninng_bAccept_BangPa_To_Tranning");
    case ToClan:
        return allows(isGold ? "Traninng_bAccept_Tranning_To_BangPa" : "Traninng_bAccept_Tranning_To_BangPa_Money");
    case ToMaster:
        return allows(isGold ? "Traninng_bAccept_Tranning_To_BangPaMaster"
                             : "Traninng_bAccept_Tranning_To_BangPaMaster_Money");
    case ToMembers:
        return allows(isGold ? "Traninng_bAccept_Tranning_To_BangPaMembers_Gold"
                             : "Traninng_bAccept_Tranning_To_BangPaMembers_Money");
    case ResetStats: return allows("Traninng_bAccept_ResetStat");
    default: return true;
    }
}
bool Change(const GameServer& server, Session& session, int index, Centre& centre, CentreSetting what, int64_t value) {
    using enum CentreSetting;
    const Hero& hero = *session.Playing->Self;
    const bool isGold = TakesGold(server, index);
    if (!centre.IsOf(hero) || !IsAllowed(server.world, what, isGold)) return false;
    switch (what) {
    case Price: return ChangePrice(centre, isGold, value, server.Clock());
    case Deposit:
    case OwnDeposit: return PayIn(session, centre, isGold, what, value);
    case ToClan:
    case ToMembers:
    case ToMaster: return PayOut(server, session, centre, isGold, what, value);
    case AutoDefence: centre.DefendsItself = value != 0; return true;
    case RaiseGrade: return GoToNextGrade(*hero.OwnClan, centre, isGold, ExpForGrade(server, index));
    case ResetStats: return TakePointsBack(server.world, *hero.OwnClan, centre);
    case RaiseStat: return SpendPoint(centre, value);
    default: return false;
    }
}

void Manage(GameServer& server, Session& session, const CP_Training_Setting& request) {
    auto& centres = Training::Of(session).Centres;
    const auto found = centres.find(request.Int32TID);
    SP_Training_Setting answer;
    answer.Int32Type = request.Int32Type;
    const bool isDone = found != centres.end() && Change(server, session, found->first, found->second,
                                                         CentreSetting{request.Int32Type}, request.Int64Value);
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
    if (isDone) session.Send(session.Playing->Self->OwnClan->Treasury());
}
void Introduce(GameServer&, Session& session, const CP_Training_Setting_Intro& request) {
    Training& own = Training::Of(session);
    const auto found = own.Centres.find(own.Managed);
    SP_Training_Setting_Intro answer;
    answer.StringIntro = request.StringIntro;
    if (found != own.Centres.end() && found->second.IsOf(*session.Playing->Self))
        found->second.Intro = request.StringIntro;
    else
        answer.Int32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

const Answers<Manage, Introduce> requestsOfTrainingSettings(Stage::Playing);
} // namespace

} // namespace Server
