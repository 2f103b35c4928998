#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/player/SoulFires.h"
#include "game/texts/TextColours.h"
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
          FIELDS(_Dropdown_SoulFireEnchant, _EnchantInfoCon_RectTransform, _StatViewRectTr, _StatContentsRectTr, RedDot,
                 _InfoObject, _StatObject, _ApplyObject, _ItemViewObject, _ItemViewEnchantObject1,
                 _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject, _StapNameText, _EnchantTitleText,
                 _EnchantUselSoulFire_CountText, _EnchantPercentText, _EnchantButtonText, _AutoEnchantButtonText,
                 _AutoStopEnchantButtonText, _EnchantViewPassCheck_Text, _StatTitleText, _CurrentInfo, _InfoScroll,
                 _StatScroll, _ItemIcon, _ItemEnchantIcon1, _ItemEnchantIcon2, _ItemNameText, _ItemCountText,
                 _ItemEnchantNameText1, _ItemEnchantCountText1, _ItemEnchantNameText2, _ItemEnchantCountText2,
                 _Obj_Tries, _Obj_Whole, _EnchantButton, _AutoEnchantButton, _StatInfo),
          ACTIONS(ClickStatOpenButton, ClickStatCloseButton, ClickApply))
COMPONENT(ListItem_SoulFireInfo, Component, FIELDS(_Title, _Contents), ACTIONS())

static constexpr int StepCount = UICon_SoulFire::StepCount;

SoulFIreInfoCon::SoulFIreInfoCon()
    : Component(Component::Steps::None), eCurSoulFireInfoType(SoulFireInfoType::StepUp) {}

void SoulFIreInfoCon::Created() {
    _Dropdown_SoulFireEnchant->OnChanged.Add(this, &SoulFIreInfoCon::OnDropdownValueChanged);
    // In the open list of the drop-down, the entry for refining gets the red dot, too.
    _Dropdown_SoulFireEnchant->OnListMade.Add([this](const Ref<SceneObject>& list) {
        const auto labels = list->GetComponentsInChildren<Text>();
        constexpr int Refining = ToInt(SoulFireInfoType::Enchant);
        if (!CheckSoulFireEnchantRedDotActive() || !labels.Has(Refining)) return;
        const Ref<SceneObject> dot = SceneObject::Copy(RedDot, labels[Refining]->Object().Parent());
        dot->SetActive(true);
    });
}

const SoulFIreInfoCon::Steps* SoulFIreInfoCon::GroupSteps() const {
    return TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(_CurrentGroupIndex);
}
const SoulFIreInfoCon::Levels* SoulFIreInfoCon::GroupLevels() const {
    return TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(_CurrentGroupIndex);
}

void SoulFIreInfoCon::ShowMaterial(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item);
    name->SetText(row ? row->GetName(false) : "");
    icon->SetItemIcon(item);
}

// --- Choosing a fire, and whether it is raised or refined

void SoulFIreInfoCon::SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_) {
    _CurrentGroupIndex = GroupIndex;
    _UICon_SoulFire = UICon_SoulFire_;
    bIsCheckSoulFireEnchantRedDotOpen = true;
    const Steps* steps = GroupSteps();
    const bool canBeRefined = steps && std::ranges::any_of(*steps, &_TextData_SoulFire::CanBeRefined);
    SetSoulFireEnchantBlock(canBeRefined);
    const bool isRaised = UICon_SoulFire::StepOf(GroupIndex) >= StepCount;
    // Otherwise the player would be told that this fire is too low for refining, though it has no slots to refine at
    // all.
    if (!canBeRefined && !isRaised) eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    OnDropdownValueChanged(ToInt(eCurSoulFireInfoType));
}

bool SoulFIreInfoCon::CheckSoulFireEnchantRedDotActive() const {
    if (!bIsCheckSoulFireEnchantRedDotOpen || UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) return false;
    for (FireSlot slot{.Fire = _CurrentGroupIndex}; slot.Step <= StepCount; ++slot.Step)
        if (UICon_SoulFire::LevelOf(slot) > 0) return false;
    return true;
}

void SoulFIreInfoCon::UpdateRedDot() {
    const bool bIsSoulFireEnchantRedDotOpen = CheckSoulFireEnchantRedDotActive();
    RedDot->SetActive(bIsSoulFireEnchantRedDotOpen && IsShown(_Dropdown_SoulFireEnchant));
}

void SoulFIreInfoCon::SetSoulFireEnchantBlock(bool isOpen) {
    ShowWithBox(_Dropdown_SoulFireEnchant, isOpen);
    if (!isOpen) return;
    const int chosen = _Dropdown_SoulFireEnchant->Value();
    _Dropdown_SoulFireEnchant->SetOptions(
        {Words("UI.STAT_REWARD.SOUL_TITLE"), Words("UI.STAT_REWARD.SOULENCHANT_TITLE")});
    _Dropdown_SoulFireEnchant->SetSilently(chosen);
}

void SoulFIreInfoCon::OnDropdownValueChanged(int iSoulFireTypeIndex) {
    eCurSoulFireInfoType = SoulFireInfoType{iSoulFireTypeIndex};
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant && UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) {
        ToastWords("UICon_SoulFire.Enchant2OpenCheck");
        eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    }
    _Dropdown_SoulFireEnchant->SetSilently(ToInt(eCurSoulFireInfoType));
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant) LookAtSlots();
    UpdateInfo();
    _InfoObject->SetActive(true);
    _StatObject->SetActive(false);
}

// Looking at the slots for the first time puts out the red dot, and chooses the first slot that can be refined.
void SoulFIreInfoCon::LookAtSlots() {
    const bool BIsSoulFIreEnchant_FirstOpen = std::exchange(bIsCheckSoulFireEnchantRedDotOpen, false);
    if (BIsSoulFIreEnchant_FirstOpen)
        _iCurrentSoulFireEnchantIndex =
            UICon_SoulFire::SlotToRefine(_CurrentGroupIndex).value_or(FireSlot{.Fire = _CurrentGroupIndex});
}

void SoulFIreInfoCon::UpdateInfo() {
    if (_CurrentGroupIndex <= 0) return;
    UpdateRedDot();
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant) {
        SetSoulFire_EnchantInfo();
        SetSoulFire_EnchantStat();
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
    if (isEnchant) {
        _EnchantViewPassCheck_Text->SetText(Words("UICon_SoulFire.Button_(Legacy).Text_EnchantCheckmark"));
        _EnchantButtonText->SetText(Words("UICon_SoulFire.Button_Enchant.Text_Enchant2"));
        _AutoEnchantButtonText->SetText(Words("UICon_SoulFire.Button_AutoEnchant.Text_AutoEnchant2"));
        _AutoStopEnchantButtonText->SetText(Words("UICon_SoulFire.Button_AutoStop.Text_AutoEnchantStop"));
    } else {
        _EnchantViewPassCheck_Text->SetText(Words("UICon_SoulFire.Button (Legacy).Text_Checkmark"));
        _EnchantButtonText->SetText(Words("UI.UPGRADE.START"));
        _AutoEnchantButtonText->SetText(Words("UI.MAPAE.BTN.AUTOGROWTH"));
        _AutoStopEnchantButtonText->SetText(Words("UICon_SoulFire.Button_AutoStop.Text_AutoStop"));
    }
    _ItemViewObject->SetActive(!isEnchant);
    for (const Ref<SceneObject>& row :
         {_ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject})
        row->SetActive(isEnchant);
}

void SoulFIreInfoCon::SetApply() {
    _ApplyObject->SetActive(SoulFires::IsOn(Game()._PlayData->_SoulFireDetail, _CurrentGroupIndex));
}
void SoulFIreInfoCon::ClickApply() {
    Game().networkMain->SendSoulFireDetail(SoulFires::Switched(Game()._PlayData->_SoulFireDetail, _CurrentGroupIndex));
}

// Shows what the next try costs, or that there is no next step.
void SoulFIreInfoCon::ShowTries(bool hasNext) {
    ShowPart(_EnchantInfoCon_RectTransform, hasNext);
    ShowPart(_Obj_Tries, hasNext);
    ShowPart(_Obj_Whole, !hasNext);
}
void SoulFIreInfoCon::EnableTries(bool on) {
    _EnchantButton->SetEnable(on);
    _AutoEnchantButton->SetEnable(on);
}

void SoulFIreInfoCon::ShowNow(const std::string& title, const std::string& contents) {
    _CurrentInfo[Now]->Object().SetActive(true);
    _CurrentInfo[Now]->SetInfo(title, contents);
}
void SoulFIreInfoCon::ShowNext(const std::string& title, const std::string& contents) {
    _CurrentInfo[Next]->Object().SetActive(true);
    _CurrentInfo[Next]->SetInfo(title, contents);
    _InfoScroll->SetVerticalPosition(1);
}
void SoulFIreInfoCon::HideNext() {
    _CurrentInfo[Next]->Object().SetActive(false);
    _InfoScroll->SetVerticalPosition(1);
}

void SoulFIreInfoCon::CheckItem() {
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant)
        CheckSoulFire_EnchantNeedItem();
    else
        CheckSoulFire_StepUpNeedItem();
}

void SoulFIreInfoCon::SetSelectFireInfo(int selectStep) {
    if (eCurSoulFireInfoType == SoulFireInfoType::Enchant)
        SetSelectSoulFire_EnchantInfo(selectStep);
    else
        SetSelectSoulFire_StepUpInfo(selectStep);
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
        const auto written = [&line](const std::string& text) {
            return TextColours::ReachedText(text, line.IsReached, TextColours::EffectsOf::SoulFires);
        };
        _StatInfo[i]->SetInfo(written(line.Title), written(line.Contents));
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

// Scrolls to the last line that is reached, once the lines have their heights.
Routine SoulFIreInfoCon::ScrollPositionCoroutine() {
    constexpr int FramesOfLayout = 4;
    for (int i = 0; i < FramesOfLayout; ++i) co_await NextFrame();
    const bool isEnchant = eCurSoulFireInfoType == SoulFireInfoType::Enchant;
    const int reached =
        isEnchant ? UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex) : UICon_SoulFire::StepOf(_CurrentGroupIndex);
    const auto countOf = [](const auto* lines) { return lines ? lines->Count() : 0; };
    const int count = isEnchant ? countOf(GroupLevels()) : countOf(GroupSteps());
    const float height = _StatContentsRectTr->Height(), hidden = height - _StatViewRectTr->Height();
    const float offset = count > 0 ? height / static_cast<float>(count) * static_cast<float>(reached - 1) : 0;
    _StatScroll->SetVerticalPosition(hidden > 0 ? std::clamp(1 - offset / hidden, 0.f, 1.f) : 1);
}

void ListItem_SoulFireInfo::SetInfo(const std::string& Title, const std::string& Contents) {
    _Title->SetText(Title);
    _Contents->SetText(Contents);
}
