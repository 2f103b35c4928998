#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/Button_Type1.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SoulFIreInfoCon, Component,
          FIELDS(_Dropdown_SoulFireEnchant, _RectTransformExplainCon, _EnchantInfoCon_RectTransform, _StatViewRectTr,
                 _StatContentsRectTr, RedDot, _InfoObject, _StatObject, _ApplyObject, _ItemViewObject,
                 _ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject, _StapNameText,
                 _EnchantTitleText, _EnchantUselSoulFire_CountText, _EnchantPercentText, _EnchantButtonText,
                 _AutoEnchantButtonText, _AutoStopEnchantButtonText, _EnchantViewPassCheck_Text, _StatTitleText,
                 _CurrentInfo, _InfoScroll, _StatScroll, _ItemIcon, _ItemEnchantIcon1, _ItemEnchantIcon2, _ItemNameText,
                 _ItemCountText, _ItemEnchantNameText1, _ItemEnchantCountText1, _ItemEnchantNameText2,
                 _ItemEnchantCountText2, _Obj_Tries, _Obj_Whole, _EnchantButton, _AutoEnchantButton, _StatInfo),
          ACTIONS(ClickStatOpenButton, ClickStatCloseButton, ClickApply))
COMPONENT(ListItem_SoulFireInfo, Component, FIELDS(_Title, _Contents), ACTIONS())

namespace {
constexpr int StepCount = UICon_SoulFire::StepCount, LastLevel = UICon_SoulFire::LastLevel;

std::string Red(const std::string& text) {
    return "<Color=#FF0000>" + text + "</Color>";
}
std::string Grey(const std::string& text) {
    return "<Color=#777777>" + text + "</Color>";
}
std::string StatLine(int type, int value) {
    return TextData_ItemInfo::GetItem_Stat(type, std::to_string(value), true, false, false);
}
std::string StatsOf(const _TextData_SoulFireEnchantInfo& level) {
    return StatLine(level.iEnchantAbility1, level.iEnchantValue1) + "\n" +
           StatLine(level.iEnchantAbility2, level.iEnchantValue2) + "\n" +
           StatLine(level.iEnchantAbility3, level.iEnchantValue3) + "\n";
}
std::string Burns(const char* key, const _TextData_SoulFire& step) {
    return Words(key) + std::to_string(step.iConsumptionAmount);
}
void ShowMaterial(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item);
    name->SetText(row ? row->GetName(false) : "");
    icon->SetItemIcon(item, false, 0, true, enum_ItemIcon_Type::Basic);
}
int OwnLevel() {
    return Game()._FieldObjectManage->GetMyPC()->level;
}
} // namespace

SoulFIreInfoCon::SoulFIreInfoCon()
    : Component(Component::Steps::None), eCurSoulFireInfoType(SoulFireInfoType::StepUp) {}

void SoulFIreInfoCon::Created() {
    _Dropdown_SoulFireEnchant->OnChanged.Add(this, &SoulFIreInfoCon::OnDropdownValueChanged);
    // The second choice of the open list has the mark of something new, too.
    _Dropdown_SoulFireEnchant->OnListMade.Add([this](const Ref<SceneObject>& list) {
        const auto labels = list->GetComponentsInChildren<Text>();
        if (!bIsSoulFireEnchantRedDotOpen || labels.Count() < 2) return;
        const Ref<SceneObject> dot = SceneObject::Copy(RedDot, labels[1]->Object().Parent());
        dot->SetActive(true);
    });
}

const SoulFIreInfoCon::Steps* SoulFIreInfoCon::GroupSteps() const {
    return TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(_CurrentGroupIndex);
}
const SoulFIreInfoCon::Levels* SoulFIreInfoCon::GroupLevels() const {
    return TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(_CurrentGroupIndex);
}

std::string SoulFIreInfoCon::StatsOf(const _TextData_SoulFire& step) {
    std::string text;
    for (int i = 0; i < step.iStatType.Count(); ++i)
        if (step.iStatType[i] != 0) text += (i > 0 ? "\n" : "") + StatLine(step.iStatType[i], step.iStatValue[i]);
    return text;
}

// --- Which fire, and what is done with it

void SoulFIreInfoCon::SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_) {
    _CurrentGroupIndex = GroupIndex;
    _UICon_SoulFire = UICon_SoulFire_;
    BIsSoulFIreEnchant_FirstOpen = true;
    const Steps* steps = GroupSteps();
    const bool canBeRefined =
        steps && std::any_of(steps->begin(), steps->end(), [](const auto* step) { return step->iEnchantOnOff == 1; });
    SetSoulFireEnchantBlock(canBeRefined ? 1 : 0);
    const bool isClosed = !canBeRefined && UICon_SoulFire::StepOf(GroupIndex) < StepCount;
    OnDropdownValueChanged(isClosed ? 0 : static_cast<int>(eCurSoulFireInfoType));
}

void SoulFIreInfoCon::CheckSoulFireEnchantRedDotActive() {
    const int first = UICon_SoulFire::FirstSlotOf(_CurrentGroupIndex);
    bIsSoulFireEnchantRedDotOpen = UICon_SoulFire::StepOf(_CurrentGroupIndex) >= StepCount;
    for (int i = 0; i < StepCount; ++i) bIsSoulFireEnchantRedDotOpen &= UICon_SoulFire::LevelOf(first + i) == 0;
}

void SoulFIreInfoCon::SetSoulFireEnchantBlock(int iSoulFireEnchantBlock) {
    const bool isOpen = iSoulFireEnchantBlock == 1;
    _Dropdown_SoulFireEnchant->Object().SetActive(isOpen);
    _RectTransformExplainCon->SetOffsetMax({_EnchantInfoCon_RectTransform->OffsetMax().X, isOpen ? -60.f : 0.f});
    if (!isOpen) return;
    const int chosen = _Dropdown_SoulFireEnchant->Value();
    _Dropdown_SoulFireEnchant->SetOptions(
        {Words("UI.STAT_REWARD.SOUL_TITLE"), Words("UI.STAT_REWARD.SOULENCHANT_TITLE")});
    _Dropdown_SoulFireEnchant->SetSilently(chosen);
}

void SoulFIreInfoCon::OnDropdownValueChanged(int iSoulFireTypeIndex) {
    if (iSoulFireTypeIndex == 1 && UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) {
        ToastWords("UICon_SoulFire.Enchant2OpenCheck");
        iSoulFireTypeIndex = 0;
    }
    _Dropdown_SoulFireEnchant->SetSilently(iSoulFireTypeIndex);
    eCurSoulFireInfoType = static_cast<SoulFireInfoType>(iSoulFireTypeIndex);
    UpdateInfo();
    _InfoObject->SetActive(true);
    _StatObject->SetActive(false);
}

void SoulFIreInfoCon::UpdateInfo() {
    if (_CurrentGroupIndex <= 0) return;
    if (bIsCheckSoulFireEnchantRedDotOpen) CheckSoulFireEnchantRedDotActive();
    RedDot->SetActive(bIsSoulFireEnchantRedDotOpen && IsShown(_Dropdown_SoulFireEnchant));
    const bool isEnchant = eCurSoulFireInfoType == SoulFireInfoType::Enchant;
    bIsCheckSoulFireEnchantRedDotOpen = !isEnchant;
    if (isEnchant) {
        bIsSoulFireEnchantRedDotOpen = false;
        SetSoulFire_EnchantInfo();
    } else {
        SetSoulFire_StepUpInfo();
        SetSoulFire_StepUpStat();
    }
    SetEnchantMaterialViewActive();
    SetApply();
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap();
}

void SoulFIreInfoCon::SetEnchantMaterialViewActive() {
    const bool isEnchant = eCurSoulFireInfoType == SoulFireInfoType::Enchant;
    _EnchantViewPassCheck_Text->SetText(Words(isEnchant ? "UICon_SoulFire.Button_(Legacy).Text_EnchantCheckmark"
                                                        : "UICon_SoulFire.Button (Legacy).Text_Checkmark"));
    _EnchantButtonText->SetText(isEnchant ? Words("UICon_SoulFire.Button_Enchant.Text_Enchant2")
                                          : Words("UI.UPGRADE.START"));
    _AutoEnchantButtonText->SetText(isEnchant ? Words("UICon_SoulFire.Button_AutoEnchant.Text_AutoEnchant2")
                                              : Words("UI.MAPAE.BTN.AUTOGROWTH"));
    _AutoStopEnchantButtonText->SetText(isEnchant ? Words("UICon_SoulFire.Button_AutoStop.Text_AutoEnchantStop")
                                                  : Words("UICon_SoulFire.Button_AutoStop.Text_AutoStop"));
    _EnchantInfoCon_RectTransform->SetOffsetMax(
        {_EnchantInfoCon_RectTransform->OffsetMax().X, isEnchant ? 230.f : 195.f});
    _InfoScroll->Object().Rectangle()->SetOffsetMin(
        {_EnchantInfoCon_RectTransform->OffsetMin().X, isEnchant ? 550.f : 515.f});
    _ItemViewObject->SetActive(!isEnchant);
    for (const Ref<SceneObject>& row :
         {_ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject})
        row->SetActive(isEnchant);
}

void SoulFIreInfoCon::SetApply() {
    _ApplyObject->SetActive((Game()._PlayData->_SoulFireDetail >> (_CurrentGroupIndex - 1) & 1) != 0);
}
void SoulFIreInfoCon::ClickApply() {
    Game().networkMain->SendSoulFireDetail(Game()._PlayData->_SoulFireDetail ^ 1 << (_CurrentGroupIndex - 1));
}

// Without a next step there is nothing to pay or to try.
void SoulFIreInfoCon::ShowTries(bool hasNext) {
    ShowPart(_Obj_Tries, hasNext);
    ShowPart(_Obj_Whole, !hasNext);
}
void SoulFIreInfoCon::EnableTries(bool on) {
    _EnchantButton->SetEnable(on);
    _AutoEnchantButton->SetEnable(on);
}

void SoulFIreInfoCon::ShowNext(const std::string& title, const std::string& contents, bool isShown) {
    _CurrentInfo[1]->Object().SetActive(isShown);
    _CurrentInfo[1]->SetInfo(title, contents);
    _InfoScroll->SetVerticalPosition(1);
}

void SoulFIreInfoCon::CheckItem() {
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant)
        CheckSoulFire_EnchantNeedItem(_iCurrentSoulFireEnchantIndex);
    else
        CheckSoulFire_StepUpNeedItem();
}

void SoulFIreInfoCon::SetSelectFireInfo(int groupIndex, int selectStep) {
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant)
        SetSelectSoulFire_EnchantInfo(groupIndex, selectStep);
    else
        SetSelectSoulFire_StepUpInfo(selectStep);
}

// --- Steps

std::string SoulFIreInfoCon::Condition(const _TextData_SoulFire& step, const char* key) const {
    if (step.iLimitLevel <= 0) return "\n";
    const std::string level = std::to_string(step.iLimitLevel);
    return Words(key) + (OwnLevel() < step.iLimitLevel ? Red(level) : level) + "\n";
}

void SoulFIreInfoCon::SetSoulFire_StepUpInfo() {
    const Steps* steps = GroupSteps();
    if (!steps) return;
    const int step = std::min(UICon_SoulFire::StepOf(_CurrentGroupIndex), steps->Count()); // none is beyond the table
    std::string title, contents;
    _CurrentInfo[0]->Object().SetActive(step >= 1);
    if (step >= 1) {
        const _TextData_SoulFire& now = *(*steps)[step - 1];
        title = Words("SoulFIreInfoCon.SetInfo.73.37") + std::to_string(step) + Words("SoulFIreInfoCon.SetInfo.75.37");
        contents = StatsOf(now) + Burns("SoulFIreInfoCon.SetInfo.87.40", now) + "\n";
        _CurrentInfo[0]->SetInfo(title, contents);
    }
    if (steps->Has(step)) {
        const _TextData_SoulFire& next = *(*steps)[step];
        _StapNameText->SetText(next.strSoulFireName);
        title = Words("SoulFIreInfoCon.SetInfo.108.37") + std::to_string(step + 1) +
                Words("SoulFIreInfoCon.SetInfo.110.37");
        contents = StatsOf(next) + Burns("SoulFIreInfoCon.SetInfo.122.40", next) +
                   Condition(next, "SoulFIreInfoCon.SetInfo.127.44");
        _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetInfo.139.44") +
                                     FormatNumber(next.iEnchantPercent, "P2"));
    } else {
        _StapNameText->SetText((*steps)[steps->Count() - 1]->strSoulFireName);
        _EnchantPercentText->SetText(Words("SoulFIreInfoCon.SetInfo.101.44"));
    }
    ShowNext(title, contents, steps->Has(step));
    CheckSoulFire_StepUpNeedItem();
}

void SoulFIreInfoCon::SetSelectSoulFire_StepUpInfo(int selectStep) {
    const Steps* steps = GroupSteps();
    if (!steps) return;
    const bool isStep = steps->Has(selectStep - 1);
    const _TextData_SoulFire& step = *(*steps)[isStep ? selectStep - 1 : steps->Count() - 1];
    _StapNameText->SetText(step.strSoulFireName);
    _EnchantPercentText->SetText(isStep ? Words("SoulFIreInfoCon.SetSelectStepInfo.197.44") +
                                              FormatNumber(step.iEnchantPercent, "P2")
                                        : Words("SoulFIreInfoCon.SetSelectStepInfo.159.44"));
    ShowNext(Words("SoulFIreInfoCon.SetSelectStepInfo.166.37") + std::to_string(selectStep) +
                 Words("SoulFIreInfoCon.SetSelectStepInfo.168.37"),
             StatsOf(step) + Burns("SoulFIreInfoCon.SetSelectStepInfo.180.40", step) +
                 Condition(step, "SoulFIreInfoCon.SetSelectStepInfo.185.44"),
             isStep);
}

void SoulFIreInfoCon::CheckSoulFire_StepUpNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant"));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    const int step = UICon_SoulFire::StepOf(_CurrentGroupIndex);
    const bool hasNext = steps->Has(step);
    const _TextData_SoulFire& next = *(*steps)[hasNext ? step : steps->Count() - 1];
    ShowMaterial(_ItemIcon, _ItemNameText, next.iEnchantItem);
    const int have = Game().GetItemInvenCnt(next.iEnchantItem, true);
    ShowTries(hasNext);
    PriceLook::ShowMaterial(_ItemCountText, hasNext ? next.iEnchantItemCount : 0, hasNext ? have : 0);
    EnableTries(hasNext && have >= next.iEnchantItemCount && OwnLevel() >= next.iLimitLevel);
}

void SoulFIreInfoCon::SetSoulFire_StepUpStat() {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    const Steps* steps = GroupSteps();
    if (!steps) return;
    List<Line> lines;
    for (const _TextData_SoulFire* step : *steps) {
        const bool isReached = lines.Count() < UICon_SoulFire::StepOf(_CurrentGroupIndex);
        lines.Add({step->strSoulFireName,
                   StatsOf(*step) +
                       Burns(isReached ? "SoulFIreInfoCon.SetStat.226.40" : "SoulFIreInfoCon.SetStat.249.40", *step),
                   isReached});
    }
    ShowList(lines);
}

// --- Levels of a slot

void SoulFIreInfoCon::SetSoulFire_EnchantInfo() {
    const int first = UICon_SoulFire::FirstSlotOf(_CurrentGroupIndex);
    const Steps* steps = GroupSteps();
    if (GroupLevels() && steps) {
        const bool staysAfterSuccess = std::exchange(bIsSoulFireEnchant_SuccessUpdate, false);
        if (std::exchange(BIsSoulFIreEnchant_FirstOpen, false) && !staysAfterSuccess) {
            _iCurrentSoulFireEnchantIndex = first;
            for (int i = 0; i < StepCount && steps->Has(i) && (*steps)[i]->iEnchantOnOff == 1; ++i)
                if (UICon_SoulFire::LevelOf(first + i) < LastLevel) {
                    _iCurrentSoulFireEnchantIndex = first + i;
                    break;
                }
        }
        if (staysAfterSuccess) _UICon_SoulFire->UpdateContentsPower();
        ShowLevel(Words("SoulFIreInfoCon.SetEnchantInfo.73.37"), Words("SoulFIreInfoCon.SetEnchantInfo.108.37"),
                  Words("SoulFIreInfoCon.SetEnchantInfo.101.44"));
    }
    CheckSoulFire_EnchantNeedItem(_iCurrentSoulFireEnchantIndex);
}

void SoulFIreInfoCon::SetSelectSoulFire_EnchantInfo(int groupIndex, int selectStep) {
    _iCurrentSoulFireEnchantIndex = UICon_SoulFire::FirstSlotOf(groupIndex) + selectStep - 1;
    if (!GroupLevels()) return;
    ShowLevel(Words("SoulFIreInfoCon.SetSelectEnchantInfo.166.37"), Words("SoulFIreInfoCon.SetSelectStepInfo.NextInfo"),
              Words("SoulFIreInfoCon.SetEnchantInfo.101.44"));
    CheckSoulFire_EnchantNeedItem(_iCurrentSoulFireEnchantIndex);
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap(); // the mark goes there
}

void SoulFIreInfoCon::ShowLevel(const std::string& now, const std::string& next, const std::string& full) {
    const Levels& levels = *GroupLevels();
    const int level = UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex);
    const std::string unit = Words("SoulFIreInfoCon.SetInfo.110.37");
    std::string title = now + std::to_string(level) + unit;
    std::string contents = level > 0 ? ::StatsOf(*levels[level - 1]) : Words("UI.EFFECT.NONE");
    _CurrentInfo[0]->Object().SetActive(true);
    _CurrentInfo[0]->SetInfo(title, contents);
    if (level > 0) {
        _StapNameText->SetText(levels[level - 1]->strSoulFireEnchantName);
    } else { // the name of the first level, whose number is its last letter
        std::string name = levels[0]->strSoulFireEnchantName;
        if (!name.empty()) name.back() = '0';
        _StapNameText->SetText(name);
    }
    const bool hasNext = level < LastLevel && levels.Has(level);
    if (hasNext) {
        title = next + std::to_string(level + 1) + unit;
        contents = ::StatsOf(*levels[level]);
    }
    _EnchantPercentText->SetText(hasNext ? Words("SoulFIreInfoCon.SetEnchantInfo.139.44") +
                                               FormatNumber(levels[level]->iEnchantPercent, "P2")
                                         : full);
    ShowNext(title, contents, hasNext);
}

void SoulFIreInfoCon::CheckSoulFire_EnchantNeedItem(int iSoulFireEnchantStap) {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant2"));
    if (const Levels* levels = GroupLevels()) {
        const int level = UICon_SoulFire::LevelOf(iSoulFireEnchantStap);
        const bool hasNext = level < LastLevel && levels->Has(level);
        const _TextData_SoulFireEnchantInfo& next = *(*levels)[hasNext ? level : levels->Count() - 1];
        ShowMaterial(_ItemEnchantIcon1, _ItemEnchantNameText1, next.iEnchantUseItem1);
        ShowMaterial(_ItemEnchantIcon2, _ItemEnchantNameText2, next.iEnchantUseItem2);
        const int first = Game().GetItemInvenCnt(next.iEnchantUseItem1, true),
                  second = Game().GetItemInvenCnt(next.iEnchantUseItem2, true), fire = Game()._PlayData->_SoulFireCount;
        const auto show = [hasNext](const Ref<Text>& label, int have, int need) {
            PriceLook::ShowMaterial(label, hasNext ? need : 0, hasNext ? have : 0);
        };
        ShowTries(hasNext);
        show(_ItemEnchantCountText1, first, next.iEnchantUseItemValue1);
        show(_ItemEnchantCountText2, second, next.iEnchantUseItemValue2);
        show(_EnchantUselSoulFire_CountText, fire, next.iEnchantUseSoulFire);
        EnableTries(hasNext && first >= next.iEnchantUseItemValue1 && second >= next.iEnchantUseItemValue2 &&
                    fire >= next.iEnchantUseSoulFire);
    }
    SetSoulFire_EnchantStat();
}

void SoulFIreInfoCon::SetSoulFire_EnchantStat() {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    const Levels* levels = GroupLevels();
    if (!levels) return;
    List<Line> lines;
    for (const _TextData_SoulFireEnchantInfo* level : *levels)
        lines.Add({level->strSoulFireEnchantName, ::StatsOf(*level),
                   lines.Count() < UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex)});
    ShowList(lines);
    if (_StatObject->ActiveInHierarchy()) Start(ScrollPositionCoroutine());
}

// --- The list of all steps or levels

void SoulFIreInfoCon::ShowList(const List<Line>& lines) {
    while (_StatInfo.Count() < lines.Count())
        _StatInfo.Add(SceneObject::Copy(&_StatInfo[0]->Object(), _StatInfo[0]->Object().Parent())
                          ->GetComponent<ListItem_SoulFireInfo>());
    for (int i = 0; i < _StatInfo.Count(); ++i) {
        _StatInfo[i]->Object().SetActive(lines.Has(i));
        if (!lines.Has(i)) continue;
        const Line& line = lines[i];
        _StatInfo[i]->SetInfo(line.IsReached ? line.Title : Grey(line.Title),
                              line.IsReached ? line.Contents : Grey(line.Contents));
    }
}

void SoulFIreInfoCon::ClickStatOpenButton() {
    _StatObject->SetActive(true);
    _InfoObject->SetActive(false);
    Start(ScrollPositionCoroutine());
}
void SoulFIreInfoCon::ClickStatCloseButton() {
    _StatObject->SetActive(false);
    _InfoObject->SetActive(true);
}

// Brings the line that was reached last into view, once the lines have their heights.
Routine SoulFIreInfoCon::ScrollPositionCoroutine() {
    for (int i = 0; i < 4; ++i) co_await NextFrame();
    const bool isEnchant = eCurSoulFireInfoType == SoulFireInfoType::Enchant;
    const int reached =
        isEnchant ? UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex) : UICon_SoulFire::StepOf(_CurrentGroupIndex);
    const int count = isEnchant      ? (GroupLevels() ? GroupLevels()->Count() : 0)
                      : GroupSteps() ? GroupSteps()->Count()
                                     : 0;
    const float height = _StatContentsRectTr->Height(), hidden = height - _StatViewRectTr->Height();
    const float offset = count > 0 ? height / static_cast<float>(count) * static_cast<float>(reached - 1) : 0;
    _StatScroll->SetVerticalPosition(hidden > 0 ? std::clamp(1 - offset / hidden, 0.f, 1.f) : 1);
}

void ListItem_SoulFireInfo::SetInfo(const std::string& Title, const std::string& Contents) {
    _Title->SetText(Title);
    _Contents->SetText(Contents);
}
