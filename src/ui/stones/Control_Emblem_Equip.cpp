#include "ui/stones/Control_Emblem_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/IconBurst.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/EmblemProbabilities.h"
#include "ui/stones/ListItem_Emblem_Equip.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

COMPONENT(Control_Emblem_Equip, EmblemItemPage,
          FIELDS(itemCon, Text_CostName, emblemInvIcons, RightCon, Obj_ItemLock, Obj_NoSlots, Obj_NoneOpen,
                 Obj_Engraved, Obj_ChooseEmblem, Obj_NoEmblem, Obj_Replaces, Obj_AutoLock, EmblemSlotEquipCon,
                 EmblemSlotChangeCon, OptionAndEquipCon, Obj_SideTab, Text_SideTab, Text_EmblemName,
                 Text_EmblemOptionList, Text_AutoCancle, Text_Cost, costIcon, Button_Init, Button_Change,
                 Button_AutoChange, confirmOptionProb, confirmSlotProb, confirmSlotChange, Eff_ItemOpen,
                 Eff_OptionChange),
          ACTIONS(OnClickSideTab, OnClickSlot, OnClickTypeEmblem, OnClickEquipButton, OnClickChangeButton,
                  OnClickInitButton, OnClickOptionProbButton, OnClickSlotProbButton, OnClickAutoEquipButton,
                  OnClickAutoChangeButton, OnClickAutoCancle))

// --- Opening and choosing an item

void Control_Emblem_Equip::Init() {
    EmblemItemPage::Init();
    additionalStatFilters.Add(std::make_shared<StatData>(StatData{0, Words("Control_Emblem_Equip.Init.213.59")}));
}
void Control_Emblem_Equip::Open(const Ref<UIConBase_Tab>& window) {
    emblemIconEffDirtyFlag = false;
    curSelectItemUnique = 0;
    curSelectSlotIdx = -1;
    curSelectTypeEmblem = nullptr;
    curTabType = SideTabType::Change;
    for (const Ref<UICon>& dialog :
         {Ref<UICon>(confirmOptionProb), Ref<UICon>(confirmSlotProb), Ref<UICon>(confirmSlotChange)})
        ShowPart(dialog, false);
    EmblemItemPage::Open(window);
}
void Control_Emblem_Equip::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const auto row = listItem.As<ListItem_Emblem_Equip>();
    if (!row) return;
    const Item item = At(listArr);
    row->Init(this, item);
    Window().MarkRow(&row->Object(), item && item->unique == curSelectItemUnique);
}
void Control_Emblem_Equip::ClickListItem(const Ref<ListItem>& row) {
    const Item item = At(row->ListArr);
    curTabType = SideTabType::Change;
    Select(item ? item->unique : 0);
}
void Control_Emblem_Equip::Select(uint64_t unique) {
    curSelectItemUnique = unique;
    curSelectSlotIdx = -1;
    curSelectTypeEmblem = nullptr;
    emblemIconEffDirtyFlag = false;
    if (unique != 0) Restart(Eff_ItemOpen);
    RefreshUI();
}
void Control_Emblem_Equip::SelectByItemUnique(uint64_t unique) {
    const auto found = std::ranges::find(itemDatas, unique, [](const Item& item) { return item->unique; });
    if (found == itemDatas.end()) return;
    curTabType = SideTabType::Change;
    Select(unique);
    Window().infinitScroll->Go_ScrollView_Align_For_WantDataCount(static_cast<int>(found - itemDatas.begin()) + 1);
}

const _TextData_EmblemSlot* Control_Emblem_Equip::SlotsOf(const Item& item) {
    const _TextData_ItemInfo_New* row = RowOf(item);
    return row ? TextDataHolder::GetTextData_EmblemInfo().GetSlotInfo(row->iItem_DetailType, row->iItem_ItemRank)
               : nullptr;
}
void Control_Emblem_Equip::RefreshUI() {
    Window().SetSelectListItem(nullptr);
    RefreshList();
    const Item item = Selected();
    if (!item) curSelectItemUnique = 0;
    itemCon->Show(item);
    if (item && emblemIconEffDirtyFlag) {
        emblemIconEffDirtyFlag = false;
        GlowNewSlots(item);
    }
    Window().SetSelectCenter(item && curSelectSlotIdx >= 0 ? &itemCon->emblemIcons[curSelectSlotIdx]->Object()
                                                           : nullptr);
    ShowWhatItTakes(item);
    RefreshLockUI();
    if (!item || !item->_ItemInfo_New.IsValidEmblemData()) return;
    RefreshSlotEquip(item);
    RefreshSlotChange(item);
    PaintTabs(Text_SideTab, Obj_SideTab, ToInt(curTabType));
}
void Control_Emblem_Equip::ShowWhatItTakes(const Item& item) {
    const bool isLocked = item && item->itemLock == ItemLock::Lock;
    const bool takesEmblems = item && item->_ItemInfo_New.IsValidEmblemData() && SlotsOf(item);
    ShowPart(RightCon, takesEmblems && !isLocked);
    ShowPart(Obj_NoSlots, item && !takesEmblems && !isLocked);
    ShowPart(Obj_ItemLock, isLocked);
}
void Control_Emblem_Equip::RefreshLockUI() {
    ShowPart(Obj_AutoLock, automatic.IsRunning());
}
void Control_Emblem_Equip::GlowNewSlots(const Item& item) {
    for (int slot = 0; slot < Eff_OptionChange.Count(); ++slot) {
        const int shape = ToInt(item->_ItemInfo_New.GetEmblemShape(slot)) - 1;
        if (!EmblemSlotIcon::Colors.Has(shape)) continue;
        Eff_OptionChange[slot]->SetColor(EmblemSlotIcon::Colors[shape]);
        Restart(&Eff_OptionChange[slot]->Object());
    }
}
// -1: all are closed.
static int FirstOpenSlot(const ItemInfo_New& item) {
    for (int slot = 0; slot < EmblemSlots; ++slot)
        if (item.GetEmblemShape(slot) != EMBLEM_SHAPE_TYPE::CLOSE) return slot;
    return -1;
}
void Control_Emblem_Equip::OnClickSideTab(int tab) {
    const Item item = Selected();
    if (!item) return;
    const bool engraves = tab == ToInt(SideTabType::Equip);
    const int slot = engraves ? FirstOpenSlot(item->_ItemInfo_New) : -1;
    if (engraves && slot < 0) return ToastWords("Control_Emblem_Equip.OnClickSideTab.553.64");
    curSelectSlotIdx = slot;
    curTabType = static_cast<SideTabType>(tab);
    RefreshUI();
}
void Control_Emblem_Equip::OnClickSlot(int slot) {
    const Item item = Selected();
    const bool isOpen = item && item->_ItemInfo_New.GetEmblemShape(slot) != EMBLEM_SHAPE_TYPE::CLOSE;
    curSelectSlotIdx = isOpen ? slot : -1;
    curTabType = isOpen ? SideTabType::Equip : SideTabType::Change; // where a closed one may open
    RefreshUI();
}

// --- Engraving

void Control_Emblem_Equip::RefreshSlotEquip(const Item& item) {
    ShowPart(EmblemSlotEquipCon, curTabType == SideTabType::Equip);
    if (curTabType != SideTabType::Equip) return Window().SetRightListItem(nullptr);
    if (curSelectSlotIdx < 0) return Log::Error("선택된 슬롯 Idx가 없습니다.");
    FindFitting(ToInt(item->_ItemInfo_New.GetEmblemShape(curSelectSlotIdx)));
    for (int i = 0; i < emblemInvIcons.Count(); ++i)
        if (curTypeEmblems.Has(i))
            emblemInvIcons[i]->SetIcon(*curTypeEmblems[i], Game().GetEmblemCount(curTypeEmblems[i]->iIndex));
        else
            emblemInvIcons[i]->SetIcon();
    const int chosen = curTypeEmblems.IndexOf(curSelectTypeEmblem);
    if (chosen < 0) curSelectTypeEmblem = nullptr;
    ShowPart(OptionAndEquipCon, curSelectTypeEmblem != nullptr);
    ShowPart(Obj_ChooseEmblem, !curSelectTypeEmblem && !curTypeEmblems.Empty());
    ShowPart(Obj_NoEmblem, curTypeEmblems.Empty());
    ShowPart(Obj_Replaces, item->_ItemInfo_New.GetEmblemOptionSubIdx(curSelectSlotIdx) != 0);
    Window().SetRightListItem(emblemInvIcons.Has(chosen) ? &emblemInvIcons[chosen]->Object() : nullptr);
    if (curSelectTypeEmblem) WriteOptions();
}
void Control_Emblem_Equip::FindFitting(int shape) {
    curTypeEmblems.Clear();
    for (const auto& [index, count] : Game().Dic_EmblemData)
        if (const _TextData_Emblem* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index);
            row && count != 0 && row->iType == shape)
            curTypeEmblems.Add(row);
    curTypeEmblems.Sort([](const auto* a, const auto* b) { return a->iRank > b->iRank; });
}
void Control_Emblem_Equip::WriteOptions() {
    statValueDict.Clear();
    if (const auto* pool =
            TextDataHolder::GetTextData_EmblemInfo().m_dict_emblemOptionPool.Find(curSelectTypeEmblem->iOptionGroup))
        for (const _TextData_EmblemOption* option : *pool)
            statValueDict.Ensure(option->iMainOption).Add(option->iValue);
    std::string text;
    for (auto& [stat, values] : statValueDict) {
        std::vector<int> sorted(values.begin(), values.end());
        std::sort(sorted.begin(), sorted.end());
        const bool isShare = TextData_ItemInfo::GetStatData(stat, sorted.front()).ends_with('%');
        text +=
            fmt::format("{}({}{})\n", TextData_ItemInfo::GetStatData(stat), fmt::join(sorted, "/"), isShare ? "%" : "");
    }
    Text_EmblemName->SetText(curSelectTypeEmblem->strName);
    Text_EmblemOptionList->SetText(text);
}
void Control_Emblem_Equip::OnClickTypeEmblem(int place) {
    curSelectTypeEmblem = curTypeEmblems.Has(place) ? curTypeEmblems[place] : nullptr;
    RefreshUI();
}
bool Control_Emblem_Equip::IsWorse() const {
    const Item item = Selected();
    return item && curSelectTypeEmblem &&
           curSelectTypeEmblem->iRank < ToInt(item->_ItemInfo_New.GetEmblemRank(curSelectSlotIdx));
}
void Control_Emblem_Equip::AskIfWorse(std::function<void()> yes) {
    if (!IsWorse()) return yes();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, std::move(yes)},
                                          {.Content = Words("Control_Emblem_Equip.OnConfirmEquip.532.31"),
                                           .Title = Words("Control_Emblem_Equip.OnClickEquipButton.460.24")});
}
void Control_Emblem_Equip::OnClickEquipButton() {
    if (curSelectSlotIdx < 0 || !curSelectTypeEmblem || !Selected())
        return Log::Error("문장 각인 에러: 유효하지 않은 변수값");
    const auto go = [this] { AskIfWorse([this] { Engrave(); }); };
    if (skipEquipConfirm) return go();
    const auto answer = [this, go](bool confirm, bool bCheck) {
        if (!confirm) return;
        skipEquipConfirm |= bCheck;
        go();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("Control_Emblem_Equip.OnClickEquipButton.460.24"),
                                          Words("Control_Emblem_Equip.OnClickEquipButton.461.26"),
                                          Words("Control_Emblem_Equip.OnClickEquipButton.462.28"),
                                          GameMain::GetTranslationFile("UI.ConFirm.Check"));
}
void Control_Emblem_Equip::Engrave() {
    const Item item = Selected();
    if (!item || !curSelectTypeEmblem || curSelectSlotIdx < 0) return;
    if (ToInt(item->_ItemInfo_New.GetEmblemRank(curSelectSlotIdx)) != curSelectTypeEmblem->iRank)
        BurstAround(itemCon->emblemIcons[curSelectSlotIdx]->Object(), IconEffect::Circle);
    Eff_OptionChange[curSelectSlotIdx]->SetColor(Color::White);
    Restart(&Eff_OptionChange[curSelectSlotIdx]->Object());
    Game().SoundEffect("Sound_Twelve_Equip");
    Game().networkMain->RequestEmblemOptionGacha(curSelectSlotIdx, curSelectTypeEmblem->iIndex, item->unique);
}

// --- Other slots

void Control_Emblem_Equip::RefreshSlotChange(const Item& item) {
    ShowPart(EmblemSlotChangeCon, curTabType == SideTabType::Change);
    if (curTabType != SideTabType::Change) return;
    bool isClean = true;
    for (int slot = 0; slot < EmblemSlots; ++slot) isClean &= item->_ItemInfo_New.GetEmblemOptionSubIdx(slot) == 0;
    const _TextData_EmblemSlot* kind = SlotsOf(item);
    const bool canChange = kind && isClean, mustBeEmptied = kind && !isClean;
    ShowPart(Obj_NoneOpen, kind && !item->_ItemInfo_New.AnyEmblemOpened());
    ShowPart(Obj_Engraved, mustBeEmptied);
    ShowPart(Button_Init, mustBeEmptied);
    for (const Ref<Button>& button : {Button_Change, Button_AutoChange}) ShowPart(button, canChange);
    for (const Ref<Text>& label : {Text_Cost, Text_CostName}) ShowPart(label, canChange);
    ShowPart(costIcon, false);
    if (!kind) return;
    const int held = Game().GetItemInvenCnt(kind->iItemIndex, true);
    if (isClean) costIcon->SetItemIcon(kind->iItemIndex);
    hasChangeCostItem = PriceLook::ShowMaterial(Text_Cost, kind->iItemValue, held);
    Text_CostName->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(kind->iItemIndex));
    for (const Ref<Button>& button : {Button_Change, Button_AutoChange})
        if (const auto image = button->Object().GetComponent<Image>()) SetLit(image, hasChangeCostItem);
}
void Control_Emblem_Equip::ChangeSlots() {
    if (!hasChangeCostItem) return ToastWords("Control_Emblem_Equip.OnConfirmChange.440.60");
    Restart(Eff_ItemOpen);
    Game().SoundEffect("Sound_Twelve_Equip");
    emblemIconEffDirtyFlag = true;
    Game().networkMain->RequestEmblemSlotOpen(curSelectItemUnique);
}
void Control_Emblem_Equip::OnClickChangeButton() {
    if (!hasChangeCostItem || skipChangeConfirm) return ChangeSlots();
    const auto answer = [this](bool confirm, bool bCheck) {
        if (!confirm) return;
        skipChangeConfirm |= bCheck;
        ChangeSlots();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("Control_Emblem_Equip.OnClickChangeButton.418.24"),
                                          Words("Control_Emblem_Equip.OnClickChangeButton.419.26"),
                                          Words("Control_Emblem_Equip.OnClickChangeButton.420.28"),
                                          GameMain::GetTranslationFile("UI.ConFirm.Check"));
}
void Control_Emblem_Equip::OnClickInitButton() {
    const Item item = Selected();
    if (!item) return;
    const auto ask = [](const std::string& text, std::function<void()> yes) {
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn, std::move(yes),
            {.Content = text, .Title = Words("Control_Emblem_Equip.OnClickInitButton.494.88")});
    };
    const uint64_t unique = item->unique;
    const auto reset = [unique] {
        if (Owned(unique)) Game().networkMain->RequestEmblemSlotInit(unique);
    };
    const bool isPrecious = item->_ItemInfo_New.GetMaxRank() >= EMBLEM_RANK::RARE;
    ask(Words("Control_Emblem_Equip.OnClickInitButton.494.108"), [=] {
        if (!isPrecious) return reset();
        ask(Words("Control_Emblem_Equip.CallFinalConfirmInit.573.23"), reset);
    });
}

// --- Chances

void Control_Emblem_Equip::OnClickOptionProbButton() {
    if (curSelectTypeEmblem) confirmOptionProb->Open(*curSelectTypeEmblem);
}
void Control_Emblem_Equip::OnClickSlotProbButton() {
    if (const _TextData_ItemInfo_New* row = RowOf(Selected()))
        confirmSlotProb->Open(row->iItem_DetailType, row->iItem_ItemRank);
}
