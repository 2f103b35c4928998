// What a clan's master can do with his training centre: set its price, move money, raise its grade, add points and
// write its introduction.
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/dungeons/TrainingCentres.h"
#include "server/social/Chat.h"

namespace Server {

namespace {
// These functions return false when something isn't possible; then nothing changes.
bool ChangePrice(Centre& centre, bool inRubies, int64_t price, uint32_t now) {
    // Below the largest uint32_t, 4,294,967,295, so the cast further down loses nothing.
    constexpr int64_t Highest = 1'000'000'000;
    // The lowest price depends on the currency and on the grade, so a price that was allowed once
    // may be too low after the grade has risen.
    const bool isFair = price >= Limits::LeastCentrePrice(inRubies, centre.Grade) && price <= Highest;
    if (!isFair || now < centre.PriceFixedUntil) return false;
    centre.Price = static_cast<uint32_t>(price);
    // Holds the price for an hour: after a change at 10,000, the next one is refused until 13,600.
    // TellDetail sends this time to the client.
    centre.PriceFixedUntil = now + Days::Hour;
    return true;
}
bool PayInFromClan(const GameServer& server, const Hero& master, Centre& centre, bool inRubies, int64_t money) {
    // The amount is checked before anything is paid, since a negative deposit would work as a
    // withdrawal. The centre only gets money that the clan has really given.
    if (money < 1 || !PayByClan(server, master, Funds::In(inRubies, money))) return false;
    centre.Money += money;
    return true;
}
bool PayInFromMaster(Player& master, Centre& centre, bool inRubies, int64_t money) {
    if (money < 1 || !Pay(master, inRubies ? Currency::Rubies : Currency::Coins, money)) return false;
    centre.Money += money;
    return true;
}
// All three ways to pay out begin here, so money leaves the centre before anybody gets it and
// can't be paid twice. With 900 in the centre, 900 empties it, while 0 and 901 are refused.
bool TakeOut(Centre& centre, int64_t money) {
    if (money < 1 || money > centre.Money) return false;
    centre.Money -= money;
    return true;
}
bool PayOutToClan(const GameServer& server, Clan& clan, Centre& centre, bool inRubies, int64_t money) {
    if (!TakeOut(centre, money)) return false;
    PayIntoClan(server, clan, Funds::In(inRubies, money));
    return true;
}
bool PayOutToMembers(const GameServer& server, Clan& clan, Centre& centre, bool inRubies, int64_t money) {
    if (!TakeOut(centre, money)) return false;
    // The amount is in the currency of the centre, and Funds carries it as such, so rubies aren't
    // shared out as coins.
    const Funds shared = Funds::In(inRubies, money);
    ShareInClan(server, clan, shared.Coins, shared.Rubies);
    return true;
}
bool PayOutToMaster(Player& master, Centre& centre, bool inRubies, int64_t money) {
    if (!TakeOut(centre, money)) return false;
    GiveToMember(master, Funds::In(inRubies, money));
    return true;
}
bool GoToNextGrade(const GameServer& server, const Hero& master, int index, Centre& centre) {
    const bool inRubies = TakesRubies(server, index);
    // Paying comes last, because it is the only condition that changes something. A centre with
    // too little training or at the highest grade costs the clan nothing.
    if (centre.Trained < HoursForGrade(server, index) || centre.Grade >= Limits::CentreGrades ||
        !PayByClan(server, master, Funds::In(inRubies, PriceOfGrade(inRubies))))
        return false;
    ++centre.Grade;
    ++centre.Points;
    // TrainedSinceAuction stays, as it counts towards keeping the grade at the next auction and
    // not towards gaining one.
    centre.Trained = 0;
    return true;
}
bool TakePointsBack(const GameServer& server, const Hero& master, Centre& centre) {
    const World& world = server.world;
    // Without added points there is nothing to take back, so the clan isn't made to pay for it.
    const bool hasNone = centre.Added == decltype(centre.Added){};
    const bool isOlder = HasOlderCentres(world);
    // Under the older rules a reset always costs a fixed number of rubies, whatever the centre
    // itself is paid in. Under the newer ones the table names both currency and price.
    const bool inRubies =
        isOlder || enum_CostType{world.Define("Traninng_bAccept_ResetStat_CostType")} == enum_CostType::Gold;
    const int price = isOlder ? Limits::OlderCentreReset : world.Define("Traninng_bAccept_ResetStat_Cost");
    if (hasNone || !PayByClan(server, master, Funds::In(inRubies, price))) return false;
    // Clears each stat and gives its points back in one step, so their sum stays the same: 1 free
    // point with 2, 0, 3, 0 added becomes 6 free and none added.
    for (uint32_t& added : centre.Added) centre.Points += std::exchange(added, 0);
    return true;
}
bool SpendPoint(Centre& centre, int64_t stat) { // stats count from 1
    // Checked before the subtraction and the cast, as stat 0 would otherwise become a huge index.
    // With four stats, 4 is the last one and leads to Added[3].
    if (centre.Points == 0 || stat < 1 || stat > static_cast<int64_t>(centre.Added.size())) return false;
    --centre.Points;
    ++centre.Added[static_cast<size_t>(stat - 1)];
    return true;
}
// What operators must let masters do, by the names in the client's table Define. Its window hides the buttons for
// what isn't allowed, save the one that resets the stats.
struct Permission {
    CentreSetting What;
    const char *InCoins, *InRubies; // for centres that are paid in coins, and for the others
};
// Settings that aren't listed here, such as the price or the next grade, are always allowed. Where
// one name stands twice, it holds for both currencies.
constexpr Permission Permissions[]{
    {CentreSetting::Deposit, "Traninng_bAccept_BangPa_To_Tranning", "Traninng_bAccept_BangPa_To_Tranning"},
    {CentreSetting::ToClan, "Traninng_bAccept_Tranning_To_BangPa_Money", "Traninng_bAccept_Tranning_To_BangPa"},
    {CentreSetting::ToMaster, "Traninng_bAccept_Tranning_To_BangPaMaster_Money",
     "Traninng_bAccept_Tranning_To_BangPaMaster"},
    {CentreSetting::ToMembers, "Traninng_bAccept_Tranning_To_BangPaMembers_Money",
     "Traninng_bAccept_Tranning_To_BangPaMembers_Gold"},
    {CentreSetting::ResetStats, "Traninng_bAccept_ResetStat", "Traninng_bAccept_ResetStat"},
};
bool IsAllowed(const World& world, CentreSetting what, bool inRubies) {
    if (HasOlderCentres(world)) return true; // their rules allow everything
    for (const Permission& each : Permissions)
        if (each.What == what) return world.Define(inRubies ? each.InRubies : each.InCoins) != 0;
    return true;
}
bool Change(const GameServer& server, Session& session, int index, Centre& centre, CentreSetting what, int64_t value) {
    using enum CentreSetting;
    Player& master = *session.Playing;
    const bool inRubies = TakesRubies(server, index);
    // The one check of ownership for all settings, so the functions above don't repeat it. It also
    // makes sure that there is a clan to read in the next line.
    if (!centre.IsOf(*master.Self) || !IsAllowed(server.world, what, inRubies)) return false;
    Clan& clan = *master.Self->OwnClan;
    switch (what) {
    case Price: return ChangePrice(centre, inRubies, value, server.Clock());
    case Deposit: return PayInFromClan(server, *master.Self, centre, inRubies, value);
    case OwnDeposit: return PayInFromMaster(master, centre, inRubies, value);
    case ToClan: return PayOutToClan(server, clan, centre, inRubies, value);
    case ToMembers: return PayOutToMembers(server, clan, centre, inRubies, value);
    case ToMaster: return PayOutToMaster(master, centre, inRubies, value);
    // Any value but 0 switches it on.
    case AutoDefence: centre.DefendsItself = value != 0; return true;
    case RaiseGrade: return GoToNextGrade(server, *master.Self, index, centre);
    case ResetStats: return TakePointsBack(server, *master.Self, centre);
    case RaiseStat: return SpendPoint(centre, value);
    // The number comes from the client and may be none of the known settings.
    default: return false;
    }
}

void Manage(GameServer& server, Session& session, const CP_Training_Setting& request) {
    Centres& centres = CentresOf(server, *session.Playing->Self);
    const auto found = centres.find(request.Int32TID);
    SP_Training_Setting answer;
    answer.Int32Type = request.Int32Type;
    // The test for the end comes first, so an unknown centre is refused without being read.
    const bool isDone = found != centres.end() && Change(server, session, found->first, found->second,
                                                         CentreSetting{request.Int32Type}, request.Int64Value);
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
}
void Introduce(GameServer& server, Session& session, const CP_Training_Setting_Intro& request) {
    Centres& centres = CentresOf(server, *session.Playing->Self);
    // TellDetail has set Managed when he last looked at a centre. Ownership is tested again below,
    // because the centre or his place in the clan may have changed since.
    const auto found = centres.find(Training::Of(session).Managed);
    SP_Training_Setting_Intro answer;
    answer.StringIntro = request.StringIntro;
    // The text is stored as Typed returns it, while the answer repeats it as it came.
    if (found != centres.end() && found->second.IsOf(*session.Playing->Self))
        found->second.Intro = Typed(request.StringIntro.Text());
    else
        answer.Int32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

const Answers<Manage, Introduce> requestsOfTrainingSettings(Stage::Playing);
} // namespace

} // namespace Server
