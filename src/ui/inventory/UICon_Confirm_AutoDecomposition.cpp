/*
 * Edits a copy of the settings for taking items apart automatically. Opening copies the shared
 * record into tempData, each press flips one flag of the copy and redraws the ticks, and only
 * saving writes the copy back. Closing without saving leaves the shared record as it was, and the
 * next opening overwrites the abandoned copy.
 */
#include "ui/inventory/UICon_Confirm_AutoDecomposition.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"

COMPONENT(UICon_Confirm_AutoDecomposition, UICon,
          FIELDS(typeChecks, rankChecks, ObjExcludeCollectibleCheck, ObjExcludeReinforcementCheck),
          ACTIONS(ClickType, ClickRank, ClickExcludeCollectible, ClickExcludeReinforcement, Click_Save, Click_Cancel))

using Choices = AutoDecompData;
// ClickType and RefreshUI both use a place in this array, so its order must match the header's
// enum and typeChecks: place 1 is Type_Consumable in each.
static constexpr std::array Types{&Choices::Type_Equipment, &Choices::Type_Consumable};

void UICon_Confirm_AutoDecomposition::Open() {
    UICon::Open();
    tempData = *Game().autoDecompData;
    RefreshUI();
}

void UICon_Confirm_AutoDecomposition::ClickType(int place) {
    Turn(Types.at(place));
}
void UICon_Confirm_AutoDecomposition::ClickRank(int place) {
    Turn(scrappedRanks.at(place).Choice);
}
void UICon_Confirm_AutoDecomposition::ClickExcludeCollectible() {
    Turn(&Choices::ExcludeCollectible);
}
void UICon_Confirm_AutoDecomposition::ClickExcludeReinforcement() {
    Turn(&Choices::ExcludeReinforcement);
}
void UICon_Confirm_AutoDecomposition::Turn(bool AutoDecompData::*choice) {
    tempData.*choice = !(tempData.*choice);
    RefreshUI();
}

void UICon_Confirm_AutoDecomposition::RefreshUI() {
    for (size_t i = 0; i < Types.size(); ++i) ShowPart(typeChecks[i], tempData.*Types[i]);
    for (size_t i = 0; i < scrappedRanks.size(); ++i) ShowPart(rankChecks[i], tempData.*scrappedRanks[i].Choice);
    ShowPart(ObjExcludeCollectibleCheck, tempData.ExcludeCollectible);
    ShowPart(ObjExcludeReinforcementCheck, tempData.ExcludeReinforcement);
}

void UICon_Confirm_AutoDecomposition::Click_Save() {
    // Both checks come before the write, so a refused save leaves the window open with its choices
    // and the shared record untouched.
    if (!tempData.HasKind()) return ToastWords("UI.Setting.Acquire.Error.Auto.Decomposition.NeedTypeSetting");
    if (!tempData.HasRank()) return ToastWords("UI.Setting.Acquire.Error.Auto.Decomposition.NeedRankSetting");
    *Game().autoDecompData = tempData; // overwritten, not replaced, since other parts of the game hold this record
    Game().autoDecompData->Save();
    Close();
}
