/*
 * Shows the set that an item belongs to. The panel finds the set of its parent's item, lists the
 * pieces and hands the bonus steps to SetInfo lines, which look up their step again and write it.
 * ShowPieces has to run before the set's name is written, since it returns the count that stands
 * beside it. Labels and lines are reused from one item to the next, so they are hidden first and
 * only those that get a text are shown again.
 */
#include "ui/items/detail/ItemDetailCon_SetInfo.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/SetStats.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(SetInfo, Component, FIELDS(SetIndex, SetArr, Text_SetArr, Text_SetEffect), ACTIONS())
COMPONENT(ItemDetailCon_SetInfo, Component,
          FIELDS(NoneSet, SetContent, Text_SetName, Text_SetItemList_Name, Text_SetItemList_EquipPos, SetInfos),
          ACTIONS())

static const _TextData_SetItemInfo_New_New* RowOfSet(int index) {
    return TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.Get(index);
}
static Color ReachedColor(bool isReached) {
    return TextColours::GetColorByHexadecimal(TextColours::OfReached(isReached, TextColours::EffectsOf::Sets));
}

// --- One step

void SetInfo::Active() {
    Object().SetActive(true);
}
void SetInfo::DeActive() {
    Object().SetActive(false);
}
void SetInfo::SetColor(const Color& color) {
    Text_SetEffect->SetColor(color);
}

// Works from its arguments and leaves the fields SetIndex and SetArr as they are, so SetOwn can
// still show the layout's own step later. An unknown set, a step that the set doesn't have or a
// stat of 0 hides the line.
void SetInfo::Set(int setIndex, int setArr, int worn) {
    const auto* row = RowOfSet(setIndex);
    if (!row) {
        Log::Error("없는 세트 인덱스 : {} / {}", setIndex, setArr);
        return DeActive();
    }
    const auto* gives = row->dicSetItem_Stats.Find(setArr);
    if (!gives || gives->Key == 0) return DeActive();
    const int needed = PiecesFor(setArr);
    const StatOfSet stat = StatWithPieces(gives->Value, needed, worn);
    // The brackets hold the number of pieces needed, not the step: step 0 reads [1].
    Text_SetArr->SetText("[" + ToText(needed) + "]" + Words("UI.SETINFO.SET.EFFECT"));
    Text_SetEffect->SetText(StatGainText(gives->Key, stat.Value));
    SetColor(ReachedColor(stat.IsReached));
    Active();
}
void SetInfo::SetOwn() {
    Set(SetIndex, SetArr, TextDataHolder::GetTextData_SetItemInfo_New().GetCurEquipItemSetNum().Get(SetIndex));
}

// --- The set

void ItemDetailCon_SetInfo::Created() {
    _Parent = Object().GetComponentInParent<ItemDetailCon_Base>();
}
void ItemDetailCon_SetInfo::Close() {
    Object().SetActive(false);
}

void ItemDetailCon_SetInfo::Set() {
    Object().SetActive(true);
    const _TextData_ItemInfo_New* item = _Parent->itemIcon->itemInfo;
    // An item without a row and one whose set isn't found both end as null here, which shows
    // NoneSet.
    const auto* set = item ? RowOfSet(item->iItem_SetInfoID) : nullptr;
    ShowPart(SetContent, set != nullptr);
    ShowPart(NoneSet, set == nullptr);
    if (!set) return;
    int worn = ShowPieces(set->List_SetItem);
    Text_SetName->SetText(set->strSetItem_Name + "\t" + GoalCountText(worn, set->List_SetItem.Count(), OutOf::Wide));
    Text_SetName->SetColor(ReachedColor(worn >= 1));
    ShowPart(Text_SetName, true);

    // The number above counts the lit names in the list. The bonus counts two equal pieces twice, and so does this.
    const int pieces = TextDataHolder::GetTextData_SetItemInfo_New().GetCurEquipItemSetNum().Get(set->iSetItem_Index);
    for (const Ref<SetInfo>& step : SetInfos) step->DeActive();
    int place = 0;
    for (const auto& [step, gives] : set->dicSetItem_Stats) {
        if (gives.Key == 0 || gives.Value == 0 || !SetInfos.Has(place)) continue;
        SetInfos[place++]->Set(set->iSetItem_Index, step, pieces);
    }
}

int ItemDetailCon_SetInfo::ShowPieces(const List<int>& pieces) {
    for (const Ref<Text>& label : Text_SetItemList_Name) ShowWithBox(label, false);
    for (const Ref<Text>& label : Text_SetItemList_EquipPos) ShowPart(label, false);
    int worn = 0;
    // One index serves a piece and both its labels. Pieces beyond the last name label are neither
    // shown nor counted, and a piece without a row leaves its labels hidden.
    for (int i = 0; i < std::min(pieces.Count(), Text_SetItemList_Name.Count()); ++i) {
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(pieces[i]);
        if (!row) continue;
        bool isWorn = Game().CheckEquipItemCurPreset(pieces[i]);
        worn += isWorn;
        Color color = ReachedColor(isWorn);
        if (Text_SetItemList_EquipPos.Has(i)) {
            Text_SetItemList_EquipPos[i]->SetText("(" + TextData_ItemInfo::GetString_DetailType(row->iItem_DetailType) +
                                                  ")");
            Text_SetItemList_EquipPos[i]->SetColor(color);
            ShowPart(Text_SetItemList_EquipPos[i], true);
        }
        Text_SetItemList_Name[i]->SetText(row->GetName(false));
        Text_SetItemList_Name[i]->SetColor(color);
        ShowWithBox(Text_SetItemList_Name[i], true);
    }
    return worn;
}
