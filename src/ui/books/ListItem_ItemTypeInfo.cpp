/*
 * Shows the details of an item book entry and lets the player register an item for it or look for
 * one in the market. ItemInfoSetting keeps the entry in shown, on which the button's state and
 * both clicks depend; without it they do nothing. Registering goes through the bag window, a
 * question and, for a reinforced item, a second question before the request is sent.
 */
#include "ui/books/ListItem_ItemTypeInfo.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/Registrable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/AskToCollect.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_ItemTypeInfo, Component,
          FIELDS(Text_ItemName, Text_Ability, Text_Job, Text_Rank, Text_Expain, Text_Stat, Text_Weight, Text_Price,
                 _RectTrListCon, Button_DogamRegist),
          ACTIONS(Click_Exchange, Click_DogamRegist))

bool ListItem_ItemTypeInfo::IsRegistered() const {
    return shown && TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.Get(shown->iIndex);
}
// Gives -1 as long as no entry is shown.
int ListItem_ItemTypeInfo::IDogamIdx() const {
    return shown ? shown->iIndex : -1;
}
void ListItem_ItemTypeInfo::ItemInfoSetting(const std::string& str_ItemName, const _TextData_ItemDogam& entry) {
    // Just a pointer is kept, so the entry must outlive its use here. It is set first because
    // ButtonStateUpdate reads it.
    shown = &entry;
    Text_ItemName->SetText(str_ItemName);
    TextData_ItemInfo::GetStatData(entry.iAbility, entry.iStat, Text_Ability);
    if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(entry.iItemIndex)) ProbabilitySetting(*item);
    ButtonStateUpdate();
}
void ListItem_ItemTypeInfo::ProbabilitySetting(const _TextData_ItemInfo_New& item) {
    Text_Job->SetText(TextDataHolder::GetTextData_ItemInfo().GetItem_Job(item.iItem_Index));
    Text_Rank->SetText(TextData_ItemInfo::GetRankText(item.iItem_ItemRank));
    const std::string explanation = item.GetExplain();
    ShowPart(Text_Expain, !explanation.empty());
    Text_Expain->SetText(explanation);
    List<std::string> stats;
    // The first value of a stat is the one shown. A stat whose list is empty or begins below 1
    // goes to the log instead of the panel.
    for (const auto& [stat, values] : item.dicItem_Stats)
        if (!values.Empty() && values[0] >= 1)
            stats.Add(TextData_ItemInfo::GetStatData(stat, values[0]));
        else
            Log::Error("장비도감 수집 아이템 중 기본 효과 0인 아이템이 있다...? 이름 : {}, 해당 스탯 인덱스: {}",
                       item.strItem_Name, stat);
    Text_Stat->SetText(Join(stats, "\n"));
    Text_Weight->SetText(ItemWeightText(item.iItem_Weight));
    Text_Price->SetText(TextData_ItemInfo::SellingPriceText(ItemRules::SoldFor(item)));
    // Comes last, since the texts above and the hidden explanation change the height of the list.
    if (_RectTrListCon) _RectTrListCon->RebuildNow();
}
void ListItem_ItemTypeInfo::ButtonStateUpdate() {
    if (!shown) return;
    const bool isRegistered = IsRegistered();
    // The colour of the effect tells whether the entry is registered, independently of whether the
    // button can be used.
    TextColours::PaintReached(Text_Ability, isRegistered, TextColours::EffectsOf::ItemBook);
    SetUsable(Button_DogamRegist, Registrable::CanRegister(*shown));
    // The reason is set each time, even if the button is usable. A registered entry says that it
    // is registered already; otherwise the reason is the missing item.
    Button_DogamRegist->SetWhyDead(isRegistered
                                       ? TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(ENUM_ALL_ERROR_DOGAM_ALEADY)
                                       : Words("SYSTEM.ERROR.ItemEmpty"));
}

// --- Registering

void ListItem_ItemTypeInfo::Click_DogamRegist() {
    if (!shown) return;
    if (!Registrable::IsHeld(shown->iItemIndex))
        ToastWords("SYSTEM.ERROR.ItemEmpty"); // the window below then has nothing to offer, and closes at once
    // The entry's index is copied at the click, so the bag window is filled for that entry even if
    // the panel has moved on to another before it opens.
    const auto fill = [this, iDogamBook_Index = shown->iIndex](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (picker) picker->Open_For_DogamInfo(iDogamBook_Index, {this, &ListItem_ItemTypeInfo::OpenItemDetail});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}
void ListItem_ItemTypeInfo::OpenItemDetail(const Item& item) {
    // Without a chosen item there is nothing to ask.
    if (!item) return;
    AskToCollect(Collection::ItemBook, item, item->qtx,
                 {this, [this, item](bool confirm) { ConfirmRecive(confirm, item); }});
}
void ListItem_ItemTypeInfo::ConfirmRecive(bool confirm, const Item& item) {
    if (!confirm || !item) return;
    // The entry and the item's number are copied before a possible second question, so its answer
    // sends what was settled here.
    const auto send = [entry = IDogamIdx(), unique = static_cast<uint32_t>(item->unique)] {
        Game().networkMain->DogamRegist(BookEntry::One, entry, unique);
    };
    // An item at +0 is sent at once; from +1 on the player must agree a second time.
    if (item->reinforcement < 1) return send();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes([send] { send(); }),
                                          Words("UI.ITEM.REINFORCE.STATE.CONFIRM"));
}

// When the player leaves the market, the book opens again at this entry's type.
void ListItem_ItemTypeInfo::Click_Exchange() {
    UIManager& manager = *UIManager::instance;
    // On a world server the market stays closed and the player gets a notice, whether or not an
    // entry is shown.
    if (Game().IsWorldServer()) return manager.WorldBlockedAlarm();
    if (!shown) return;
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(shown->iItemIndex);
    // The book must learn where to return before the market opens. If the book isn't open or the
    // item is unknown, this is skipped and the market opens all the same.
    if (const auto book = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook); book && item)
        book->ComeBackToEntry(*item);
    // In spite of its name, iDogam_Index holds the index of the item, not of the entry, and the
    // market searches by it.
    manager.UIOpen(enum_UICon::UICon_Exchange, [iDogam_Index = shown->iItemIndex](enum_UICon kind) {
        if (const auto market = Opened<UICon_Exchange>(kind)) market->Serch_Item_Index(iDogam_Index);
    });
}
