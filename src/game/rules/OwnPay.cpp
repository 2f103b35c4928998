/*
 * Collects the terms of a quest or a request from its table row, adds the player's level and
 * leaves the reckoning to PayOfQuest, PayOfRequest and CoinsAtLevel. ExpNeededAt goes along as a
 * function, so that those rules can ask for levels themselves.
 */
#include "game/rules/OwnPay.h"

#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Without an own character the rewards are reckoned for level 1.
static int OwnLevel() {
    const Ref<PC> own = OwnCharacter();
    return own ? own->level : 1;
}
// The experience that it takes to rise from this level to the next one.
static int64_t ExpNeededAt(int level) {
    // A level without a row needs 0, which the caller can't tell from a row that says 0.
    const _TextData_ExpInfo* row = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.Get(level);
    return row ? static_cast<int64_t>(row->iExp_NeedExp) : 0;
}

LevelPay PayOf(const _TextData_QuestInfo_New& quest) {
    // A quest with no goals at all counts as an errand too, since all_of is true for an empty
    // list.
    const bool isErrand = std::ranges::all_of(
        quest.List_QuestTarget, [](const QuestTargetInfo& goal) { return IsErrand(GoalType{goal.iQuest_Goal_Type}); });
    // Only the first level condition counts; without one, Asked becomes 0.
    const auto asked = std::ranges::find(quest.List_QuestOffer, ToInt(QuestOfferConditionType::LimitLevel),
                                         &QuestOffer::iQuest_Offer_Type);
    return PayOfQuest({.Type = QuestType_New{quest.iQuest_Type},
                       .Told = {quest.iQuest_RewardExp, quest.iQuest_RewardCoin},
                       .Own = OwnLevel(),
                       .Asked = asked == quest.List_QuestOffer.end() ? 0 : asked->iQuest_Offer_Value,
                       .IsErrand = isErrand,
                       .IsRepeatable = quest.IsCanReAcceptAble()},
                      ExpNeededAt);
}
LevelPay PayOf(const _TextData_Request& request) {
    return PayOfRequest({request.i32Reward_Exp, request.i32Reward_Coin}, OwnLevel(), request._i32Limit_Myungho,
                        ExpNeededAt);
}
int OwnCoins(int64_t told) {
    return static_cast<int>(CoinsAtLevel(told, OwnLevel()));
}
