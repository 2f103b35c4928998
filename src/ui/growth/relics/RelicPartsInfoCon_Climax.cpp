// The climax of a part, and the stats of a whole relic.
#include "ui/growth/relics/RelicPartsInfoCon.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/StatSums.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/relics/UICon_Relics.h"

namespace {
// The key under which the UI manager keeps the choice not to be asked again. ClickClimaxTry reads
// it and ConfirmClimaxTry writes it, so both have to use the same one.
const char* const NoQuestion = "RelicClimax";

const Dictionary<int, _TextData_RelicClimax*>& Climaxes() {
    return TextDataHolder::GetTextData_RelicClimax().m_dicTextData_RelicClimax;
}
// Gives 0 for a part without an entry as well as for one whose entry holds 0. Where the difference
// matters, as in UpdateClimaxDropDoownBadge, the dictionary is read directly.
int ClimaxOf(int part) {
    const int* held = Game().dicRelicParts_ClimaxData.Find(part);
    return held ? *held : 0;
}
bool IsClimaxPossible() {
    const Ref<UICon_Relics> window = RelicWindow();
    return window && window->IsRelicClimaxTry();
}
} // namespace

// Needs a chosen part, since currentPart is read without a check. The chosen material is set again
// here because the place kept from another part may not fit the list of this one.
void RelicPartsInfoCon::SetClimaxText() {
    SetUsable(OpenBtn, false); // these two restore parts
    SetUsable(AutoOpenBtn, false);
    Text_Title->SetText(RelicEffects::NameOf(*currentPart));
    ShowClimaxChance();
    const _TextData_RelicClimax* climax = Climaxes().Get(ClimaxOf(PartIdx()));
    _Text_ClimaxBtn->SetText(Words(climax ? "UI.RELIC.CLIMAX_BTN_AGAIN" : "UI.RELIC.CLIMAX_BTN_TEXT"));
    PlaceButton(Blossoming, climax != nullptr);
    SetClimaxItem(climaxMaterial);
    if (!climax)
        Text_CurrentEff->SetText(Words("UI.RELIC_CLIMAX.NON_STAT"));
    else if (currentPart->iClimax_Percent == 0)
        Text_CurrentEff->SetText(Words("UI.RELIC_CLIMAX.NON_OPEN"));
    else
        Text_CurrentEff->SetText(TextData_ItemInfo::GetStatData(climax->iStat_Index, climax->iStat_Value) + "\n\n" +
                                 Words("UI.RELIC_CLIMAX.REPLACES"));
}

// Choosable turns a place beyond the end of the list into 0: with two materials, place 2 becomes
// 0. An empty list gives 0 too, but has no element there, hence the separate count of 0.
void RelicPartsInfoCon::SetClimaxItem(int iSelectedIndex) {
    const auto& materials = currentPart->List_ClimaxMaterial;
    climaxMaterial = Choosable(materials, iSelectedIndex);
    ShowMaterial(materials, climaxMaterial, materials.Empty() ? 0 : materials[climaxMaterial].iMaterialCount,
                 currentPart->iClimax_NeedRelicPower, "UI.RELIC_CLIMAX_NEED_ITEM_TITLE");
    // A climax is paid for with a material and relic energy alone, so this label stays empty.
    Text_Dia->SetText("");
}

void RelicPartsInfoCon::ClickSetClimaxMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData) {
    // The former choice stays if nothing was picked or if the item isn't in the inventory. An item
    // that the part doesn't take passes this check, but PlaceOf then gives 0, the first material.
    if (!LiveData || !Game().inventoryItems_New.Contains(LiveData->unique)) return;
    SetClimaxItem(PlaceOf(currentPart->List_ClimaxMaterial, LiveData->index));
}

void RelicPartsInfoCon::ShowClimaxChance() {
    Text_SuccessPercent->SetText(
        ChanceInText(Words("UI.RELIC_CLIMAX_OPEN_PERCENT"), "%f", currentPart->ClimaxChance(), WholePercent));
}
// Overwrites the text that SetClimaxText wrote about the climax the part has, so that method has
// to run again to bring it back.
void RelicPartsInfoCon::ListClimaxStats() {
    ShowClimaxChance();
    std::string text;
    // The table holds the climaxes of all parts; the rows of this part are those whose group
    // equals its iClimax_Index.
    for (const auto& [index, row] : Climaxes())
        if (row->iGroup_Index == currentPart->iClimax_Index)
            text += NamedText(TextData_ItemInfo::GetStatData(row->iStat_Index, row->iStat_Value),
                              ChanceText(row->iSuccess_Percent / RelicEffects::Certain, {.All = true})) +
                    "\n";
    Text_CurrentEff->SetText(text);
}

// --- Trying

bool RelicPartsInfoCon::_bClimaxTryDelay() const {
    // The flag belongs to the window, not to this panel. TryClimax raises it, and the window's
    // tabs obey it too. The window has to exist when this is called.
    return RelicWindow()->bisRestoring();
}

// The order of the checks decides which message the player sees if several reasons apply: first
// the relic as a whole, then the means, then the part before.
void RelicPartsInfoCon::ClickClimaxTry() {
    if (!currentPart || _bClimaxTryDelay()) return;
    if (!IsClimaxPossible()) return ToastWords("SYSTEM.RELIC_CLIMAX.COMPLETE_ERROR");
    const auto& materials = currentPart->List_ClimaxMaterial;
    // With an empty list climaxMaterial is 0, which Has refuses, so the access below always has an
    // element.
    if (!materials.Has(climaxMaterial)) return;
    const RelicMaterialData& material = materials[climaxMaterial];
    // Either shortage is enough to refuse: with 2 of 3 needed items, plenty of energy doesn't
    // help.
    if (Game().CountToSpend(material.iMaterialIndex) < material.iMaterialCount ||
        Game().relicEnergy < currentPart->iClimax_NeedRelicPower)
        return ToastWords("SYSTEM.RELIC_CLIMAX.MATERIAL_COUNT_ERROR");
    // Parts form a chain through iPrevIndex, and climaxes have to follow it. The first part has 0
    // there and needs no forerunner.
    if (const int before = currentPart->iPrevIndex; before != 0 && ClimaxOf(before) == 0)
        return ToastWords("SYSTEM.RELIC_CLIMAX.PREV_ERROR");
    if (UIManager::instance->IsConfirmSkipCheck(NoQuestion)) return TryClimax();
    UIManager::instance->ConfirmWin_Check(
        {this, &RelicPartsInfoCon::ConfirmClimaxTry}, Words("UI.CONFIRM_RELIC_CLIMAX.TITLE"),
        Words("UI.CONFIRM_RELIC_CLIMAX.CONTENT"), Words("UI.CONFIRM_RELIC_CLIMAX.CHECK"),
        Words("UI.CONFIRM_RELIC_CLIMAX.BTN_TEXT"));
}

void RelicPartsInfoCon::ConfirmClimaxTry(bool confirm, bool bCheck) {
    // Asked again because a try may have begun while the question stood open. A refusal returns
    // before the tick is stored, so ticking the box and then declining doesn't silence the
    // question.
    if (!confirm || _bClimaxTryDelay()) return;
    UIManager::instance->SetConfirmSkip(NoQuestion, bCheck);
    TryClimax();
}

void RelicPartsInfoCon::TryClimax() {
    const int part = currentPart->iRelicParts_Index;
    const Ref<UICon_Relics> window = RelicWindow();
    // Raised before the request goes out, so that another press is turned away by
    // _bClimaxTryDelay() until the result is there.
    window->SetRestoring(true);
    Requests::Ask(
        *this,
        [&] {
            Game().networkMain->RestoreRelic(part, currentPart->List_ClimaxMaterial[climaxMaterial].iMaterialIndex,
                                             ClimaxOf(part) != 0 ? RelicTry::AnotherClimax : RelicTry::FirstClimax);
        },
        [window](RequestEnd how) {
            // If the window shows the result, the flag stays raised here. In the other case
            // nothing is left to wait for, and without this line further tries and changes of tab
            // would stay blocked.
            if (!window->ShowsResult(how)) window->SetRestoring(false);
        });
}

// --- The dot that says that a climax can be tried

void RelicPartsInfoCon::UpdateClimaxDropDoownBadge() {
    // A missing entry and an entry of 0 differ here: only a part that has an entry, and 0 in it,
    // can get the dot.
    const int* held = currentPart ? Game().dicRelicParts_ClimaxData.Find(currentPart->iRelicParts_Index) : nullptr;
    _Dropdown_Badge->SetActive(held && *held == 0 && HasClimax() && IsClimaxPossible());
}

void RelicPartsInfoCon::MarkOpenList(const Ref<SceneObject>& list) {
    const auto labels = list->GetComponentsInChildren<Text>();
    // Relies on the labels standing in the order of Offered(). If the view Climax isn't offered,
    // there is no label at this index and nothing is marked.
    const int entry = Offered().IndexOf(Climax);
    if (_Dropdown_Badge->ActiveSelf() && labels.Has(entry))
        SceneObject::Copy(_Dropdown_Badge, labels[entry]->Object().Parent());
}

// --- What the whole relic gives

void RelicPartsInfoCon::SetEachRelicEff() {
    const int relicIdx = currentPart->iRelic_Index;
    Text_CollectionTitle->SetText(RelicEffects::NameOf(relicIdx));
    const RelicStats gives = RelicEffects::Of(relicIdx);
    // Parts and climaxes go into one dictionary, so a stat that both bring takes one line. What
    // the relic gives for having all climaxes is left out and shown by ShowClimaxReward.
    Dictionary<int, int> effects;
    RelicEffects::Add(effects, gives.Parts);
    RelicEffects::Add(effects, gives.Climaxes);
    Text_TotalEff->SetText(effects.Empty() ? Words("UI.RELIC.ALL_RESTORE_EFFECT.NONE") : StatSumLines(effects));
    Text_CompleteEff->SetText(RelicEffects::CompletionLines(relicIdx));
    // The bonus for a whole relic is listed even before it is earned. Its colour tells whether it
    // is reached, and the hint on restoring goes away once it is.
    ShowPart(Text_HowToRestore, !gives.IsWhole);
    TextColours::PaintReached(Text_CompleteEff, gives.IsWhole, TextColours::EffectsOf::Relics);
    if (HasClimax()) ShowClimaxReward(gives);
}
void RelicPartsInfoCon::ShowClimaxReward(const RelicStats& gives) {
    Dictionary<int, int> atClimax;
    RelicEffects::Add(atClimax, gives.AllClimaxes);
    ShowPart(_ClimaxEffectCon, true);
    ShowPart(_Text_ClimaxEff, true);
    _Text_ClimaxEff->SetText(StatSumLines(atClimax));
    TextColours::PaintReached(_Text_ClimaxEff, gives.HasAllClimaxes, TextColours::EffectsOf::Relics);
}
