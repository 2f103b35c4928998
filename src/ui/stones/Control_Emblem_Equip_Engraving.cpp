// Engraving an emblem in the chosen slot.
#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/IconBurst.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/Control_Emblem_Equip.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/EmblemProbabilities.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

// Fills the tab where an emblem is engraved in the chosen slot, and sends the request for it. A
// refresh lists the held emblems whose shape fits the slot, keeps the earlier choice if it is
// still listed, and shows the options it can give. A press on an emblem changes
// curSelectTypeEmblem and refreshes; the equip button leads through up to two questions to
// Engrave. These steps share curSelectSlotIdx, curSelectTypeEmblem and curTypeEmblems, and the
// list has to be refilled before a place in it is looked up.
void Control_Emblem_Equip::RefreshSlotEquip(const Item& item) {
    ShowPart(EmblemSlotEquipCon, curTabType == SideTabType::Equip);
    if (curTabType != SideTabType::Equip) return Window().SetRightListItem(nullptr);
    if (curSelectSlotIdx < 0) return Log::Error("선택된 슬롯 Idx가 없습니다.");
    FindFitting(ToInt(item->_ItemInfo_New.GetEmblemShape(curSelectSlotIdx)));
    // Cells past the end of the list are emptied, so that none keeps an emblem that fitted the
    // slot shown before.
    for (int i = 0; i < emblemInvIcons.Count(); ++i)
        if (curTypeEmblems.Has(i))
            emblemInvIcons[i]->SetIcon(*curTypeEmblems[i], Game().GetEmblemCount(curTypeEmblems[i]->iIndex));
        else
            emblemInvIcons[i]->SetIcon();
    // The choice drops out of the list when a slot of another shape is opened or its last copy is
    // used up. It is cleared before the parts below test it, and the negative place then takes the
    // frame off the list as well.
    const int chosen = curTypeEmblems.IndexOf(curSelectTypeEmblem);
    if (chosen < 0) curSelectTypeEmblem = nullptr;
    ShowPart(OptionAndEquipCon, curSelectTypeEmblem != nullptr);
    ShowPart(Obj_ChooseEmblem, !curSelectTypeEmblem && !curTypeEmblems.Empty());
    ShowPart(Obj_NoEmblem, curTypeEmblems.Empty());
    ShowPart(Obj_Replaces, item->_ItemInfo_New.GetEmblemOptionSubIdx(curSelectSlotIdx) != 0);
    Window().SetRightListItem(emblemInvIcons.Has(chosen) ? &emblemInvIcons[chosen]->Object() : nullptr);
    if (!curSelectTypeEmblem) return;
    FindOptions(*curSelectTypeEmblem);
    WriteOptions();
}
// Dic_EmblemData maps an emblem's index to the count held. Entries with a count of 0 or without a
// table row are passed over. The best rank comes first; the comparison doesn't settle the order
// within a rank.
void Control_Emblem_Equip::FindFitting(int shape) {
    curTypeEmblems.Clear();
    for (const auto& [index, count] : Game().Dic_EmblemData)
        if (const _TextData_Emblem* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index);
            row && count != 0 && row->iType == shape)
            curTypeEmblems.Add(row);
    curTypeEmblems.Sort([](const auto* a, const auto* b) { return a->iRank > b->iRank; });
}
// Gathers the values by stat: pool rows (3, 10), (3, 20) and (5, 7) become 3 with 10 and 20, and 5
// with 7. A group without a pool leaves the dictionary empty, and WriteOptions then writes an
// empty list.
void Control_Emblem_Equip::FindOptions(const _TextData_Emblem& emblem) {
    statValueDict.Clear();
    if (const auto* pool = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblemOptionPool.Find(emblem.iOptionGroup))
        for (const _TextData_EmblemOption* option : *pool)
            statValueDict.Ensure(option->iMainOption).Add(option->iValue);
}
// Relies on FindOptions having filled statValueDict for the chosen emblem, which must not be null
// here. The values are sorted in a copy, so 30, 10, 20 with the unit % read as "(10/20/30%)".
void Control_Emblem_Equip::WriteOptions() {
    std::string text;
    for (auto& [stat, values] : statValueDict) {
        std::vector<int> sorted(values.begin(), values.end());
        std::sort(sorted.begin(), sorted.end());
        text +=
            fmt::format("{} ({}{})\n", GameNames::StatName(stat), fmt::join(sorted, "/"), GameNames::StatUnit(stat));
    }
    Text_EmblemName->SetText(curSelectTypeEmblem->strName);
    Text_EmblemOptionList->SetText(text);
}
// Keeps the table row and not its place, since the refresh rebuilds the list and places can shift.
// A press on an empty cell clears the choice.
void Control_Emblem_Equip::OnClickTypeEmblem(int place) {
    curSelectTypeEmblem = curTypeEmblems.Has(place) ? curTypeEmblems[place] : nullptr;
    RefreshUI();
}
// Equal ranks don't count as worse: rank 2 over rank 3 does, rank 3 over rank 3 doesn't.
bool Control_Emblem_Equip::IsWorse() const {
    const Item item = Selected();
    return item && curSelectTypeEmblem &&
           curSelectTypeEmblem->iRank < ToInt(item->_ItemInfo_New.GetEmblemRank(curSelectSlotIdx));
}
void Control_Emblem_Equip::AskIfWorse(std::function<void()> yes) {
    if (!IsWorse()) return yes();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(std::move(yes))},
                                          {.Content = Words("Control_Emblem_Equip.OnConfirmEquip.532.31"),
                                           .Title = Words("Control_Emblem_Equip.OnClickEquipButton.460.24")});
}
void Control_Emblem_Equip::OnClickEquipButton() {
    if (curSelectSlotIdx < 0 || !curSelectTypeEmblem || !Selected())
        return Log::Error("문장 각인 에러: 유효하지 않은 변수값");
    // Both ways below end in this step, so a player who has turned off the first question is still
    // warned about a lower rank.
    const auto go = [this] { AskIfWorse([this] { Engrave(); }); };
    if (UIManager::instance->IsConfirmSkipCheck(skipEquipConfirm)) return go();
    // The step is captured by value, because the answer comes after this method has returned. The
    // tick is stored with a yes alone; a no must not turn the question off.
    const auto answer = [go](bool confirm, bool bCheck) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(skipEquipConfirm, bCheck);
        go();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("Control_Emblem_Equip.OnClickEquipButton.460.24"),
                                          Words("Control_Emblem_Equip.OnClickEquipButton.461.26"),
                                          Words("Control_Emblem_Equip.OnClickEquipButton.462.28"),
                                          Words("UI.ConFirm.Check"));
}
// Reads the item and the choice anew, since either can have changed while a question was open.
void Control_Emblem_Equip::Engrave() {
    const Item item = Selected();
    if (!item || !curSelectTypeEmblem || curSelectSlotIdx < 0) return;
    // The burst marks a change of rank, up or down. An emblem of the same rank gets just the
    // slot's own effect below.
    if (ToInt(item->_ItemInfo_New.GetEmblemRank(curSelectSlotIdx)) != curSelectTypeEmblem->iRank)
        BurstAround(itemCon->emblemIcons[curSelectSlotIdx]->Object(), IconEffect::Circle);
    Eff_OptionChange[curSelectSlotIdx]->SetColor(Color::White);
    Restart(&Eff_OptionChange[curSelectSlotIdx]->Object());
    Game().SoundEffect("Sound_Twelve_Equip");
    Game().networkMain->RequestEmblemOptionGacha(curSelectSlotIdx, curSelectTypeEmblem->iIndex, item->unique);
}
