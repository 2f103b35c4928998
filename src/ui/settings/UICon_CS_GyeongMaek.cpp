/*
 * Lists the meridians that a coupon can complete and asks the server to open the chosen one.
 * ShowLost filters the player's meridians, fills a row for each that remains and drops the choice;
 * it runs when the window opens and again after an answered request. A click on a row goes up to
 * the window, which marks the row and lights the button. The button asks for a confirmation, and
 * only a yes leads to Restore, which sends the group and the place in it.
 */
#include "ui/settings/UICon_CS_GyeongMaek.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"

COMPONENT(ListItem_CSItem_GyeongMaek, Component, FIELDS(_Text_Name, Text_Open, Text_Gain, _Selected),
          ACTIONS(ClickItem))
COMPONENT(UICon_CS_GyeongMaek, UICon, FIELDS(_List_CS_GyeongMaek, _Button_Restore, _Obj_NoneList_, Text_Price),
          ACTIONS(ClickRestore))

// --- A row

// What the points of a meridian bring together, without the first ones, which are open.
static std::string GainText(int high, int low, int open) {
    Dictionary<int, int> stats;
    List<std::string> skills;
    for (const auto& [index, point] : TextDataHolder::GetTextData_GyeongMaekInfo().m_dicTextData_GyeongMaekInfo) {
        // The table holds the points of all meridians together, so each call goes through the
        // whole of it. With 3 points open, steps 1 to 3 are skipped and the gains start at step 4.
        if (point->GyMk_HighGroup != high || point->GyMk_LowGroup != low || point->GyMk_Step <= open) continue;
        // Ensure makes the entry for a stat that is new, so equal stats add up: two points with 10
        // and 15 show as one gain of 25.
        for (const auto& [stat, value] : point->dic_Stat) stats.Ensure(stat) += value;
        // A reward for which there is no skill gives null, and the point then adds only its stats.
        if (const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(point->RewardIndex, 1))
            skills.Add(skill->Skill_Name);
    }
    List<std::string> gains;
    for (const auto& [stat, value] : stats) gains.Add(StatGainText(stat, value));
    for (const std::string& skill : skills) gains.Add(skill);
    return ListText(gains);
}
void ListItem_CSItem_GyeongMaek::Setting(const std::string& strName, int _i32MainIndex, int _i32SubTabIndex) {
    const auto meridian = Game().dic_GyeongMaek.Get(UICon_GyeongMaek::FindIndex(_i32MainIndex, _i32SubTabIndex));
    // A meridian that isn't in the player's records counts as having no open points.
    const int open = meridian ? meridian->iGyeongMaek_OpenCount : 0;
    _Text_Name->SetText(strName);
    Text_Open->SetText(CountText(Words("UI.CSCOUPON.GYEONGMAEK.OPEN"), open, Limits::PointsOfMeridian));
    Text_Gain->SetText(GainText(_i32MainIndex, _i32SubTabIndex, open));
    _i32MainTab = _i32MainIndex;
    _i32SubTab = _i32SubTabIndex;
    // Rows are filled again after each answered request, so a mark from the earlier list has to
    // go.
    ShowPart(_Selected, false);
}
void ListItem_CSItem_GyeongMaek::ClickItem() {
    if (const auto window = Object().GetComponentInParent<UICon_CS_GyeongMaek>()) window->ClickListItem(this);
}

// --- The window

void UICon_CS_GyeongMaek::Open() {
    UICon::Open();
    ShowLost();
}

// Whether the player meets the condition of a meridian, which is that of its first point with a condition.
static bool IsReachable(int high, int low) {
    const TextData_GyeongMaekInfo& table = TextDataHolder::GetTextData_GyeongMaekInfo();
    // Points whose condition type or value is 0 are passed over. The first one with both decides
    // for the whole meridian, whatever later points demand, so the order of the table matters.
    for (const auto& [index, step] : table.m_dicTextData_GyeongMaekInfo)
        if (step->GyMk_HighGroup == high && step->GyMk_LowGroup == low && step->iConditionType != 0 &&
            step->iConditionValue != 0)
            return TextData_GyeongMaekInfo::ConditionCheck_Receive(step->iConditionType, step->iConditionValue);
    return true;
}

void UICon_CS_GyeongMaek::ShowLost() {
    const TextData_GyeongMaekInfo& table = TextDataHolder::GetTextData_GyeongMaekInfo();
    List<std::pair<int, int>> lost;
    for (const auto& [place, meridian] : Game().dic_GyeongMaek) {
        // The key of the dictionary is a single number for each meridian. This turns it back into
        // group and place, the opposite way to FindIndex in Setting.
        const auto [high, low] =
            TextData_GyeongMaekInfo::GroupsOf(TextData_GyeongMaekInfo::FindGyeongMaekAttain(place));
        const bool isOffered = MeridianAction::IsGivenBack(high) && table.GyeongMaekDic_ContainCheck(high, low);
        const bool isComplete = meridian->iGyeongMaek_OpenCount == Limits::PointsOfMeridian;
        if (isOffered && !isComplete && IsReachable(high, low)) lost.Add({high, low});
    }
    // The rows are about to show other meridians, so an old choice could point to the wrong one.
    _Select_Item = nullptr;
    SetLit(_Button_Restore, false);
    ShowRows(_List_CS_GyeongMaek, lost.Count(), [&](int i, ListItem_CSItem_GyeongMaek& row) {
        row.Setting(SetSubTab(lost[i].first, lost[i].second), lost[i].first, lost[i].second);
    });
    ShowPart(_Obj_NoneList_, lost.Empty());
    const int held = Game().GetItemInvenCnt(ItemDetailType::CSCoupon);
    Text_Price->SetText(GameMain::GetTranslationFile("UI.CSCOUPON.GYEONGMAEK.COST", "<HELD>", PiecesInText(held)));
}

std::string UICon_CS_GyeongMaek::SetSubTab(int type, int subtype) {
    return UICon_GyeongMaek::NameOfMeridian(type, subtype);
}

void UICon_CS_GyeongMaek::ClickListItem(const Ref<ListItem_CSItem_GyeongMaek>& listItem) {
    _Select_Item = listItem;
    SetLit(_Button_Restore, true);
    // This goes over all rows so that the mark of the earlier choice disappears too.
    for (const auto& row : _List_CS_GyeongMaek) ShowPart(row->_Selected, row == listItem);
}

void UICon_CS_GyeongMaek::ClickRestore() {
    if (!_Select_Item) return ToastWords("UI.CSCOUPON.GYEONGMAEK.SELECT");
    // Group and place are copied from the row now, because ShowLost can refill the row or drop the
    // choice before the player says yes.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        {this, OnYes([this, high = _Select_Item->_i32MainTab, low = _Select_Item->_i32SubTab] { Restore(high, low); })},
        {.Content = Words("UI.CSCOUPON.GYEONGMAEK.CONFIRM"), .Title = Words("UI.CSCOUPON.GYEONGMAEK")});
}

void UICon_CS_GyeongMaek::Restore(int group, int subGroup) {
    Requests::Ask(
        *this, [&] { Game().networkMain->SendGyeongMaekOpen(MeridianAction::GiveBack, group, subGroup); },
        [this](RequestEnd how) {
            // Without an answer the list and the choice stay, and the player can press again.
            // After one, the open points and the number of coupons may have changed, so both are
            // read anew.
            if (how == RequestEnd::Answered) ShowLost();
        });
}
