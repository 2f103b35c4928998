/*
 * Shows one soul fire in either of two views, raising it step by step or refining its slots, and
 * what the next try costs. SetGroupIndex must come first: it stores the fire and the window, and
 * goes through OnDropdownValueChanged, which settles the view and calls UpdateInfo to redraw
 * everything. Most methods come in pairs, one for each view, and IsRefining() picks between them.
 * The chosen slot is shared by the texts, the price and the list when refining. The list of all
 * steps or levels takes the place of the info, and scrolls to what has been reached.
 */
#include "ui/growth/soulfire/SoulFIreInfoCon.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/SoulFires.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/Button_Type1.h"
#include "ui/growth/soulfire/SoulFireTexts.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(SoulFIreInfoCon, Component,
          FIELDS(_Dropdown_SoulFireEnchant, _StatViewRectTr, _StatContentsRectTr, RedDot, _InfoObject, _StatObject,
                 _ApplyObject, _ItemViewObject, _ItemViewEnchantObject1, _ItemViewEnchantObject2,
                 _EnchantUselSoulFire_CountObject, _StapNameText, _EnchantTitleText, _EnchantUselSoulFire_CountText,
                 _EnchantPercentText, _EnchantButtonText, _AutoEnchantButtonText, _AutoStopEnchantButtonText,
                 _EnchantViewPassCheck_Text, _StatTitleText, _CurrentInfo, _InfoScroll, _StatScroll, _ItemIcon,
                 _ItemEnchantIcon1, _ItemEnchantIcon2, _ItemNameText, _ItemCountText, _ItemEnchantNameText1,
                 _ItemEnchantCountText1, _ItemEnchantNameText2, _ItemEnchantCountText2, _EnchantButton,
                 _AutoEnchantButton, _StatInfo),
          ACTIONS(ClickStatOpenButton, ClickStatCloseButton, ClickApply))
COMPONENT(ListItem_SoulFireInfo, Component, FIELDS(_Title, _Contents), ACTIONS())

static constexpr int StepCount = UICon_SoulFire::StepCount;

void SoulFIreInfoCon::Created() {
    _Dropdown_SoulFireEnchant->OnChanged.Add(this, &SoulFIreInfoCon::OnDropdownValueChanged);
    // In the open list of the drop-down, the entry for refining gets the red dot, too.
    _Dropdown_SoulFireEnchant->OnListMade.Add([this](const Ref<SceneObject>& list) {
        // The labels are looked up by the value of SoulFireInfoType, so the options must stand in
        // the order of that enum. The check is made whenever a list is made, as the state may have
        // changed since the last one.
        const auto labels = list->GetComponentsInChildren<Text>();
        constexpr int Refining = ToInt(SoulFireInfoType::Enchant);
        if (!CheckSoulFireEnchantRedDotActive() || !labels.Has(Refining)) return;
        const Ref<SceneObject> dot = SceneObject::Copy(RedDot, labels[Refining]->Object().Parent());
        // Switched on explicitly, so that the copy doesn't depend on whether RedDot itself is
        // showing at that moment.
        dot->SetActive(true);
    });
}

// --- Choosing a fire, and whether it is raised or refined

void SoulFIreInfoCon::SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_) {
    _CurrentGroupIndex = GroupIndex;
    _UICon_SoulFire = UICon_SoulFire_;
    // Choosing a fire arms the red dot again, and with it the search for a slot in LookAtSlots.
    // Otherwise the slot of the fire shown before would stay chosen.
    bIsCheckSoulFireEnchantRedDotOpen = true;
    const auto* steps = UICon_SoulFire::StepsOf(_CurrentGroupIndex);
    // Read from the table, not from what the player has reached: it is true if at least one step
    // of this fire can be refined. A fire without steps counts as one that can't.
    const bool canBeRefined = steps && std::ranges::any_of(*steps, &_TextData_SoulFire::CanBeRefined);
    SetSoulFireEnchantBlock(canBeRefined);
    const bool isRaised = UICon_SoulFire::StepOf(GroupIndex) >= StepCount;
    // Otherwise the player would be told that this fire is too low for refining, though it has no slots to refine at
    // all.
    if (!canBeRefined && !isRaised) eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    // Called directly rather than through the drop-down, so that everything is redrawn even if the
    // view stays the same. The view is kept from one fire to the next where the new fire allows
    // it.
    OnDropdownValueChanged(ToInt(eCurSoulFireInfoType));
}

bool SoulFIreInfoCon::CheckSoulFireEnchantRedDotActive() const {
    // The dot invites the player to something new: it needs a fire with all its steps that hasn't
    // been looked at for refining since it was chosen. The loop below then puts it out as soon as
    // a single slot has a level.
    if (!bIsCheckSoulFireEnchantRedDotOpen || UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) return false;
    for (FireSlot slot{.Fire = _CurrentGroupIndex}; slot.Step <= StepCount; ++slot.Step)
        if (UICon_SoulFire::LevelOf(slot) > 0) return false;
    return true;
}

void SoulFIreInfoCon::UpdateRedDot() {
    const bool bIsSoulFireEnchantRedDotOpen = CheckSoulFireEnchantRedDotActive();
    // For a fire that can't be refined the drop-down is hidden, and the dot has to stay off with
    // it.
    RedDot->SetActive(bIsSoulFireEnchantRedDotOpen && IsShown(_Dropdown_SoulFireEnchant));
}

void SoulFIreInfoCon::SetSoulFireEnchantBlock(bool isOpen) {
    ShowWithBox(_Dropdown_SoulFireEnchant, isOpen);
    if (!isOpen) return;
    // Remembered before the options are replaced and put back silently afterwards, so that setting
    // the texts neither loses the choice nor calls OnDropdownValueChanged.
    const int chosen = _Dropdown_SoulFireEnchant->Value();
    _Dropdown_SoulFireEnchant->SetOptions(
        {Words("UI.STAT_REWARD.SOUL_TITLE"), Words("UI.STAT_REWARD.SOULENCHANT_TITLE")});
    _Dropdown_SoulFireEnchant->SetSilently(chosen);
}

void SoulFIreInfoCon::OnDropdownValueChanged(int iSoulFireTypeIndex) {
    eCurSoulFireInfoType = SoulFireInfoType{iSoulFireTypeIndex};
    // Refining opens only when all steps are reached. With one step missing, the player gets a
    // message and the view falls back to raising; the drop-down is then set to match below.
    if (IsRefining() && UICon_SoulFire::StepOf(_CurrentGroupIndex) < StepCount) {
        ToastWords("UICon_SoulFire.Enchant2OpenCheck");
        eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    }
    _Dropdown_SoulFireEnchant->SetSilently(ToInt(eCurSoulFireInfoType));
    // Must come before UpdateInfo, which draws the red dot and the chosen slot: both are settled
    // here.
    if (IsRefining()) LookAtSlots();
    UpdateInfo();
    _InfoObject->SetActive(true);
    _StatObject->SetActive(false);
}

// Looking at the slots for the first time puts out the red dot, and chooses the first slot that can be refined.
void SoulFIreInfoCon::LookAtSlots() {
    // Reads the flag and clears it in one go. Going back and forth between the two views of the
    // same fire therefore keeps the slot that the player has chosen.
    const bool BIsSoulFIreEnchant_FirstOpen = std::exchange(bIsCheckSoulFireEnchantRedDotOpen, false);
    if (BIsSoulFIreEnchant_FirstOpen)
        _iCurrentSoulFireEnchantIndex =
            UICon_SoulFire::SlotToRefine(_CurrentGroupIndex).value_or(FireSlot{.Fire = _CurrentGroupIndex});
}

// --- What it shows of the fire, or of a slot

void SoulFIreInfoCon::UpdateInfo() {
    // No fire has been chosen yet, so there is nothing to draw.
    if (_CurrentGroupIndex <= 0) return;
    UpdateRedDot();
    if (IsRefining()) {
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
void SoulFIreInfoCon::SetSoulFire_StepUpInfo() {
    Show(SoulFireTexts::OfSteps(_CurrentGroupIndex));
    CheckSoulFire_StepUpNeedItem();
}
void SoulFIreInfoCon::SetSoulFire_EnchantInfo() {
    Show(SoulFireTexts::OfLevels(_iCurrentSoulFireEnchantIndex, false));
    CheckSoulFire_EnchantNeedItem();
}

void SoulFIreInfoCon::SetSelectFireInfo(int selectStep) {
    // A press means something different in each view. When raising, it only shows the texts of
    // that step, and the price stays that of the next step. When refining, it chooses the slot, so
    // price, list and mark change as well.
    if (IsRefining())
        SetSelectSoulFire_EnchantInfo(selectStep);
    else
        SetSelectSoulFire_StepUpInfo(selectStep);
}
void SoulFIreInfoCon::SetSelectSoulFire_StepUpInfo(int selectStep) {
    Show(SoulFireTexts::OfSteps(_CurrentGroupIndex, selectStep));
}
void SoulFIreInfoCon::SetSelectSoulFire_EnchantInfo(int selectStep) {
    _iCurrentSoulFireEnchantIndex = {.Fire = _CurrentGroupIndex, .Step = selectStep};
    Show(SoulFireTexts::OfLevels(_iCurrentSoulFireEnchantIndex, true));
    CheckSoulFire_EnchantNeedItem();
    SetSoulFire_EnchantStat();
    _UICon_SoulFire->SetCurrentSoulFireDetail_OpenGroup_CurStap(); // moves the mark to this slot
}

void SoulFIreInfoCon::Show(const std::optional<SoulFireTexts>& texts) {
    // Without texts, everything stays as it was, rather than being emptied.
    if (!texts) return;
    const auto write = [](ListItem_SoulFireInfo& row, const std::optional<SoulFireTexts::Part>& part) {
        // A row without a part is hidden, for example the one for what comes next when nothing
        // does.
        row.Object().SetActive(part.has_value());
        if (part) row.SetInfo(part->Title, part->Contents);
    };
    write(*_CurrentInfo[0], texts->Now);
    write(*_CurrentInfo[1], texts->Next);
    // 1 is the top: new texts are read from their beginning, wherever the old ones were scrolled
    // to.
    _InfoScroll->SetVerticalPosition(1);
    _StapNameText->SetText(texts->Name);
    _EnchantPercentText->SetText(texts->Chance);
}

void SoulFIreInfoCon::SetEnchantMaterialViewActive() {
    const bool isEnchant = IsRefining();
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
    // Raising takes one kind of item; refining takes two, and soul fires besides. Only the rows of
    // the current view are shown.
    _ItemViewObject->SetActive(!isEnchant);
    for (const Ref<SceneObject>& row :
         {_ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject})
        row->SetActive(isEnchant);
}

void SoulFIreInfoCon::SetApply() {
    _ApplyObject->SetActive(SoulFires::IsOn(Game()._PlayData->_SoulFireDetail, _CurrentGroupIndex));
}
void SoulFIreInfoCon::ClickApply() {
    // Only sends the switched value. The mark isn't touched here; it changes when SetApply runs
    // again with the new PlayData.
    Game().networkMain->SendSoulFireDetail(SoulFires::Switched(Game()._PlayData->_SoulFireDetail, _CurrentGroupIndex));
}

// --- What the next try costs

void SoulFIreInfoCon::CheckItem() {
    // Renews only the price and the buttons, so the texts of a step that the player is looking at
    // stay in place.
    if (IsRefining())
        CheckSoulFire_EnchantNeedItem();
    else
        CheckSoulFire_StepUpNeedItem();
}

static void ShowMaterial(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int item) {
    name->SetText(Items().GetItemName(item));
    icon->SetItemIcon(item);
}
void SoulFIreInfoCon::CheckSoulFire_StepUpNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant"));
    const auto* steps = UICon_SoulFire::StepsOf(_CurrentGroupIndex);
    if (!steps) return;
    const auto* next = UICon_SoulFire::NextStep(_CurrentGroupIndex);
    // After the last step there is no next one. The item of the last step is then shown with a
    // count of 0, and the buttons go dead. A list of steps must therefore have at least one entry.
    const _TextData_SoulFire& shown = next ? *next : *steps->Last();
    ShowMaterial(_ItemIcon, _ItemNameText, shown.iEnchantItem);
    if (next)
        PriceLook::ShowItemsNeeded(_ItemCountText, next->iEnchantItemCount, next->iEnchantItem);
    else
        PriceLook::ShowPointsNeeded(_ItemCountText, 0, 0);
    // A try needs a next step and no reason against it. The second value only tells EnableTries
    // which explanation fits.
    EnableTries(next && !UICon_SoulFire::WhyNotTry(*next), next != nullptr);
}
void SoulFIreInfoCon::CheckSoulFire_EnchantNeedItem() {
    _EnchantTitleText->SetText(Words("UICon_SoulFire.EnchantTitle.Text_Enchant2"));
    const auto* levels = UICon_SoulFire::LevelsOf(_CurrentGroupIndex);
    if (!levels) return;
    // The levels belong to the fire, but the next one depends on the chosen slot, so the slot must
    // be set before this is called.
    const auto* next = UICon_SoulFire::NextLevel(_iCurrentSoulFireEnchantIndex);
    const auto [first, second] = (next ? *next : *levels->Last()).ItemsNeeded();
    ShowMaterial(_ItemEnchantIcon1, _ItemEnchantNameText1, first.Item);
    ShowMaterial(_ItemEnchantIcon2, _ItemEnchantNameText2, second.Item);
    if (next) {
        PriceLook::ShowItemsNeeded(_ItemEnchantCountText1, first.Count, first.Item);
        PriceLook::ShowItemsNeeded(_ItemEnchantCountText2, second.Count, second.Item);
        // Soul fires are points, not items: what the player has comes from PlayData instead of his
        // bag.
        PriceLook::ShowPointsNeeded(_EnchantUselSoulFire_CountText, next->iEnchantUseSoulFire,
                                    Game()._PlayData->_SoulFireCount);
    } else
        for (const Ref<Text>& label : {_ItemEnchantCountText1, _ItemEnchantCountText2, _EnchantUselSoulFire_CountText})
            PriceLook::ShowPointsNeeded(label, 0, 0);
    EnableTries(next && !UICon_SoulFire::WhyNotTry(*next), next != nullptr);
}

void SoulFIreInfoCon::EnableTries(bool on, bool hasNext) {
    for (const Ref<Button_Type1>& button : {_EnchantButton, _AutoEnchantButton}) {
        button->SetEnable(on);
        // The reason sits on the button that stands in for the disabled one. A next step that
        // can't be tried yet names material or level; without a next step, it says that the last
        // one is reached.
        if (const auto dead = button->_Enable_False_Object->GetComponentInChildren<Button>(true))
            dead->SetWhyDead(Words(hasNext ? "UI.WHY.MATERIAL_OR_LEVEL" : "UI.WHY.LAST_STEP"));
    }
}

// --- The list of all steps or levels

void SoulFIreInfoCon::SetSoulFire_StepUpStat() {
    ShowList(SoulFireTexts::AllSteps(_CurrentGroupIndex), UICon_SoulFire::StepOf(_CurrentGroupIndex));
}
void SoulFIreInfoCon::SetSoulFire_EnchantStat() {
    ShowList(SoulFireTexts::AllLevels(_CurrentGroupIndex), UICon_SoulFire::LevelOf(_iCurrentSoulFireEnchantIndex));
    // The slot that was pressed may have come further than the one before, or has just risen.
    if (_StatObject->ActiveInHierarchy()) Start(ScrollPositionCoroutine());
}

void SoulFIreInfoCon::ShowList(const List<SoulFireTexts::Part>& all, int reached) {
    _StatTitleText->SetText(Words("UI.SoulFire.StatTitle_" + std::to_string(_CurrentGroupIndex)));
    // Leaves the rows and both counts as they were, so that scrolling still fits the rows on show.
    if (all.Empty()) return;
    listed = all.Count();
    reachedOfList = reached;
    // Rows are copied from the first one, which must exist, and are kept for later. If 10 were
    // made and 7 are needed, the last 3 are only hidden.
    while (_StatInfo.Count() < listed)
        _StatInfo.Add(SceneObject::Copy(&_StatInfo[0]->Object(), _StatInfo[0]->Object().Parent())
                          ->GetComponent<ListItem_SoulFireInfo>());
    for (int i = 0; i < _StatInfo.Count(); ++i) {
        _StatInfo[i]->Object().SetActive(i < listed);
        if (i >= listed) continue;
        // Rows count from 0: with 3 reached, rows 0, 1 and 2 are written as reached, and row 3 is
        // the next one.
        const auto written = [isReached = i < reached](const std::string& text) {
            return TextColours::ReachedText(text, isReached, TextColours::EffectsOf::SoulFires);
        };
        _StatInfo[i]->SetInfo(written(all[i].Title), written(all[i].Contents));
    }
}

void SoulFIreInfoCon::ClickStatOpenButton() {
    _StatObject->SetActive(true);
    _InfoObject->SetActive(false);
    // Started after the list is switched on, because its rows get their heights only while it is
    // shown.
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
    // Measured only after the waiting, and the counts are read then, too, so a list that was
    // filled anew in the meantime is scrolled by its latest state.
    const float height = _StatContentsRectTr->Height(), hidden = height - _StatViewRectTr->Height();
    // Takes all lines as equally high and puts the last reached one at the top. With 10 lines in a
    // height of 1000, a view of 400 and 5 reached, the offset is 400 of 600 hidden, which gives a
    // position of about 0.33.
    const float offset = listed > 0 ? height / static_cast<float>(listed) * static_cast<float>(reachedOfList - 1) : 0;
    // The limits catch both ends: with nothing reached the offset is negative and the list stays
    // at the top, and near the end it stops at the bottom. If everything fits, nothing is hidden,
    // and there is no division by zero.
    _StatScroll->SetVerticalPosition(hidden > 0 ? std::clamp(1 - offset / hidden, 0.f, 1.f) : 1);
}

void ListItem_SoulFireInfo::SetInfo(const std::string& Title, const std::string& Contents) {
    _Title->SetText(Title);
    _Contents->SetText(Contents);
}
