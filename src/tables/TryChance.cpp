#include "tables/TryChance.h"

#include "game/GameMain.h"
#include "protocol/enums/GrowthLimits.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static int OwnLevel() {
    const Ref<PC> own = OwnCharacter();
    return own ? own->level : 1;
}
double TryChance(TryAt what, double ofTable) {
    return ChanceOfTry(
        {.What = what, .Chance = ofTable, .Clock = Game().GetTImestampNowRealTime(), .Level = OwnLevel()});
}
int TryPrice(TryAt what, int ofTable) {
    return PriceOfTry(
        {.What = what, .OfTable = ofTable, .Clock = Game().GetTImestampNowRealTime(), .Level = OwnLevel()});
}
int JoiningPrice(std::span<const int> prices, int grade) {
    return TryPrice(TryAt::Joining, Limits::PriceOfJoining(prices, grade));
}
int64_t ClanPrice(ClanBuys what, int64_t ofTable, int days) {
    return ClanPrice({.What = what,
                      .OfTable = ofTable,
                      .Days = days,
                      .Level = Game().munpa_Level,
                      .Clock = Game().GetTImestampNowRealTime()});
}
int MostTimes(int ofTable, int period) {
    return MostTimes(
        {.OfTable = ofTable, .Period = BuyingLimit::Period{period}, .Clock = Game().GetTImestampNowRealTime()});
}
