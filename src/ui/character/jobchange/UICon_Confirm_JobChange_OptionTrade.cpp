/*
 * Lets the player decide which options of an edited piece of equipment change, and leaves the
 * equipment's own choices alone until the end. Open copies the states of the options into
 * tempStates; a click flips one state in that copy, and the cost, rows and boxes are drawn from it
 * again. Confirming hands the copy to equipData and refreshes the stage. Open has to come first,
 * since the other methods read equipData and the copy.
 */
#include "ui/character/jobchange/UICon_Confirm_JobChange_OptionTrade.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/jobchange/JobChangeCon_Equip.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/ListItem_Trade.h"

COMPONENT(UICon_Confirm_JobChange_OptionTrade, UICon,
          FIELDS(Listitems_Option, Image_BG, Image_Check, srcItemIcon, targetItemIcon, exchangeCost, Text_Fixed),
          ACTIONS(OnClickListItem, OnClickConfirmButton))

void UICon_Confirm_JobChange_OptionTrade::Open(const Ref<JobChangeCon_Equip>& stage,
                                               const std::shared_ptr<EquipData>& edited) {
    OpenInStage(*this);
    owner = stage;
    equipData = edited;
    tempStates = equipData->uniqueEffectStates;
    ShowPart(Text_Fixed, std::ranges::count(tempStates, State::Auto) != 0);
    RefreshExchangeCost();
    SetCheckBoxImages();
    srcItemIcon->SetItemIcon(equipData->liveData_New);
    targetItemIcon->SetItemIcon(equipData->changedLiveData);
    srcItemIcon->_ItemMarks->HideWearMarks();
    targetItemIcon->_ItemMarks->HideWearMarks();
}

void UICon_Confirm_JobChange_OptionTrade::RefreshExchangeCost() {
    const EquipData::Cost cost = equipData->GetUniqueEffectChangeCost(tempStates);
    // A cost of zero hides the whole parent and leaves the numbers of the last cost in it.
    ShowPart(exchangeCost->Object().Parent(), cost.costItemValue != 0);
    if (cost.costItemValue != 0) exchangeCost->SetExchangeCost(cost.costItemIdx, cost.costItemValue);
}
void UICon_Confirm_JobChange_OptionTrade::SetCheckBoxImages() {
    for (int i = 0; i < Listitems_Option.Count(); ++i) {
        // An effect of 0 is an empty place: its row is blanked and its box gets None, whatever
        // tempStates holds there.
        const int effect = equipData->liveData_New->_Array_UniqueEffect[i];
        if (effect != 0)
            ShowOption(i, effect);
        else
            Listitems_Option[i]->Setting(0, 0, "");
        ShowBox(i, effect != 0 ? tempStates.at(static_cast<size_t>(i)) : State::None);
    }
}
// Shows the old option, and after it the one that it turns into.
void UICon_Confirm_JobChange_OptionTrade::ShowOption(int place, int effect) {
    const auto& effects = TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo;
    const State state = tempStates.at(static_cast<size_t>(place));
    // An Auto place reads its result from the changed item. The others are worked out from whether
    // they are ticked, so the row follows each click.
    const int effectAfter = state == State::Auto ? int{equipData->changedLiveData->_Array_UniqueEffect[place]}
                                                 : equipData->UniqueEffectAfter(place, state == EquipData::Chosen);
    const auto& before = *effects[effect];
    // A result that the table doesn't contain falls back to the old option, which must be in the
    // table itself.
    const auto* known = effects.Get(effectAfter);
    const auto& after = known ? *known : before;
    ListItem_Trade& row = *Listitems_Option[place];
    row.Setting(after.iOption, after.iValue, after.strOptionRank_Effect);
    // Has to follow Setting, because it puts the old stat in front of the text that the row now
    // holds. If only the value differs, the new value stands alone.
    if (after.iOption != before.iOption)
        row.Text_Stat->SetText(TextData_ItemInfo::GetStatData(before.iOption) + Becomes + row.Text_Stat->GetText());
    ShowPart(row._Obj_LockCon, false);
}
void UICon_Confirm_JobChange_OptionTrade::ShowBox(int place, State state) {
    constexpr float Fixed = 0.5f; // the opacity of a tick that the player can't remove
    // Offered gives an empty box, Chosen a box with a full tick, and Auto a box with a tick at
    // half opacity.
    const bool hasBox = state != State::None && state != State::Cant;
    ShowPart(Image_BG[place], hasBox);
    ShowPart(Image_Check[place], state == State::Auto || state == EquipData::Chosen);
    if (hasBox) Image_Check[place]->SetColor(Color::White.WithAlpha(state == State::Auto ? Fixed : 1));
}

void UICon_Confirm_JobChange_OptionTrade::OnClickListItem(int idx) {
    State& state = tempStates.at(static_cast<size_t>(idx));
    if (state == State::Auto) return ToastWords("UICon_Confirm_JobChange_OptionTrade.Auto");
    if (!EquipData::IsForPlayer(state)) return;
    state = state == EquipData::Chosen ? EquipData::Offered : EquipData::Chosen;
    RefreshExchangeCost();
    SetCheckBoxImages();
}
void UICon_Confirm_JobChange_OptionTrade::OnClickConfirmButton() {
    // Take comes before the refresh, so that the stage is drawn from the confirmed states.
    equipData->Take(tempStates);
    owner->RefreshUI();
    Close();
}
