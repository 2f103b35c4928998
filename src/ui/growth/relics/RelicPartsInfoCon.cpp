/*
 * Runs the panel for one part of a relic, whose dropdown switches between restoring, the climax
 * and the relic's stats. Choosing a part goes through ChoosePart and SetDropBoxValue to
 * ClickEffectDropBox, which shows the pieces of the view and then fills them. FindCondition sums
 * up prices, outcomes and a running series in one condition, and SetButton shows it on the
 * buttons. Several methods read currentPart without a check, so a known part must have been chosen
 * before they are called. SelectedID is the place of the chosen material in that part's list.
 */
#include "ui/growth/relics/RelicPartsInfoCon.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/relics/RelicDetailCon.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/relics/UICon_Relics.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(RelicPartsInfoCon, Component,
          FIELDS(_Dropdown_RelicEffect, _Dropdown_Badge, _BotCon, Text_Title, Text_CurrentEff, Material, Power,
                 Text_MaterialTitle, Text_MaterialCnt, Text_PowerTitle, Text_PowerCnt, Text_Dia, Text_BtnRestore,
                 Text_BtnAutoRestore, Text_SuccessPercent, _Text_NeedItemTitle, Text_DrawsAgain, OpenBtn, AutoOpenBtn,
                 Space_Again, Space_First, PercentageButton, CloseButton, EffectListCon, _Scroll, Text_CollectionTitle,
                 Text_TotalEff, Text_CompleteEff, Text_HowToRestore, Obj_Complete, _ClimaxEffectCon, _ClimaxCon,
                 _ButtonCon, _Obj_Skip, _Text_ClimaxTitle, _Text_ClimaxEff, _Text_ClimaxBtn),
          ACTIONS(PercentageButtonClick, CloseButtonClick, MiniInvenOpen, ClickClimaxTry))

using Condition = Enum_RelicCondition;

namespace {
// Our tables have neither of these items, but a content pack can bring them.
constexpr int AnyMaterial = 90301;   // can be used for every part
constexpr int FixedMaterial = 32031; // parts that need this item take no other one
} // namespace

void RelicPartsInfoCon::Created() {
    // The new entry number is ignored because ClickEffectDropBox asks the dropdown itself through
    // Shown.
    _Dropdown_RelicEffect->OnChanged.Add([this](int) { ClickEffectDropBox(); });
    _Dropdown_RelicEffect->OnListMade.Add(this, &RelicPartsInfoCon::MarkOpenList);
}
// Puts back what PercentageButtonClick has switched, so that the panel doesn't open next time in
// the list of chances.
void RelicPartsInfoCon::Disabled() {
    EffectListCon->SetActive(true);
    PercentageButton->SetActive(true);
    CloseButton->SetActive(false);
}
void RelicPartsInfoCon::Close() {
    Object().SetActive(false);
}

// --- What is shown

void RelicPartsInfoCon::SetDropBoxList(enum_RelicClimaxDropBox enum_Drop) {
    static const std::map<View, const char*> names{{Restore, "UI.RELIC_CLIMAX.DROPDOWN.OPTION_0"},
                                                   {Climax, "UI.RELIC_CLIMAX.DROPDOWN.OPTION_1"},
                                                   {Effects, "UI.RELIC_CLIMAX.DROPDOWN.OPTION_2"}};
    // Has to be set before Offered is called, which depends on it. The entries are added in the
    // order of Offered, because Shown uses the entry's number as a place in that list.
    _enum_DropBox = enum_Drop;
    List<std::string> entries;
    for (View view : Offered()) entries.Add(Words(names.at(view)));
    _Dropdown_RelicEffect->SetOptions(entries);
    UpdateClimaxDropDoownBadge();
}
auto RelicPartsInfoCon::Offered() const -> List<View> {
    // Without a climax, entry 1 is Effects and not Climax, so a number from the dropdown means
    // nothing until it has gone through Offered.
    if (_enum_DropBox == enum_RelicClimaxDropBox::NoneClimax) return {Restore, Effects};
    return {Restore, Climax, Effects};
}
RelicPartsInfoCon::View RelicPartsInfoCon::Shown() const {
    return Offered()[_Dropdown_RelicEffect->Value()];
}
void RelicPartsInfoCon::SetDropBoxValue(View view) {
    const int entry = Offered().IndexOf(view);
    _Dropdown_RelicEffect->SetSilently(std::max(entry, 0)); // the first one if this view isn't offered
    // Called directly, so that the view is filled even if the entry stays the same, as when
    // another part is chosen in the same view.
    ClickEffectDropBox();
}

int RelicPartsInfoCon::PartIdx() const {
    return currentPart ? currentPart->iRelicParts_Index : 0;
}
bool RelicPartsInfoCon::HasClimax() const {
    return currentPart && RelicEffects::HasClimax(currentPart->iRelic_Index);
}

void RelicPartsInfoCon::SelectRelicInfo(int partIdx) {
    // The climax view stays open when the player moves to another slot; from the relic's stats he
    // comes back to restoring.
    ChoosePart(partIdx, Shown() == Climax ? Climax : Restore);
}
void RelicPartsInfoCon::SelectRelicClimaxInfo(int partIdx) {
    ChoosePart(partIdx, Climax);
}
void RelicPartsInfoCon::ChoosePart(int partIdx, View view) {
    const auto* part = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(partIdx);
    // An unknown number leaves the earlier part and its view in place.
    if (!part) return;
    // Must be set before SetDropBoxValue, which fills the view from it.
    currentPart = part;
    SetDropBoxValue(view);
    UpdateClimaxDropDoownBadge();
}

void RelicPartsInfoCon::ShowTotals(bool on) {
    for (const Ref<Text>& part : {Text_CollectionTitle, Text_TotalEff, Text_HowToRestore}) ShowPart(part, on);
    for (const Ref<Text>& part : {Text_Title, Text_CurrentEff, Text_SuccessPercent}) ShowPart(part, !on);
    ShowPart(Obj_Complete, on);
    ShowPart(Text_CompleteEff, on);
    // The climax texts are hidden whichever way the call goes, so code that shows a climax has to
    // turn them on after it.
    ShowPart(_ClimaxEffectCon, false);
    ShowPart(_Text_ClimaxEff, false);
}

void RelicPartsInfoCon::ClickEffectDropBox() {
    if (!currentPart) return;
    const View view = Shown();
    _Scroll->SetVerticalPosition(1);
    // This and the next line also undo the list of chances, which is why CloseButtonClick can
    // simply call this method.
    EffectListCon->SetActive(true);
    CloseButton->SetActive(false);
    ShowTotals(view == Effects);
    _ClimaxCon->SetActive(view == Climax);
    _ButtonCon->SetActive(view != Climax);
    _Obj_Skip->SetActive(view != Climax); // before a climax the player is asked in a dialog with its own check box
    _BotCon->SetActive(view != Effects);
    PercentageButton->SetActive(view != Effects);
    ShowPart(Text_DrawsAgain, false);
    switch (view) {
    case Restore:
        SetText();
        // The place is checked again because the new part may have fewer materials or a fixed one.
        // SetButton follows, since the condition depends on the chosen material.
        SetItem(SelectedID);
        SetButton();
        break;
    case Climax: SetClimaxText(); break;
    case Effects: SetEachRelicEff(); break;
    }
}

void RelicPartsInfoCon::ShowMeans() {
    // A hidden panel can be skipped, because ClickEffectDropBox fills in the price and the buttons
    // anew.
    const bool isShown = currentPart && Object().ActiveInHierarchy();
    if (!isShown || Shown() != Restore || RelicWindow()->bisRestoring()) return;
    ShowDiamonds(); // the other prices follow by themselves
    SetButton();
}

// --- What the part can give

void RelicPartsInfoCon::SetText() {
    Text_Title->SetText(RelicEffects::NameOf(*currentPart));
    Text_SuccessPercent->SetText(NamedText(Words("UI.RELIC.RESTORE_SUCCESS_PERCENT"),
                                           ChanceText(currentPart->RestoreChance(), {.IsCutOff = true})));
    const int StatCount = RelicEffects::OutcomesOf(*currentPart);
    std::string text;
    for (int outcome = 1; outcome <= StatCount; ++outcome) {
        // The lines end with a break already, so this one leaves an empty line between two
        // outcomes.
        if (outcome > 1) text += "\n";
        // A single outcome has an empty title, which would leave a blank line at the top.
        if (StatCount > 1) text += RelicEffects::OutcomeTitle(*currentPart, outcome) + "\n";
        // Option is 0 for a part that isn't restored, so no outcome is then marked as reached.
        const std::string colour = TextColours::OfReached(outcome == Option(), TextColours::EffectsOf::RelicParts);
        for (const auto& [stat, value] : RelicEffects::StatsOf(*currentPart, outcome))
            text += TextColours::RichTextColor(colour, StatGainText(stat, value)) + "\n";
    }
    Text_CurrentEff->SetText(text);
}

// --- What it costs

int RelicPartsInfoCon::PlaceOf(const List<RelicMaterialData>& materials, int item) {
    for (int i = 0; i < materials.Count(); ++i)
        if (materials[i].iMaterialIndex == item) return i;
    // An item that isn't in the list falls back to the first material.
    return 0;
}
int RelicPartsInfoCon::Choosable(const List<RelicMaterialData>& materials, int place) {
    // Has is asked first, so that an empty list doesn't reach materials[0]. If the first material
    // is 32031, place 1 turns into 0 even if the list has a second entry.
    const bool hasChoice = materials.Has(place) && materials[0].iMaterialIndex != FixedMaterial;
    return hasChoice ? place : 0;
}
int RelicPartsInfoCon::ChosenMaterial() const {
    const auto& materials = currentPart->List_RelicMaterial;
    return materials.Has(SelectedID) ? materials[SelectedID].iMaterialIndex : 0;
}

void RelicPartsInfoCon::ShowMaterial(const List<RelicMaterialData>& materials, int chosen, int needed, int energy,
                                     const char* title) {
    const bool isThere = materials.Has(chosen);
    ShowPart(Material, isThere);
    _Text_NeedItemTitle->SetText(Words(title));
    if (isThere) {
        const int item = materials[chosen].iMaterialIndex;
        Material->SetItemIcon(item, materials[chosen].bMaterialBoundType);
        PriceLook::ShowItemsNeeded(Text_MaterialCnt, needed, item);
        Text_MaterialTitle->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(item));
    }
    Power->SetDirectly("Icon_Relic", 0, AtlasType::BundleUIAtlas);
    PriceLook::ShowPrice(Text_PowerCnt, energy, enum_CostType::RelicEnergy);
}

// How many are needed stands with the first material, even if the player has chosen another.
void RelicPartsInfoCon::SetItem(int iSelectedIndex) {
    const auto& materials = currentPart->List_RelicMaterial;
    SelectedID = Choosable(materials, iSelectedIndex);
    // iDefaultMaterialCount is the price in relic energy and not a number of materials; CanPay
    // compares it with relicEnergy.
    ShowMaterial(materials, SelectedID, materials.Empty() ? 0 : materials[0].iMaterialCount,
                 currentPart->iDefaultMaterialCount, "UI.RELIC_NEED_ITEM_TITLE");
    ShowDiamonds();
}
void RelicPartsInfoCon::ShowDiamonds() {
    PriceLook::ShowPrice(Text_Dia, RelicEffects::DiamondsLine(*currentPart), HasDiamonds());
}
// A run through all parts restores each part only once, so it needs no diamonds.
bool RelicPartsInfoCon::HasDiamonds() const {
    const Ref<UICon_Relics> window = RelicWindow();
    return (window && window->bAuto()) || RelicEffects::HasDiamondsFor(*currentPart);
}

bool RelicPartsInfoCon::CheckCollectionAble(int itemIdx) const {
    const auto& materials = currentPart->List_RelicMaterial;
    // The first entry sets the amount for any item asked about: if it says 3, the item of the
    // second entry is needed 3 times too. A part without materials needs none.
    return materials.Empty() || Game().CountToSpend(itemIdx) >= materials[0].iMaterialCount;
}

bool RelicPartsInfoCon::CanPay() const {
    // Energy, diamonds and material must all suffice. One of the two items has to cover the whole
    // amount: with 3 needed, 2 of one and 1 of the other are not enough.
    return Game().relicEnergy >= currentPart->iDefaultMaterialCount && HasDiamonds() &&
           (CheckCollectionAble(AnyMaterial) || CheckCollectionAble(ChosenMaterial()));
}

const char* RelicPartsInfoCon::ReasonAgainst() const {
    // The first reason found is the one shown: first what closes the part itself, then the
    // window's level check, then price and order.
    if (const char* why = currentPart ? RelicEffects::WhyClosed(*currentPart) : nullptr) return why;
    if (RelicWindow()->IsLevelTooLow()) return "UI.RELIC.RESTORE.LEVEL_ERROR";
    // Has to stand before FindCondition, which reads currentPart without a check.
    if (!currentPart) return "UI.RELIC.RESTORE.UNLOCK_ERROR";
    switch (FindCondition()) {
    case Condition::Completed: return "UI.RELIC.RESTORE.COMPLETED_ERROR";
    case Condition::NeedMoreCash: return "UI.RELIC.RESTORE.COST_ERROR";
    case Condition::Unopened: return "UI.RELIC.RESTORE.UNLOCK_ERROR";
    default: return nullptr; // it can be restored, or a press stops the run
    }
}
int RelicPartsInfoCon::OutcomeAt(int place) const {
    const List<int>* outcomes = Game().dic_Relics.Find(currentPart->iRelic_Index);
    // Places count from 1, so place 1 is entry 0. A relic without a record and a list that is too
    // short both count as not restored.
    return outcomes && outcomes->Has(place - 1) ? (*outcomes)[place - 1] : 0;
}

int RelicPartsInfoCon::Option() const {
    // Despite its name, iRelicMaterial_Index is used here as the part's place within its relic,
    // counted from 1.
    return OutcomeAt(currentPart->iRelicMaterial_Index);
}
bool RelicPartsInfoCon::HasLastOutcome() const {
    // Goes by the last outcome, not by IsAtItsBest: of three outcomes, 3 ends it. The check for 0
    // keeps out a part that isn't restored.
    return Option() > 0 && Option() >= RelicEffects::OutcomesOf(*currentPart);
}
bool RelicPartsInfoCon::_isAutoActivating() const {
    return RelicWindow()->IsRunning();
}
bool RelicPartsInfoCon::IsItsTurn() const {
    // The first part can be restored at once; a later one needs an outcome at the place before it,
    // so place 3 looks at place 2.
    return currentPart->iPrevIndex == 0 || OutcomeAt(currentPart->iRelicMaterial_Index - 1) > 0;
}
Condition RelicPartsInfoCon::FindCondition() const {
    // The order of the checks decides what the player is told. A running series comes first while
    // it can be paid, so that it can be stopped; once the means run out, the later checks apply.
    if (_isAutoActivating() && CanPay()) return Condition::AutoRestoreActivating;
    // Comes before the price, so that a finished part isn't reported as too expensive.
    if (HasLastOutcome()) return Condition::Completed;
    if (!CanPay()) return Condition::NeedMoreCash;
    // A restored part can be tried again without a look at the part before it. A part that is
    // neither payable nor due has already been reported as too expensive.
    if (IsRestored()) return Condition::RestorePossible;
    return IsItsTurn() ? Condition::Possible : Condition::Unopened;
}

void RelicPartsInfoCon::NameButtons() {
    const bool isRestored = IsRestored();
    Text_BtnRestore->SetText(Words(isRestored ? "UI.RELIC.RESTORE_RETRY.BUTTON_TEXT" : "UI.RELIC.RESTORE.BUTTON_TEXT"));
    Text_BtnAutoRestore->SetText(
        Words(isRestored ? "UI.RELIC.RESTORE_RETRY_AUTO.BUTTON_TEXT" : "UI.RELIC.RESTORE_AUTO.BUTTON_TEXT"));
    PlaceButton(Restoring, isRestored);
}
void RelicPartsInfoCon::PlaceButton(Step step, bool isAgain) {
    // One of the two spaces of a step is shown at a time, so both have to be switched together.
    ShowPart(Space_Again[step], isAgain);
    ShowPart(Space_First[step], !isAgain);
}
void RelicPartsInfoCon::SetButton() {
    const Ref<UICon_Relics> window = RelicWindow();
    if (!window) return;
    currentBtnCondition = FindCondition();
    const bool isAutoActivating = currentBtnCondition == Condition::AutoRestoreActivating;
    // The captions are left alone during a series, because the second button gets its own text for
    // stopping below.
    if (!isAutoActivating && !window->IsLevelTooLow()) NameButtons();
    ShowPart(Text_DrawsAgain, IsRestored() && !HasLastOutcome());
    const char* why = ReasonAgainst();
    // During a series the single restoration is blocked, while the other button stays usable as
    // long as there is no reason against it, since a press on it stops the series.
    SetUsableUnless(OpenBtn, isAutoActivating ? "UI.RELIC.RESTORE_AUTO.RUNNING" : why);
    SetUsableUnless(AutoOpenBtn, why);
    // The look for stopping is set last, so that the calls above can't overwrite it.
    if (!isAutoActivating) return;
    Text_BtnAutoRestore->SetText(Words("UI.RELIC.RESTORE_STOP.BUTTON_TEXT"));
    AutoOpenBtn->SetSprite(UIManager::instance->GetSprite("UI_Btn3", AtlasType::BundleUIAtlas));
}

// --- Chances

void RelicPartsInfoCon::PercentageButtonClick() {
    const View view = Shown();
    // The relic's stats have no chances to show, and without a part there is nothing to list.
    if (!currentPart || currentPart->iRelicParts_Index == 0 || view == Effects) return;
    PercentageButton->SetActive(false);
    EffectListCon->SetActive(false);
    CloseButton->SetActive(true);
    if (view == Climax)
        ListClimaxStats();
    else
        ShowRestoreChances();
}

void RelicPartsInfoCon::ShowRestoreChances() {
    std::string text;
    const int StatCount = RelicEffects::OutcomesOf(*currentPart);
    // With a single outcome the loop doesn't run, and the text stays empty. Otherwise there is one
    // title a line, without a break at the end.
    for (int outcome = 1; StatCount > 1 && outcome <= StatCount; ++outcome)
        text += (text.empty() ? "" : "\n") + RelicEffects::OutcomeTitle(*currentPart, outcome);
    Text_CurrentEff->SetText(text);
}

void RelicPartsInfoCon::CloseButtonClick() {
    ClickEffectDropBox();
}

// --- Another material

void RelicPartsInfoCon::MiniInvenOpen() {
    const View view = Shown();
    if (!currentPart || view == Effects) return;
    // Captures the view by value, so that the picker gets the one in which the player pressed,
    // whenever the function is called.
    const auto fill = [this, view](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        const int shown = Material->index;
        // Names the item that the picker should take as chosen; 0 if the icon shows none or the
        // player no longer has any of it.
        const uint64_t chosen = shown > 0 && Game().GetInvenItemCount(shown) > 0 ? Game().GetItemUnique(shown) : 0;
        const bool isClimax = view == Climax;
        // The view decides which method receives the item, so a choice for the climax doesn't
        // change SelectedID through ClickSetMaterItem.
        const auto take =
            isClimax ? &RelicPartsInfoCon::ClickSetClimaxMaterItem : &RelicPartsInfoCon::ClickSetMaterItem;
        picker->Open_For_RelicMaterial(PartIdx(), {this, take}, chosen,
                                       isClimax ? RelicTry::FirstClimax : RelicTry::Restore);
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

void RelicPartsInfoCon::ClickSetMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData) {
    // The item may have left the inventory while the picker was open, so it is looked up again by
    // its unique number.
    if (!LiveData || !Game().inventoryItems_New.Contains(LiveData->unique)) return;
    // SetItem must come before SetButton, because CanPay asks for the material at SelectedID.
    SetItem(PlaceOf(currentPart->List_RelicMaterial, LiveData->index));
    SetButton();
}
