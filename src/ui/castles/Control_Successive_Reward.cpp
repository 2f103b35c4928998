/*
 * Shows the buff for holding a castle a number of times in a row and lets the player look through
 * the other numbers. Open picks the castle and a Level to start from, and StatsByLevelUpDown moves
 * it. Both end in SetStatsByLevelExplain, which writes the texts anew from _iCastleType and Level.
 */
#include "ui/castles/Control_Successive_Reward.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/CastleRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "ui/castles/CastleViews.h"

using namespace CastleViews;

COMPONENT(Control_Successive_Reward, UICon, FIELDS(Text_Level, Text_Explain), ACTIONS(StatsByLevelUpDown, Close))

// The bonuses by the number of times in a row. Null if the castle has none.
static const Dictionary<int, _TextData_CastleSuccessiveReward*>* RewardsOf(int castleType) {
    const auto* rewards =
        TextDataHolder::GetTextData_CastleSuccessiveReward().m_dicTextData_CastleSuccessiveType.Find(castleType);
    // An empty table counts as none, so callers can take the first and last key after a check for
    // null alone.
    return rewards && !rewards->Empty() ? rewards : nullptr;
}

void Control_Successive_Reward::Open(int iCastleType) {
    Open();
    _iCastleType = iCastleType;
    const auto& castle = InfoOfCastle(iCastleType);
    Level = castle ? castle->stSaveData._i32RelayCount : 0;
    if (const auto* rewards = RewardsOf(iCastleType)) {
        const List<int> counts = rewards->Keys();
        // Keeps Level within the table: with keys 2 to 5, a count of 0 becomes 2 and 9 becomes 5.
        // This needs keys in rising order.
        Level = Level < counts.First() ? counts.First() : std::min(Level, counts.Last());
    }
    SetStatsByLevelExplain();
}

void Control_Successive_Reward::StatsByLevelUpDown(int updown) {
    const auto* rewards = RewardsOf(_iCastleType);
    // A step to a number without a row changes nothing, so Level stays put at both ends.
    if (rewards && rewards->Contains(Level + updown)) Level += updown;
    SetStatsByLevelExplain();
}

void Control_Successive_Reward::SetStatsByLevelExplain() {
    const auto* rewards = RewardsOf(_iCastleType);
    const bool isLast = rewards && Level >= rewards->Keys().Last();
    Text_Level->SetText(ReplaceAll(Words("UI.CASTLE_SUCCESSIVE_REWARD_COUNT"), "#", std::to_string(Level)) +
                        (isLast ? Words("UI.CASTLE_SUCCESSIVE_REWARD_COUNT_MAX_OVER") : ""));
    const auto* reward = rewards ? rewards->Get(Level) : nullptr;
    // The reward holds only the index of a buff, whose text is in another table. If either row is
    // missing, the explanation is emptied and hidden.
    const auto* buff =
        reward ? TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(reward->iBuff_Index) : nullptr;
    Text_Explain[0]->SetText(buff ? WithoutEmptyDecimals(buff->Get_BuffEffect()) : "");
    ShowPart(Text_Explain[0], buff != nullptr);
}
