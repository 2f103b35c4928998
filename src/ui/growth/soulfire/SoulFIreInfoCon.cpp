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
#include "ui/growth/soulfire/SoulFireTexts.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/items/ItemIcon_New.h"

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

// --- Choosing a fire, and whether it is raised or refined

void SoulFIreInfoCon::SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_) {
    _CurrentGroupIndex = GroupIndex;
    _UICon_SoulFire = UICon_SoulFire_;
    hasSeenSlots = false;
    const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(GroupIndex);
    const bool canBeRefined = steps && std::ranges::any_of(*steps, &_TextData_SoulFire::CanBeRefined);
    SetSoulFireEnchantBlock(canBeRefined);
    const bool isRaised = UICon_SoulFire::StepOf(GroupIndex) >= StepCount;
    // Otherwise the player would be told that this fire is too low for refining, though it has no slots to refine at
    // all.
    if (!canBeRefined && !isRaised) eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    OnDropdownValueChanged(ToInt(eCurSoulFireInfoType));
}

bool SoulFIreInfoCon::CheckSoulFireEnchantRedDotActive() const {
    if (hasSeenSlots || UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) return false;
    for (FireSlot slot{.Fire = _CurrentGroupIndex}; slot.Step <= StepCount; ++slot.Step)
        if (UICon_SoulFire::LevelOf(slot) > 0) return false;
    return true;
}

void SoulFIreInfoCon::UpdateRedDot() {
    RedDot->SetActive(CheckSoulFireEnchantRedDotActive() && IsShown(_Dropdown_SoulFireEnchant));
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
    if (IsRefining() && UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) {
        ToastWords("UICon_SoulFire.Enchant2OpenCheck");
        eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    }
    _Dropdown_SoulFireEnchant->SetSilently(ToInt(eCurSoulFireInfoType));
    if (IsRefining()) LookAtSlots();
    UpdateInfo();
    _InfoObject->SetActive(true);
    _StatObject->SetActive(false);
}

// Looking at the slots for the first time puts out the red dot, and chooses the first slot that can be refined.
void SoulFIreInfoCon::LookAtSlots() {
    if (std::exchange(hasSeenSlots, true)) return;
    _iCurrentSoulFireEnchantIndex =
        UICon_SoulFire::SlotToRefine(_CurrentGroupIndex).value_or(FireSlot{.Fire = _CurrentGroupIndex});
}

// --- What it shows of the fire, or of a slot

void SoulFIreInfoCon::UpdateInfo() {
    if (_CurrentGroupIndex <= 0) return;
    UpdateRedDot();
    Show(IsRefining() ? SoulFireTexts::OfLevels(_iCurrentSoulFireEnchantIndex, false)
                      : SoulFireTexts::OfSteps(_CurrentGroupIndex));
    CheckItem();
    SetEnchantMaterialViewActive();
    SetApply();
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap();
}
void SoulFIreInfoCon::SetSelectFireInfo(int selectStep) {
    if (!IsRefining()) return Show(SoulFireTexts::OfSteps(_CurrentGroupIndex, selectStep));
    _iCurrentSoulFireEnchantIndex = {.Fire = _CurrentGroupIndex, .Step = selectStep};
    Show(SoulFireTexts::OfLevels(_iCurrentSoulFireEnchantIndex, true));
    CheckItem();
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap(); // moves the mark to this slot
}

void SoulFIreInfoCon::Show(const SoulFireTexts& texts) {
    const auto write = [](ListItem_SoulFireInfo& row, const std::optional<SoulFireTexts::Part>& part) {
        row.Object().SetActive(part.has_value());
        if (part) row.SetInfo(part->Title, part->Contents);
    };
    write(*_CurrentInfo[0], texts.Now);
    write(*_CurrentInfo[1], texts.Next);
    _InfoScroll->SetVerticalPosition(1);
    _StapNameText->SetText(texts.Name);
    _EnchantPercentText->SetText(texts.Chance);
    ShowList(texts);
}

void SoulFIreInfoCon::SetEnchantMaterialViewActive() {
    const bool isEnchant = IsRefining();
    _EnchantTitleText->SetText(
        Words(isEnchant ? "UICon_SoulFire.EnchantTitle.Text_Enchant2" : "UICon_SoulFire.EnchantTitle.Text_Enchant"));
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

// --- What the next try costs

void SoulFIreInfoCon::CheckItem() {
    if (_CurrentGroupIndex <= 0) return;
    const auto* level = IsRefining() ? UICon_SoulFire::NextLevel(_iCurrentSoulFireEnchantIndex) : nullptr;
    const auto* step = IsRefining() ? nullptr : UICon_SoulFire::NextStep(_CurrentGroupIndex);
    const bool hasNext = level || step;
    ShowPart(_EnchantInfoCon_RectTransform, hasNext);
    ShowPart(_Obj_Tries, hasNext);
    ShowPart(_Obj_Whole, !hasNext);
    if (level) ShowCost(*level);
    if (step) ShowCost(*step);
}

// A line of the price: the item, and how many of it there are and are needed.
static void ShowMaterial(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, const Ref<Text>& count, int item,
                         int needed) {
    name->SetText(Items().GetItemName(item));
    icon->SetItemIcon(item);
    PriceLook::ShowItemsNeeded(count, needed, item);
}
void SoulFIreInfoCon::ShowCost(const _TextData_SoulFire& step) {
    ShowMaterial(_ItemIcon, _ItemNameText, _ItemCountText, step.iEnchantItem, step.iEnchantItemCount);
    EnableTries(!UICon_SoulFire::WhyNotTry(step));
}
void SoulFIreInfoCon::ShowCost(const _TextData_SoulFireEnchantInfo& level) {
    const auto [first, second] = level.ItemsNeeded();
    ShowMaterial(_ItemEnchantIcon1, _ItemEnchantNameText1, _ItemEnchantCountText1, first.Item, first.Count);
    ShowMaterial(_ItemEnchantIcon2, _ItemEnchantNameText2, _ItemEnchantCountText2, second.Item, second.Count);
    PriceLook::ShowPointsNeeded(_EnchantUselSoulFire_CountText, level.iEnchantUseSoulFire,
                                Game()._PlayData->_SoulFireCount);
    EnableTries(!UICon_SoulFire::WhyNotTry(level));
}
void SoulFIreInfoCon::EnableTries(bool on) {
    _EnchantButton->SetEnable(on);
    _AutoEnchantButton->SetEnable(on);
}

// --- The list of all steps or levels

void SoulFIreInfoCon::ShowList(const SoulFireTexts& texts) {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    listed = texts.All.Count();
    reachedOfList = texts.Reached;
    while (_StatInfo.Count() < listed)
        _StatInfo.Add(SceneObject::Copy(&_StatInfo[0]->Object(), _StatInfo[0]->Object().Parent())
                          ->GetComponent<ListItem_SoulFireInfo>());
    for (int i = 0; i < _StatInfo.Count(); ++i) {
        _StatInfo[i]->Object().SetActive(i < listed);
        if (i >= listed) continue;
        const auto written = [isReached = i < reachedOfList](const std::string& text) {
            return TextColours::ReachedText(text, isReached, TextColours::EffectsOf::SoulFires);
        };
        _StatInfo[i]->SetInfo(written(texts.All[i].Title), written(texts.All[i].Contents));
    }
    // The slot that was pressed may have come further than the one before, or has just risen.
    if (IsRefining() && _StatObject->ActiveInHierarchy()) Start(ScrollPositionCoroutine());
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
    const float height = _StatContentsRectTr->Height(), hidden = height - _StatViewRectTr->Height();
    const float offset = listed > 0 ? height / static_cast<float>(listed) * static_cast<float>(reachedOfList - 1) : 0;
    _StatScroll->SetVerticalPosition(hidden > 0 ? std::clamp(1 - offset / hidden, 0.f, 1.f) : 1);
}

void ListItem_SoulFireInfo::SetInfo(const std::string& Title, const std::string& Contents) {
    _Title->SetText(Title);
    _Contents->SetText(Contents);
}
