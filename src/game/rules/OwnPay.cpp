#include "game/rules/OwnPay.h"

#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static int OwnLevel() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return own ? own->level : 1;
}
static LevelPay PayAt(int level, int exp, int coins, int minutes) {
    const _TextData_ExpInfo* row = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.Get(level);
    return PayAtLevel({exp, coins}, level, row ? static_cast<int64_t>(row->iExp_NeedExp) : 0, minutes);
}

LevelPay PayOf(const _TextData_QuestInfo_New& quest) {
    if (quest.IsCanReAcceptAble()) return {quest.iQuest_RewardExp, quest.iQuest_RewardCoin};
    const bool isErrand = std::ranges::all_of(
        quest.List_QuestTarget, [](const QuestTargetInfo& goal) { return IsErrand(GoalType{goal.iQuest_Goal_Type}); });
    const auto asked = std::ranges::find(quest.List_QuestOffer, ToInt(QuestOfferConditionType::LimitLevel),
                                         &QuestOffer::iQuest_Offer_Type);
    const int level = LevelOfQuest(QuestType_New{quest.iQuest_Type}, OwnLevel(),
                                   asked == quest.List_QuestOffer.end() ? 0 : asked->iQuest_Offer_Value);
    return PayAt(level, quest.iQuest_RewardExp, quest.iQuest_RewardCoin, MinutesOfQuest(level, isErrand));
}
LevelPay PayOf(const _TextData_Request& request) {
    return PayAt(LevelOfRequest(OwnLevel(), request._i32Limit_Myungho), request.i32Reward_Exp, request.i32Reward_Coin,
                 MinutesOfRequest);
}
int OwnCoins(int64_t told) {
    return static_cast<int>(CoinsAtLevel(told, OwnLevel()));
}
