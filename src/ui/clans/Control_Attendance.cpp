/*
 * Fills the list of attendance rewards and frames the one that yesterday's count has earned. Open
 * gives each row its table index, and SetItem looks up the reward and hides the row if there is
 * none. The frame is placed afterwards from the step that the table finds for the count.
 */
#include "ui/clans/Control_Attendance.h"

#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_MunpaAttendance, ListItem, FIELDS(Text_AttendCount, RewardItem), ACTIONS())
COMPONENT(Control_Attendance, UICon, FIELDS(Text_Yesterday, ListItem_MunpaAttReward, Image_Selected), ACTIONS(Close))

void Control_Attendance::Open(int iYesterdayAttCnt) {
    UICon::Open();
    Text_Yesterday->SetText(GameMain::GetAutoTranslate("Control_Attendance.Open.16.31") + PeopleText(iYesterdayAttCnt));
    // Table indices start at 1 and list positions at 0, hence the shift here and the opposite one
    // below.
    for (int i = 0; i < ListItem_MunpaAttReward.Count(); ++i) ListItem_MunpaAttReward[i]->SetItem(i + 1);

    // Marks the highest step that was reached.
    const auto* step = TextDataHolder::GetTextData_MunpaAttendanceInfo().For(iYesterdayAttCnt);
    // Step 3 marks position 2. A step beyond the last row marks the last row, and no step at all
    // gives -1, which hides the frame.
    const int reached = step ? std::min(step->iIndex, ListItem_MunpaAttReward.Count()) - 1 : -1;
    if (reached >= 0)
        PutIntoRow(*Image_Selected, ListItem_MunpaAttReward[reached]->Object());
    else
        ShowPart(Image_Selected, false);
}

static bool IsMoney(enum_CostType reward) {
    using enum enum_CostType;
    return reward == Coin || reward == Silver || reward == Gold;
}
void ListItem_MunpaAttendance::SetItem(int index) {
    const auto* reward = TextDataHolder::GetTextData_MunpaAttendanceInfo().m_dicTextData_MunpaAttendanceInfo.Get(index);
    // Rows without a reward return after this, so their old texts remain but aren't seen.
    Object().SetActive(reward);
    if (!reward) return;
    Text_AttendCount->SetText(PeopleText(reward->iAttendCount, "ListItem_MunpaAttendance.SetItem.27.68"));
    if (reward->IsItem())
        RewardItem->SetItemIcon(reward->iRewardItemIdx, reward->bRewardItemBoundType, reward->iRewardVal);
    else if (IsMoney(reward->Money()))
        RewardItem->SetDirectly_Goods(reward->Money(), static_cast<uint32_t>(reward->iRewardVal));
}
